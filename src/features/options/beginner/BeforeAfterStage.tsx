import type { ReactNode } from "react";
import { dollarChange, dollars } from "../../../domain/options/dollarTexts";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { useAnnouncement } from "../../../ui/feedback/Announcer";
import { useChangePulse } from "../../../ui/motion/useChangePulse";
import { Amount } from "../../../ui/primitives/Amount";
import { StageFrame } from "../../../ui/primitives/Stage";
import { ValueBar } from "../../../ui/primitives/ValueBar";
import "./BeforeAfterStage.css";

type BeforeAfterStageProps = { before: number; after: number; change: number; children: ReactNode };

/** Two values of a share in one size, and under them the bar of what became of the first. */
export function BeforeAfterStage({ before, after, change, children }: BeforeAfterStageProps) {
  const choose = useTextChoice();
  const figures = useChangePulse<HTMLDivElement>(after);
  const spoken = useAnnouncement<HTMLParagraphElement>(500, true);
  return (
    <StageFrame art>
      <div className="before-after" ref={figures}>
        <dl>
          <div>
            <dt>{choose("变化前（每股）", "Before (per share)")}</dt>
            <dd>{dollars(before)}</dd>
          </div>
          <div>
            <dt>{choose("变化后（每股）", "After (per share)")}</dt>
            <dd>{dollars(after)}</dd>
          </div>
        </dl>
        <ValueBar from={before} to={after} scale={Math.max(before, after)} broad />
        <p className="ends" ref={spoken}>
          {choose("每股价值变化", "Change per share")}{" "}
          <strong>
            <Amount trend={change}>{dollarChange(change)}</Amount>
          </strong>
        </p>
      </div>
      <p className="stage-note">{children}</p>
    </StageFrame>
  );
}
