import { useEffect, useEffectEvent, useState } from "react";
import { useQuestionnaireGrant } from "../../cloud/market/useQuestionnaireGrant";
import { botQuestionnaireSteps } from "../../domain/services/botChallenge";
import { useAppState } from "../../state/appState";
import { announce } from "../../ui/feedback/Announcer";
import { Button } from "../../ui/primitives/Button";
import { Status } from "../../ui/primitives/Status";
import { QuestionnaireStep } from "../../ui/questionnaire/QuestionnaireStep";
import { useInterfaceText } from "../../ui/text/interfaceText";
import type { ChallengeStepProps } from "./challengeWalk";

export function ChallengeEnd({ walk, direction }: ChallengeStepProps) {
  const translate = useInterfaceText();
  const { title, note } = botQuestionnaireSteps.end;
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-quiet"
      phoneArt="band-data"
      title={translate(title)}
      words={<p className="secondary">{translate(note!)}</p>}
    >
      <div>
        <p>{translate("设置已保存在当前账号本机，联网后同步。")}</p>
        <p>{translate("你可以继续学习、体验期权工具，或修改偏好。")}</p>
      </div>
      <Funds />
      <div className="stack">
        <Button to="/courses/ai-trader-28">{translate("进入 AI 交易员课程")}</Button>
        <Button variant="secondary" to="/tool/options-sandbox">
          {translate("体验期权沙盒")}
        </Button>
        <Button variant="text" onClick={() => walk.go((quiz) => ({ ...quiz, at: "frequency" }))}>
          {translate("修改机器人偏好")}
        </Button>
      </div>
    </QuestionnaireStep>
  );
}

/** Asks for the questionnaire's grant as long as it isn't there. It is paid once, however often somebody asks. */
function Funds() {
  const translate = useInterfaceText();
  const { completeQuestionnaire } = useAppState();
  const grant = useQuestionnaireGrant();
  const [isAsking, setAsking] = useState(grant === "open");
  /** The first answer is there, and its button stays while it asks again. */
  const [isLate, setLate] = useState(!isAsking);
  const late = translate("问卷已完成，模拟资金尚未到账；可检查奖励中心后重试完成设置。");
  const ask = () =>
    completeQuestionnaire()
      .catch(() => false)
      .then((isPaid) => isPaid || announce(late))
      .finally(() => {
        setAsking(false);
        setLate(true);
      });
  const askAgain = () => {
    setAsking(true);
    void ask();
  };
  const askFirst = useEffectEvent(() => {
    if (grant === "open") void ask();
  });
  useEffect(() => askFirst(), []);
  return (
    <div className="challenge-funds">
      {grant === "paid" && <Status>{translate("首次问卷任务：$20 模拟资金已到账。")}</Status>}
      {grant === "closed" && <Status>{translate("已保留历史问卷记录，本次不补发模拟资金。")}</Status>}
      {grant === "open" && !isLate && <Status busy>{translate("正在核对模拟资金…")}</Status>}
      {grant === "open" && isLate && (
        <p className="secondary">
          {late}{" "}
          <Button variant="text" busy={isAsking} onClick={askAgain}>
            {translate("重试")}
          </Button>
        </p>
      )}
      <Button variant="text" to="/rewards">
        {translate("查看任务奖励与到账记录")}
      </Button>
    </div>
  );
}
