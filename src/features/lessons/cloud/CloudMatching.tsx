import { sameCanonicalJson } from "../../../domain/base/canonicalJson";
import { entryOf } from "../../../domain/base/textMap";
import { Button } from "../../../ui/primitives/Button";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { MatchingPairs } from "../player/MatchingPairs";
import { StepLayout } from "../player/StepLayout";
import { judgeMatching } from "../player/studyPlace";
import type { CloudStepProps } from "./cloudStepProps";
import { CloudVerdict, verdictOf } from "./CloudVerdict";

const verdicts = {
  right: "云端匹配已通过。",
  waiting: "本机匹配预览已通过，等待云端确认。",
  wrong: "再检查每个标签与解释的对应关系。",
};

export function CloudMatching({
  study,
  record,
  preview,
  place,
  frame,
  eyebrow,
  onwards,
  choose,
  check,
}: CloudStepProps) {
  const translate = useInterfaceText();
  const { lesson, isLocked } = study;
  const isComplete = lesson.matching.every(({ label }) => entryOf(place.matching, label));
  const isChecked = isComplete && sameCanonicalJson(place.matching, preview.matching);
  const isWaiting = record.events.some(({ kind }) => kind === "matching");
  const { isRight } = judgeMatching(lesson, { ...place, matching: preview.matching });
  const verdict = verdictOf(isRight, isWaiting);
  return (
    <StepLayout
      frame={frame}
      eyebrow={eyebrow}
      title={translate("将标签与解释相匹配")}
      mainButton={
        isChecked && isRight ? (
          onwards
        ) : (
          <Button disabled={isLocked || !isComplete} onClick={() => check(() => study.checkMatching())}>
            {translate("检查匹配")}
          </Button>
        )
      }
    >
      <MatchingPairs
        lesson={lesson}
        matching={place.matching}
        checked={verdict === "waiting" ? {} : preview.matching}
        onMatch={(label, answer) => choose(() => study.match(label, answer))}
      />
      {isChecked && <CloudVerdict verdict={verdict} texts={verdicts} />}
    </StepLayout>
  );
}
