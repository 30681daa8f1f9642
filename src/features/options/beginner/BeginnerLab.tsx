import type { ReactNode } from "react";
import { Link } from "react-router";
import type { NewLocalActivity } from "../../../domain/practice/localActivities";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Icon } from "../../../ui/icons/Icon";
import { BackControl } from "../../../ui/navigation/BackControl";
import { Page } from "../../../ui/primitives/Page";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { StagePage } from "../../../ui/primitives/StagePage";
import { SaveExperiment } from "../SaveExperiment";
import "./BeginnerLab.css";

type BeginnerLabFrameProps = {
  title: string;
  question: string;
  /** What the learner moves, right above its result. */
  controls: ReactNode;
  stage: ReactNode;
  children: ReactNode;
};

export function BeginnerLabFrame({ title, question, controls, stage, children }: BeginnerLabFrameProps) {
  const choose = useTextChoice();
  const back = (
    <BackControl to="/tools" className="back-link">
      {choose("返回工具", "Back to tools")}
    </BackControl>
  );
  return (
    <Page>
      <StagePage head={<PageHeading title={title} subtitle={question} back={back} />} first={controls} stage={stage}>
        {children}
      </StagePage>
    </Page>
  );
}

/** The way to another lab. */
export function LabLink({ to, children }: { to: string; children: ReactNode }) {
  return (
    <Link to={to} className="ends lab-link">
      {children}
      <Icon name="arrow" size={20} />
    </Link>
  );
}

type LabSaveButtonProps = {
  signature: string;
  enabled: boolean;
  make: () => NewLocalActivity;
};

export function LabSaveButton({ signature, enabled, make }: LabSaveButtonProps) {
  const choose = useTextChoice();
  return (
    <SaveExperiment
      signature={signature}
      disabled={!enabled}
      make={make}
      texts={{
        save: choose("保存实验", "Save experiment"),
        saving: choose("正在保存…", "Saving…"),
        saved: choose("已保存", "Saved"),
        view: choose("查看记录", "View record"),
        done: choose("已保存到本机工具历史。", "Saved to tool history on this device."),
        failed: choose("保存未完成，请重试。", "Save did not complete. Try again."),
      }}
    />
  );
}
