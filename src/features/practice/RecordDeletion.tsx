import { Confirmation } from "../../ui/primitives/Confirmation";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Asks before a saved result goes for good. */
export function RecordDeletion({ onConfirm, onCancel }: { onConfirm: () => void; onCancel: () => void }) {
  const translate = useInterfaceText();
  return (
    <Confirmation
      label={translate("删除记录")}
      confirm={translate("确认删除此记录")}
      cancel={translate("保留记录")}
      onConfirm={onConfirm}
      onCancel={onCancel}
    >
      <p>{translate("删除后，此记录的输入与结果无法恢复。")}</p>
    </Confirmation>
  );
}
