/*
 * Offers a way out when the stored practice can't be used: export the records as a file, then
 * remove them from the device. The order is kept by isExported, which stays false until a file has
 * been delivered and without which the removal isn't offered. Both steps run through one task,
 * which supplies the busy state and the message for either.
 */
import { useState } from "react";
import { deliverPracticeFile } from "../../../cloud/practice/practiceFile";
import type { PracticeStore } from "../../../cloud/practice/usePracticeStore";
import { useAppState } from "../../../state/appState";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Alert } from "../../../ui/primitives/Feedback";
import { useTask } from "../../../ui/task/useTask";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";

type ForeignPracticeProps = {
  store: PracticeStore;
  /** Why nothing can be written. */
  reason: string;
};

/** Stored records that don't belong here close the practice. The learner can take them away as a file, and go on. */
export function ForeignPractice({ store, reason }: ForeignPracticeProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { toolWorkspace, setToolWorkspace } = useAppState();
  // Opens the question about removal. Cancelling sets it back to false, so the learner has to
  // export again before removing.
  const [isExported, setIsExported] = useState(false);
  const task = useTask("导出未完成，请重试。");

  const exportRecords = () =>
    task.run(async () => {
      const { practiceDraft, practiceLibrary, practiceRecoveryRaw } = toolWorkspace;
      // Fields that are undefined are left out of the JSON, so the file holds just what is there.
      const text = JSON.stringify({ practiceDraft, practiceLibrary, practiceRecoveryRaw }, null, 2);
      const file = { name: `strivana-stored-practice-${Date.now()}.json`, text };
      await deliverPracticeFile(store.workspace, file, () => true, translate);
      // Reached only if the delivery didn't throw. Set any earlier, it would offer to remove
      // records that exist nowhere else.
      setIsExported(true);
    });
  const remove = () =>
    task.run(async () => {
      // The same three fields that the export writes, so nothing is cleared that the file doesn't
      // cover. Keep both lists in step when a field is added.
      const nothing = { practiceDraft: undefined, practiceLibrary: undefined, practiceRecoveryRaw: undefined };
      // A falsy answer means that the records are still there. It is turned into an error, so that
      // the task fails with this message instead of ending as if they were gone.
      if (!(await setToolWorkspace(nothing))) throw new Error("记录尚未移除，请重试。");
    });

  return (
    <div className="stack">
      <Alert>
        <p>{reason}</p>
        {task.outcome && <p>{compose(task.outcome.text)}</p>}
        <Button variant="text" busy={task.busy} onClick={() => void exportRecords()}>
          {translate("导出这些记录")}
        </Button>
      </Alert>
      {isExported && (
        <Confirmation
          label={translate("移除不属于这里的练习记录")}
          acknowledgement={translate("文件已保存，也能打开")}
          confirm={translate("从此设备移除")}
          cancel={translate("取消")}
          onConfirm={() => void remove()}
          onCancel={() => setIsExported(false)}
        >
          <p>{translate("移除后可以重新开始教学练习。课程、资金和其他工具的记录不变。")}</p>
        </Confirmation>
      )}
    </div>
  );
}
