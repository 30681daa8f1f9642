import { shownContentVersion } from "../../../domain/practice/courseTools";
import type { FinanceRun } from "../../../domain/practice/practiceRun";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Details } from "../../../ui/primitives/Details";
import { Section } from "../../../ui/primitives/Page";
import { RawText } from "../../../ui/primitives/RawText";
import { EnglishGap } from "../../../ui/text/EnglishGap";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { useStoredText } from "../useStoredText";

/** What was saved, beside what the calculator makes of the same numbers today. */
export function SavedSnapshot({ run }: { run: FinanceRun }) {
  const translate = useInterfaceText();
  const read = useStoredText();
  const { calculatedAt, algorithmVersion, result, teaching } = run;
  return (
    <Section title={translate("原始保存快照")} label={translate("原始财务快照")}>
      <p className="note">
        {translate(
          "{0} · {1}。上方按原输入读取当前算法，原快照仍保留下列结果。",
          localTime(calculatedAt),
          algorithmVersion,
        )}
      </p>
      <p>{read(result.summary)}</p>
      {teaching && (
        <p className="secondary">
          {translate(
            "项目教学目标：{0}；复盘：{1}；课节版本：{2}。",
            translate(teaching.goal),
            teaching.reflection || translate("未填写"),
            shownContentVersion(teaching.course),
          )}
          <EnglishGap />
          <OriginLink to={`/lesson/${encodeURIComponent(teaching.course.lessonId)}`}>
            {translate("返回原课节")}
          </OriginLink>
        </p>
      )}
      <Details summary={translate("全部输入和原始数字")}>
        <RawText isWhole>{JSON.stringify(run, null, 2)}</RawText>
      </Details>
    </Section>
  );
}
