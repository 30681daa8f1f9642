import { activityRestoreHref } from "../../domain/practice/activityRestore";
import type { LocalActivity } from "../../domain/practice/localActivities";
import { strikesBeside } from "../../domain/practice/strikesBeside";
import { useAppState } from "../../state/appState";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { passFocusOn } from "../../ui/navigation/passFocusOn";
import { Button } from "../../ui/primitives/Button";
import { Details } from "../../ui/primitives/Details";
import { useComposedText } from "../../ui/text/composedText";
import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
import { localDate } from "../../ui/text/localTime";
import { SavedSummary } from "../practice/SavedSummary";
import "./SavedScenarios.css";

const lists = {
  /** With option prices, whichever lab they come from. */
  experiments: {
    title: "已保存实验（{0}）",
    none: "尚无已保存实验。",
    remove: "删除实验 {0}",
    holds: ({ run }: LocalActivity) => run?.kind === "scenario" && run.analysisInput,
  },
  /** On charts, together with the experiments that open on the same page. */
  reports: {
    title: "已保存报告（{0}）",
    none: "尚无已保存报告。",
    remove: "删除报告 {0}",
    holds: ({ run }: LocalActivity) => run?.kind === "scenario" && (run.marketAnalysis ?? run.analysisInput),
  },
};

type SavedScenariosProps = { of: keyof typeof lists; onDelete?: (id: string) => void };

/** What the learner has kept of the analyses of options, newest first. */
export function SavedScenarios({ of, onDelete }: SavedScenariosProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { localActivities, removeLocalActivity } = useAppState();
  const { title, none, remove, holds } = lists[of];
  const activities = localActivities.filter(holds);
  const drop = (id: string, button: Element) => {
    passFocusOn(button);
    onDelete?.(id);
    void removeLocalActivity(id);
  };
  return (
    <Details summary={translate(title, activities.length)}>
      {activities.length === 0 && <p className="secondary">{translate(none)}</p>}
      <ul className="saved-scenarios">
        {activities.map((activity) => {
          const name = compose(activity.title);
          const strikes = strikesBeside(activity);
          return (
            <li key={activity.id} className="ends">
              <div>
                <OriginLink to={activityRestoreHref(activity)!}>{name}</OriginLink>
                {of === "reports" && `${factSeparator}${localDate(activity.createdAt)}`}
                {strikes && (
                  // All experiments have the same title, and many the same summary.
                  <p className="note">
                    <SavedSummary strikes={strikes}>{compose(activity.summary)}</SavedSummary>
                  </p>
                )}
              </div>
              <Button
                variant="text"
                aria-label={translate(remove, name)}
                data-belated-press="off"
                onClick={(press) => drop(activity.id, press.currentTarget)}
              >
                {translate("删除")}
              </Button>
            </li>
          );
        })}
      </ul>
    </Details>
  );
}
