import { useRef } from "react";
import { activityRestoreHref } from "../../domain/practice/activityRestore";
import { useAppState } from "../../state/appState";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { Details } from "../../ui/primitives/Details";
import { useComposedText } from "../../ui/text/composedText";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./SavedExperiments.css";

/** All experiments with option prices, newest first, whichever lab they come from. */
export function SavedExperiments({ onDelete }: { onDelete: (id: string) => void }) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { localActivities, removeLocalActivity } = useAppState();
  const list = useRef<HTMLUListElement>(null);
  const experiments = localActivities.filter(({ run }) => run?.kind === "scenario" && run.analysisInput);
  /** The button goes with its entry; the focus shall not. */
  const remove = (id: string) => {
    list.current?.focus();
    onDelete(id);
    void removeLocalActivity(id);
  };
  return (
    <Details summary={translate("已保存实验（{0}）", experiments.length)}>
      {experiments.length === 0 && <p className="secondary">{translate("尚无已保存实验。")}</p>}
      <ul className="saved-experiments" ref={list} tabIndex={-1}>
        {experiments.map((activity) => {
          const title = compose(activity.title);
          return (
            <li key={activity.id} className="ends">
              <div>
                <OriginLink to={activityRestoreHref(activity)!}>{title}</OriginLink>
                <p className="note">{compose(activity.summary)}</p>
              </div>
              <Button variant="text" aria-label={translate("删除实验 {0}", title)} onClick={() => remove(activity.id)}>
                {translate("删除")}
              </Button>
            </li>
          );
        })}
      </ul>
    </Details>
  );
}
