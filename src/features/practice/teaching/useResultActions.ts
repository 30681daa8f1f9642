import { deliverPracticeFile } from "../../../cloud/practice/practiceFile";
import {
  copyCaseToAccount,
  deletePracticeCase,
  listPracticeResults,
  type ResultOwner,
} from "../../../cloud/practice/practiceResults";
import type { PracticeStore } from "../../../cloud/practice/usePracticeStore";
import {
  deleteTeachingCase,
  emptyPracticeLibrary,
  exportTeachingLibrary,
} from "../../../domain/practice/teachingLibrary";
import type { TeachingRecord } from "../../../domain/practice/practiceCase";
import { sameResultScope } from "../../../domain/practice/resultScope";
import { useAppState } from "../../../state/appState";
import { useOriginNavigate } from "../../../ui/navigation/useOriginNavigate";
import { useInterfaceText } from "../../../ui/text/interfaceText";

export type ResultPlace = "device" | "account";

/** What can be done with saved versions, wherever they are kept. */
export function useResultActions(store: PracticeStore, place: ResultPlace) {
  const translate = useInterfaceText();
  const navigate = useOriginNavigate();
  const { getLocalWriteStamp } = useAppState();
  const { workspace, library, commit } = store;
  const owner = (): ResultOwner => {
    const { scope } = store;
    if (!scope) throw new Error("学习空间代次尚未核对，暂不保存结果。");
    return { workspace, scope, stamp: getLocalWriteStamp() };
  };

  return {
    list: async () => listPracticeResults(owner()),

    async exportAll(records: readonly TeachingRecord[]) {
      const { scope } = owner();
      const isCurrent = store.capture();
      const text = exportTeachingLibrary({ schemaVersion: 1, scope, records: [...records] });
      await deliverPracticeFile(
        workspace,
        { name: `strivana-teaching-results-${Date.now()}.json`, text },
        isCurrent,
        translate,
      );
      return "完整版本快照已导出；下载到外部位置的文件需自行管理。";
    },

    async restore(record: TeachingRecord, isCurrent: () => boolean) {
      const { scope, caseId, course, goal, reflection, input, version: baseVersion } = record;
      const draft = { schemaVersion: 1, scope, caseId, course, goal, reflection, input, baseVersion } as const;
      await commit({ practiceDraft: { ...draft, snapshot: record } });
      if (isCurrent()) navigate("/practice");
    },

    async copy(record: TeachingRecord, isCurrent: () => boolean) {
      const { results, differing } = await copyCaseToAccount(owner(), record, library?.records ?? [], isCurrent);
      if (differing.length === 0)
        return {
          results,
          text: "此案例的设备版本已逐版核对保存到账号；固定请求重试不会创建重复版本。",
        };
      const versions = differing.map((version) => `v${version}`).join(" · ");
      const text = `账号已有其他设备保存的 ${versions}，与此设备不同，未覆盖；其余版本已核对保存。`;
      if (!differing.includes(record.version)) return { results, text };
      return { results, problem: `${text}\n要把此版也存入账号，请恢复它，重新计算并保存为新版本，再同步。` };
    },

    async remove({ caseId }: TeachingRecord, records: readonly TeachingRecord[], isCurrent: () => boolean) {
      const { scope } = owner();
      const versions = records.filter((one) => one.caseId === caseId).map(({ version }) => version);
      if (place === "account") await deletePracticeCase(owner(), caseId, Math.max(...versions));
      if (!isCurrent()) return "";
      // Of a draft on this case, the store makes a new one.
      await commit(({ practiceLibrary = emptyPracticeLibrary(scope), practiceDraft }) => {
        if (!sameResultScope(practiceLibrary.scope, scope)) throw new Error("设备结果归属已变化。");
        return { practiceLibrary: deleteTeachingCase(practiceLibrary, caseId), practiceDraft };
      });
      return place === "account"
        ? "账号及此设备的此案例全部版本已删除；服务端墓碑阻止旧保存请求复活。"
        : "此设备的此案例全部版本已删除；已上传的账号版本不受设备删除影响。";
    },
  };
}
