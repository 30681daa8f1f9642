import { useState } from "react";
import type { LabAsset } from "../../../domain/services/labTask";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { factSeparator, useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";

type SavedPictureProps = {
  asset: LabAsset;
  busy: boolean;
  onView: () => void;
  onDownload: () => void;
  /** Lets the service check that the picture is complete. */
  onPrepare: () => void;
  onRemove: () => void;
};

/** A picture that the service keeps until tomorrow. */
export function SavedPicture({ asset, busy, onView, onDownload, onPrepare, onRemove }: SavedPictureProps) {
  const translate = useInterfaceText();
  const [isLeaving, setLeaving] = useState(false);
  const { width, height, bytes, expiresAt, sha256 } = asset;
  const actions = [
    ["查看已保存图片", onView],
    ["下载已保存PNG", onDownload],
    ["运行图片准备任务", onPrepare],
  ] as const;
  return (
    <li>
      <strong>
        {width}×{height}
        {factSeparator}
        {Math.ceil(bytes / 1024)} KB
      </strong>
      <p className="note">
        {translate("到期 {0}", localTime(expiresAt))}
        {factSeparator}
        {translate("摘要 {0}", sha256.slice(0, 12))}
      </p>
      {isLeaving ? (
        <Confirmation
          label={translate("确认删除图片草稿")}
          confirm={translate("确认删除图片")}
          cancel={translate("保留图片")}
          busy={busy}
          onConfirm={onRemove}
          onCancel={() => setLeaving(false)}
        >
          {translate("删除此图片会取消仍在处理它的准备任务；已完成记录保留摘要。")}
        </Confirmation>
      ) : (
        <div className="row">
          {actions.map(([name, act]) => (
            <Button key={name} variant="text" busy={busy} onClick={act}>
              {translate(name)}
            </Button>
          ))}
          <Button variant="text" busy={busy} onClick={() => setLeaving(true)}>
            {translate("删除图片草稿")}
          </Button>
        </div>
      )}
    </li>
  );
}
