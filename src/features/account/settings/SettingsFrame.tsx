import type { ReactNode } from "react";
import { Drop } from "../../../ui/primitives/Drop";
import { Icon, type IconName } from "../../../ui/icons/Icon";
import { Columns, Page } from "../../../ui/primitives/Page";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { TallPanel } from "../../../ui/primitives/Panel";
import { LearnerDrop } from "../LearnerDrop";
import { useShownLearner } from "../useShownLearner";
import "./SettingsFrame.css";

type SettingsFrameProps = {
  title: string;
  /** The page's back control. */
  back: ReactNode;
  /** Stands in the panel. Without one it shows the learner. */
  icon?: IconName | undefined;
  children: ReactNode;
};

const dropSize = 208;

/** A page of settings: on the desktop beside a panel with its title, which keeps short ones from ending in mid-air. */
export function SettingsFrame({ title, back, icon, children }: SettingsFrameProps) {
  const { portrait, sign } = useShownLearner();
  return (
    <Page>
      <div className="settings-frame">
        <Columns widths="400px 1fr" sticky="first">
          <TallPanel art="panel-quiet">
            <PageHeading title={title} back={back} />
            {icon ? (
              <Drop size={dropSize}>
                <Icon name={icon} size={96} />
              </Drop>
            ) : (
              <LearnerDrop portrait={portrait} sign={sign} size={dropSize} />
            )}
          </TallPanel>
          {children}
        </Columns>
      </div>
    </Page>
  );
}
