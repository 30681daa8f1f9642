import { uuid } from "../../base/ids";
import { datedInstantText } from "../../base/instants";
import {
  type Clean,
  conforms,
  exactRecord,
  integer,
  isPlainRecord,
  nullable,
  oneOf,
  type PlainRecord,
  record,
  type Schema,
  text,
} from "../../base/schema";
import { correctionReason, reviewNote } from "./paperLearningReply";
import { serverPaperSymbol } from "./serverPaperReply";

/**
 * A change of the teaching account that the learner asked for, kept on the device until the backend's answer has been checked.
 * Whatever happens on the way, it goes out again as it is, and the backend knows it by its id.
 */
export type PaperIntent = PaperRequest & {
  readonly version: 1;
  /** The state key of the learner's space. */
  readonly scope: string;
  readonly ownerId: string;
  /** The learning space that it was made in. */
  readonly generation: number;
  readonly requestId: string;
  readonly createdAt: string;
  /** Reviews belong to the learner document, and end with its cycle. */
  readonly writeStamp?: ReviewStamp;
};

export type PaperRequest = {
  [Kind in PaperRequestKind]: { readonly kind: Kind; readonly args: Clean<(typeof requestArgs)[Kind]> };
}[PaperRequestKind];
export type PaperRequestKind = keyof typeof requestArgs;
export type ReviewStamp = Clean<typeof reviewStamp>;

const count = integer(0);
const positive = integer(1);
const order = exactRecord({ p_order_id: uuid });

const requestArgs = {
  open: exactRecord({ p_independent: oneOf(true) }),
  preview: exactRecord({ p_symbol: serverPaperSymbol, p_side: oneOf("buy", "sell"), p_quantity: integer(1, 1000) }),
  confirm: order,
  cancel: order,
  scenario: exactRecord({ p_expected_revision: positive }),
  "correction-preview": exactRecord({ p_order_id: uuid, p_reason: correctionReason }),
  "correction-confirm": exactRecord({ p_preview_id: uuid, p_confirm: oneOf(true) }),
  review: exactRecord({
    p_review_id: uuid,
    p_expected_revision: count,
    p_order_id: nullable(uuid),
    p_valuation_sequence: positive,
    p_note: reviewNote,
  }),
};

/** The backend's procedures. */
export const paperIntentRpcs: Readonly<Record<PaperRequestKind, string>> = {
  open: "open_tarnel_paper_account",
  preview: "preview_tarnel_paper_order",
  confirm: "confirm_tarnel_paper_order",
  cancel: "cancel_tarnel_paper_order",
  scenario: "advance_tarnel_paper_scenario",
  "correction-preview": "preview_tarnel_paper_correction",
  "correction-confirm": "confirm_tarnel_paper_correction",
  review: "save_tarnel_paper_review",
};

export const reviewStamp = record({ epoch: text(), cycleId: uuid });
/** Those of the first release knew no generations. */
const firstKinds = oneOf("open", "preview", "confirm", "cancel", "scenario");

/** Null for the mark that a settled request leaves. Throws the sentence that the learner reads. */
export function parsePaperIntent(stored: unknown, scope: string, ownerId: string): PaperIntent | null {
  const own = { scope: oneOf(scope), ownerId: oneOf(ownerId) };
  if (conforms(record({ cleared: oneOf(true), ...own }), stored)) return null;
  const intent: unknown = isFromFirstRelease(stored) ? { ...stored, generation: 0 } : stored;
  const marks = record({
    version: oneOf(1),
    ...own,
    generation: count,
    requestId: uuid,
    createdAt: datedInstantText,
    args: record({}),
  });
  if (!conforms(marks, intent)) throw new Error("本机模拟请求标记损坏或缺少原代次，原文保留，不能覆盖为新请求。");
  if (!isRequest(intent)) throw new Error("本机模拟请求内容无效，原请求保留。");
  if (intent.kind === "review" && !conforms(record({ writeStamp: reviewStamp }), intent))
    throw new Error("复盘请求缺少原学习空间标记，原文保留。");
  return intent;
}

function isFromFirstRelease(stored: unknown): stored is PlainRecord {
  return isPlainRecord(stored) && stored["generation"] === undefined && conforms(firstKinds, stored["kind"]);
}

function isRequest(intent: object): intent is PaperRequest {
  const { kind = "", args }: { kind?: string; args?: unknown } = intent;
  const schemas: Readonly<Record<string, Schema<unknown>>> = requestArgs;
  return Object.hasOwn(schemas, kind) && conforms(schemas[kind]!, args);
}
