import { memo, useState } from "react";
import { useQueryParameter } from "../../../ui/navigation/useQueryParameter";
import { Details } from "../../../ui/primitives/Details";
import { TabList } from "../../../ui/primitives/Tabs";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ToolCourseBridgeCard } from "../../practice/ToolCourseBridgeCard";
import type { SandboxTab } from "./useOptionsCase";
import "./MoreTools.css";

/** The comparison of contracts has no tab: lessons link to it. */
const tabs: readonly { value: SandboxTab; label: string }[] = [
  { value: "payoff", label: "到期盈亏" },
  { value: "model", label: "模型估值" },
  { value: "journal", label: "本机日志" },
  { value: "stress", label: "压力测试" },
];

type MoreToolsProps = { tab: SandboxTab; onChange: (tab: SandboxTab) => void };

/** Folded away until the learner wants more than the result at expiry. Not drawn anew for what is typed beside it. */
export const MoreTools = memo(function MoreTools({ tab, onChange }: MoreToolsProps) {
  const translate = useInterfaceText();
  const [lesson] = useQueryParameter("lesson");
  const [shown, setShown] = useState({ tab, isOpen: tab !== "payoff" || lesson !== null });
  // Open on every other tab, however the learner came there. Back on the first it stays, or the focus would go with it.
  if (shown.tab !== tab) setShown({ tab, isOpen: shown.isOpen || tab !== "payoff" });
  return (
    <Details
      summary={translate("更多功能")}
      open={shown.isOpen}
      onToggle={({ currentTarget }) => setShown({ tab, isOpen: currentTarget.open })}
    >
      <div className="more-tools">
        <TabList
          label={translate("期权学习工具页面")}
          options={tabs.map(({ value, label }) => ({ value, label: translate(label) }))}
          value={tab}
          onChange={onChange}
        />
        <ToolCourseBridgeCard toolId={tab === "model" || tab === "stress" ? tab : "payoff"} />
      </div>
    </Details>
  );
});
