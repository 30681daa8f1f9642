/*
 * Lets a learner look for records that older versions left on this device and export their raw
 * text as one file. An inspection fills the list of sources, a list with entries brings up a
 * checkbox, and ticking it enables the export. Both steps run through one task, which supplies the
 * busy state and the outcome shown at the bottom.
 */
import { useState } from "react";
import { findLegacySources, type LegacySource, legacySourcesFile } from "../../../cloud/account/legacySources";
import { deliverPrivateExport, privacyResetStamp } from "../../../cloud/account/privateExport";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { useAnnouncement } from "../../../ui/feedback/Announcer";
import { Button } from "../../../ui/primitives/Button";
import { Checkbox } from "../../../ui/primitives/Checkbox";
import { Section } from "../../../ui/primitives/Page";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/** Gives out records of which nobody can tell whose they are. */
export function LegacyDeviceRecordsPanel({ workspace }: { workspace: LearnerWorkspace }) {
  const translate = useInterfaceText();
  const task = useTask("导出未完成，旧来源保持。");
  // Undefined until an inspection has succeeded. That differs from an empty list, which shows the
  // sentence that nothing was found.
  const [sources, setSources] = useState<readonly LegacySource[]>();
  const [isAgreed, setAgreed] = useState(false);
  const finding = useAnnouncement<HTMLParagraphElement>();
  const title = translate("旧版本本机来源");

  const inspect = () =>
    task.run(async () => {
      // Consent belongs to the list it was given for, so a new inspection withdraws it first. If
      // the reading then fails, the old list stays but has to be agreed to again.
      setAgreed(false);
      setSources(await findLegacySources(workspace));
    }, "旧来源读取未完成，未修改任何记录，可重试。");

  const deliver = (found: readonly LegacySource[]) =>
    task.run(async (signal) => {
      // The stamp is taken before the text is put together, so it can't be newer than the export
      // that it is delivered with.
      const stamp = await privacyResetStamp(workspace);
      const text = legacySourcesFile(workspace, found);
      await deliverPrivateExport("strivana-legacy-sources.json", text, title, workspace, stamp, signal, translate);
      return "已发起旧来源原文导出。没有复制资产或奖励，旧记录未上传，也未删除。";
    });

  return (
    <Section title={translate("旧版本本机记录")} label={title}>
      <p className="secondary">
        {translate(
          "旧版本可能只按用户编号保存，没有记录后端项目。它们不会自动归入当前账号；可先检查并保存原文，核对来源后再处理。",
        )}
      </p>
      <Button variant="secondary" busy={task.busy} onClick={() => void inspect()}>
        {translate("检查旧版本本机来源")}
      </Button>
      {sources && (
        <p ref={finding}>
          {sources.length > 0
            ? translate("找到 {0} 个旧记录位置。损坏原文也可保留导出。", sources.length)
            : translate("没有发现与此用户编号对应的旧记录。")}
        </p>
      )}
      {sources && sources.length > 0 && (
        <>
          <Checkbox checked={isAgreed} disabled={task.busy} onChange={setAgreed}>
            {translate("我确认有权查看这些本机来源，并理解其后端归属尚未核实。")}
          </Checkbox>
          <Button busy={task.busy} disabled={!isAgreed} onClick={() => void deliver(sources)}>
            {translate("导出旧来源原文")}
          </Button>
        </>
      )}
      <TaskOutcome task={task} />
    </Section>
  );
}
