import { Button } from "../../../ui/primitives/Button";
import { Facts } from "../../../ui/primitives/Facts";
import { Metric } from "../../../ui/primitives/MetricList";
import { Section } from "../../../ui/primitives/Page";
import { ProgressTrack } from "../../../ui/primitives/ProgressTrack";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { usd } from "./paperAmounts";
import type { OpenedPaperAccount, PaperControls } from "./usePaperDesk";

/** Prices come from three scenarios, which the learner turns like pages. */
export function PaperScenario({ paper, snapshot }: { paper: PaperControls; snapshot: OpenedPaperAccount }) {
  const translate = useInterfaceText();
  const { account, quotes } = snapshot;
  const scenario = account.quote_step + 1;
  const title = translate("教学情景 {0} / 3", scenario);
  return (
    <Section title={title}>
      <ProgressTrack value={scenario} max={3} label={title} />
      <div className="paper-quotes">
        <Facts className="paper-facts">
          {quotes.map(({ symbol, priceCents }) => (
            <Metric key={symbol} label={symbol}>
              {usd(priceCents)}
            </Metric>
          ))}
        </Facts>
      </div>
      <p className="note">
        {translate(
          "来源synthetic-v1 · 情景时间{0} · 账户修订{1}。手动切换用于练习估值，不代表市场走势。",
          localTime(account.quote_at),
          account.revision,
        )}
      </p>
      <Button
        variant="secondary"
        className="paper-wide"
        disabled={paper.blocked}
        onClick={() => void paper.request({ kind: "scenario", args: { p_expected_revision: account.revision } })}
      >
        {translate("切换下一教学情景并估值")}
      </Button>
    </Section>
  );
}
