import type { DataActionOperation } from "../../../domain/account/dataActionRecord";
import { dataActionLabels } from "../../../domain/account/dataActionRecord";
import { maxPaperCycles } from "../../../domain/growth/growthLedgerFormat";
import type { LocalAccountSummary } from "../../../state/localAccount";
import { useAppState } from "../../../state/appState";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ShortenedArchive } from "../../market/ShortenedArchive";
import type { DataActionQuestion as Question, useDataActions } from "./useDataActions";

type DataActionQuestionProps = { actions: ReturnType<typeof useDataActions>; question: Question };

/** Says what will happen and what stays, and goes on once the learner has agreed. */
export function DataActionQuestion({ actions, question }: DataActionQuestionProps) {
  const translate = useInterfaceText();
  const { task, confirm, goOn, giveUpDamaged, cancel } = actions;
  const answer = { busy: task.busy, onCancel: cancel };
  const dataAction = {
    ...answer,
    label: translate("确认账号数据操作"),
    acknowledgement: translate("我了解清理范围，已另行保存需要保留的记录"),
    confirm: translate("确认本次数据操作"),
    cancel: translate("保留记录，取消确认"),
  };
  switch (question.about) {
    case "confirm": {
      const { action, local } = question.preview;
      const { operation, remote } = action;
      return (
        <Confirmation {...dataAction} onConfirm={() => void confirm(question.preview)}>
          <h3>{translate(dataActionLabels[operation])}</h3>
          <Consequences operation={operation} isClosed={remote.closed} />
          <ShortenedArchive />
          <LocalScope local={local} />
        </Confirmation>
      );
    }
    case "recheck": {
      const { expected, local } = question.recheck;
      return (
        <Confirmation {...dataAction} onConfirm={() => void goOn(expected.requestId, question.recheck)}>
          <h3>{translate("重新确认本机清理范围")}</h3>
          <p>{translate("云端操作已经核对；本次只重新确认变化后的本机记录，不会再发起一次云端删除。")}</p>
          <LocalScope local={local} />
        </Confirmation>
      );
    }
    case "damaged": {
      const { closed, generation } = question.stop.remote;
      return (
        <Confirmation
          {...answer}
          label={translate("停止损坏的本机操作")}
          acknowledgement={translate("我已保存所需原文，确认仅停止损坏标记。")}
          confirm={translate("确认停止损坏标记")}
          cancel={translate("保留原标记")}
          onConfirm={() => void giveUpDamaged(question.stop)}
        >
          <h3>{translate("核对后停止损坏操作")}</h3>
          <p>
            {translate(
              "当前云端空间{0}，代次 {1}。无法从损坏标记判断原请求的结果；此处只停止本机标记，不重发删除、不重开空间，也不清理学习或模拟资产。",
              translate(closed ? "已关闭" : "开放"),
              generation,
            )}
          </p>
          <p>
            {translate("请先使用上方本机原文导出保留损坏内容。停止后只保留原文指纹，原操作标记将替换，同步保持暂停。")}
          </p>
        </Confirmation>
      );
    }
  }
}

const deviceRecords = "此设备上本账号的学习记录、工具记录和待同步队列";
const archive = "旧模拟训练账户，转为只读存档";
const earned = ["XP、签到记录和永久领奖资格", archive];

const consequences: Readonly<
  Record<DataActionOperation, { readonly before?: string; readonly goes: string[]; readonly stays: string[] }>
> = {
  erase: {
    before: "删除后，云端学习空间会关闭：学习路径上的课程打不开，学习记录也不再同步，直到你在这里重新开始。",
    goes: ["云端个人资料、问卷和学习历史", deviceRecords],
    stays: [...earned, "账号本身：这不是永久注销"],
  },
  reopen: {
    before: "云端会建立新的学习空间。新的训练本金为 1,200 模拟美元，过去的奖励不会再次发放。",
    goes: [deviceRecords],
    stays: earned,
  },
  align: {
    before: "只重建此设备，与当前云端空间保持一致。",
    goes: [deviceRecords],
    stays: ["云端数据", ...earned],
  },
};

function Consequences({ operation, isClosed }: { operation: DataActionOperation; isClosed: boolean }) {
  const translate = useInterfaceText();
  const isFull = useAppState().growthLedger.paperCycles.length >= maxPaperCycles;
  const { before, goes, stays } = consequences[operation];
  const isOnlyHere = operation === "align" && isClosed;
  const kept = isOnlyHere ? earned : stays;
  const lists = [
    {
      title: "会清除",
      kind: "threads",
      entries: isFull ? [...goes, "旧模拟训练账户：训练历史已存满，不再存档"] : goes,
    },
    { title: "会保留", kind: "cloth", entries: isFull ? kept.filter((entry) => entry !== archive) : kept },
  ];
  return (
    <>
      {isOnlyHere ? (
        <p>{translate("仅清除此设备旧记录，云端学习空间继续关闭。")}</p>
      ) : (
        before && <p>{translate(before)}</p>
      )}
      <div className="data-action-consequences">
        {lists.map(({ title, kind, entries }) => (
          <section key={title}>
            <h4>{translate(title)}</h4>
            <ul data-kind={kind}>
              {entries.map((entry) => (
                <li key={entry}>{translate(entry)}</li>
              ))}
            </ul>
          </section>
        ))}
      </div>
    </>
  );
}

function LocalScope({ local: { lessons, pending, orders, activities } }: { local: LocalAccountSummary }) {
  const translate = useInterfaceText();
  return (
    <>
      <p>
        {translate(
          "本机范围：{0} 节学习记录、{1} 条待同步、{2} 笔订单、{3} 条工具活动；包括未单独计数的问卷、资料和模拟持仓。",
          lessons,
          pending,
          orders,
          activities,
        )}
      </p>
      <p className="note">
        {translate("确认后不能撤销清理。记录或空间变化时会拒绝旧确认；云端成功但本机未完成时，继续原请求核对。")}
      </p>
    </>
  );
}
