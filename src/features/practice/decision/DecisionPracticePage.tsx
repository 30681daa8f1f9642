import { useEffect, useRef, useState } from "react";
import { Icon } from "../../../ui/icons/Icon";
import { bringIntoView } from "../../../ui/motion/bringIntoView";
import { useStepHeading } from "../../../ui/navigation/useStepHeading";
import { Button } from "../../../ui/primitives/Button";
import { ChoiceCard, ChoiceList } from "../../../ui/primitives/ChoiceCard";
import { Drop } from "../../../ui/primitives/Drop";
import { Feedback } from "../../../ui/primitives/Feedback";
import { Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Tag } from "../../../ui/primitives/Tag";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { type DecisionStep, decisionPracticeSteps } from "./decisionPracticeSteps";
import { SituationSketch } from "./SituationSketch";
import { TaskCheckbox } from "./TaskCheckbox";
import "./DecisionPracticePage.css";

const stepCount = decisionPracticeSteps.length;

/** A routine for looking at news and prices, practiced on made-up cases. Nothing is kept, and no answer is wrong. */
export function DecisionPracticePage() {
  const translate = useInterfaceText();
  const [position, setPosition] = useState(0);
  const heading = useStepHeading(position);
  const step = decisionPracticeSteps[position];
  return (
    <Page>
      <PageHeading
        eyebrow={translate("本 App 自编 · 离线练习")}
        title="练习你的分析流程"
        subtitle="用虚构情境练习核对信息与写明风险边界。"
        back={<PageBackLink to="/tools" />}
        right={
          <Drop size={30}>
            <Icon name="check" size={18} />
          </Drop>
        }
      />
      <Progress done={Math.min(position + 1, stepCount)} />
      {step ? (
        <div key={position} className="decision motion-step">
          <section className="decision-case">
            <p className="ends">
              <span className="eyebrow">{translate("步骤 {0} / {1}", position + 1, stepCount)}</span>
              <Tag>{translate("流程练习")}</Tag>
            </p>
            <h2 ref={heading} tabIndex={-1}>
              {translate(step.title)}
            </h2>
            <SituationSketch step={position} missing={step.missing} />
            <p className="secondary">{translate(step.context)}</p>
          </section>
          <Choices step={step} isLast={position === stepCount - 1} onContinue={() => setPosition(position + 1)} />
        </div>
      ) : (
        <div className="decision motion-step">
          <section className="decision-case decision-done">
            <img src="/strivane/characters/lumo-think.svg" alt="" />
            <h2 ref={heading} tabIndex={-1}>
              {translate("流程练习完成")}
              <Sparkle />
            </h2>
            <p className="secondary">
              {translate("你检查了数据来源、区分事实与解释，并考虑了假设的失效条件。练习没有给出买入或卖出结论。")}
            </p>
          </section>
          <Review onRestart={() => setPosition(0)} />
        </div>
      )}
      <footer className="decision-safety">
        <strong>{translate("安全与内容说明")}</strong>
        <p className="note">
          {translate(
            "所有名称和数值均为虚构示例。此练习不会下单、连接券商、使用行情或 AI，也不会修改模拟账户、课程进度、XP 或连胜。仅供期权学习与模拟练习，不构成投资建议。",
          )}
        </p>
      </footer>
    </Page>
  );
}

function Progress({ done }: { done: number }) {
  const translate = useInterfaceText();
  return (
    <div
      className="decision-progress"
      role="progressbar"
      aria-label={translate("练习进度")}
      aria-valuenow={done}
      aria-valuemin={0}
      aria-valuemax={stepCount}
    >
      {decisionPracticeSteps.map(({ title }, index) => (
        <i key={title} data-done={index < done || undefined} />
      ))}
    </div>
  );
}

type ChoicesProps = { step: DecisionStep; isLast: boolean; onContinue: () => void };

function Choices({ step: { prompt, choices }, isLast, onContinue }: ChoicesProps) {
  const translate = useInterfaceText();
  const [chosen, setChosen] = useState<(typeof choices)[number]>();
  const next = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // On phones the answer to a choice stands below the window.
    if (chosen) bringIntoView(next.current);
  }, [chosen]);
  return (
    <section className="decision-answer">
      <h3 className="prompt">{translate(prompt)}</h3>
      <ChoiceList label={translate(prompt)}>
        {choices.map((choice) => (
          <ChoiceCard key={choice.label} chosen={choice === chosen} onClick={() => setChosen(choice)}>
            {translate(choice.label)}
          </ChoiceCard>
        ))}
      </ChoiceList>
      {chosen && (
        <Feedback key={chosen.label} verdict={chosen.tone === "good" ? "right" : "care"}>
          <strong>{translate("流程提示")}</strong> {translate(chosen.feedback)}
        </Feedback>
      )}
      <div ref={next}>
        <Button disabled={!chosen} onClick={onContinue}>
          {translate(isLast ? "完成练习" : "继续")}
          <Icon name="arrow" />
        </Button>
      </div>
    </section>
  );
}

function Review({ onRestart }: { onRestart: () => void }) {
  const translate = useInterfaceText();
  const [checked, setChecked] = useState<readonly string[]>([]);
  return (
    <section className="decision-answer">
      <fieldset>
        <legend>{translate("复盘清单（仅本次练习）")}</legend>
        {decisionPracticeSteps.map(({ title }) => (
          <TaskCheckbox
            key={title}
            checked={checked.includes(title)}
            onChange={(isOn) => setChecked(isOn ? [...checked, title] : checked.filter((other) => other !== title))}
          >
            {translate(title)}
          </TaskCheckbox>
        ))}
      </fieldset>
      <Button variant="secondary" onClick={onRestart}>
        {translate("重新练习")}
      </Button>
    </section>
  );
}

function Sparkle() {
  return (
    <svg viewBox="0 0 24 24" width={24} height={24} aria-hidden="true">
      <path d="M12 1.5C13 8 16 11 22.5 12 16 13 13 16 12 22.5 11 16 8 13 1.5 12 8 11 11 8 12 1.5Z" />
    </svg>
  );
}
