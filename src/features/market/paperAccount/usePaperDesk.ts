import { useEffect, useState, useSyncExternalStore } from "react";
import { PaperDesk, type PaperDeskStatus } from "../../../cloud/market/paperDesk";
import type { PaperSlot } from "../../../cloud/market/paperIntents";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import type { PaperRequest } from "../../../domain/market/paperIntent";
import type { ServerPaperAccount, ServerPaperAccountSnapshot } from "../../../domain/market/serverPaperReply";
import { useFeedbackTrigger } from "../../../ui/feedback/useFeedbackTrigger";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/** What every block of the page works with. */
export interface PaperControls extends PaperDeskStatus {
  /** Something is under way, or a request has to be settled first. */
  readonly blocked: boolean;
  /** True once the change is confirmed. Leads the learner to what comes next. */
  readonly request: (request: PaperRequest) => Promise<boolean>;
  readonly retry: (slot: PaperSlot) => Promise<boolean>;
  readonly giveUp: (slot: PaperSlot) => Promise<void>;
  readonly refresh: () => void;
  readonly exportAccount: () => void;
}

export type OpenedPaperAccount = ServerPaperAccountSnapshot & { readonly account: ServerPaperAccount };

/** The ids of places that the page leads to. */
export const paperPlaces = {
  top: "paper-top",
  pending: (slot: PaperSlot) => `paper-pending-${slot}`,
  order: (id: string) => `paper-order-${id}`,
  correctionPreview: "paper-correction-preview",
  correction: (previewId: string) => `paper-correction-${previewId}`,
  review: (id: string) => `paper-review-${id}`,
};

export function usePaperDesk(workspace: LearnerWorkspace): PaperControls {
  const translate = useInterfaceText();
  const arm = useFeedbackTrigger();
  const [desk] = useState(() => new PaperDesk(workspace));
  const status = useSyncExternalStore(desk.subscribe, desk.get);
  useEffect(() => desk.open(), [desk]);

  // An object, because the same place may come twice.
  const [next, setNext] = useState<{ place: string | undefined }>();
  useEffect(() => leadTo(next?.place), [next]);
  const lead = (asked: PaperRequest | null, slot: PaperSlot, snapshot: ServerPaperAccountSnapshot | undefined) => {
    setNext({ place: asked && snapshot ? placeAfter(asked, snapshot) : paperPlaces.pending(slot) });
    return snapshot !== undefined;
  };

  return {
    ...status,
    blocked: status.busy || status.account.pending !== null,
    request: async (asked) => {
      const fire = asked.kind === "confirm" ? arm() : undefined;
      const snapshot = await desk.request(asked);
      const isFilled = snapshot?.orders.some(
        ({ id, state }) => asked.kind === "confirm" && id === asked.args.p_order_id && state === "filled",
      );
      if (isFilled) fire?.("order");
      return lead(asked, asked.kind === "review" ? "review" : "account", snapshot);
    },
    retry: async (slot) => lead(desk.get()[slot].pending, slot, await desk.retry(slot)),
    giveUp: async (slot) => {
      if (await desk.giveUp(slot)) setNext({ place: slot === "account" ? paperPlaces.top : undefined });
    },
    refresh: () => void desk.refresh(),
    exportAccount: () => void desk.exportAccount(translate),
  };
}

/** What the learner looks at after a change. Nothing where the change itself is in view. */
function placeAfter(request: PaperRequest, { orders }: ServerPaperAccountSnapshot): string | undefined {
  switch (request.kind) {
    case "open":
      return paperPlaces.top;
    case "preview":
      return orders[0] && paperPlaces.order(orders[0].id);
    case "confirm":
    case "cancel":
      return paperPlaces.order(request.args.p_order_id);
    case "correction-preview":
      return paperPlaces.correctionPreview;
    case "correction-confirm":
      return paperPlaces.correction(request.args.p_preview_id);
    case "review":
      return paperPlaces.review(request.args.p_review_id);
    default:
      return undefined;
  }
}

/** Shows a place as a whole, and gives the focus to what can be pressed there first, or else to the place itself. */
function leadTo(id: string | undefined): void {
  const place = id === undefined ? null : (document.getElementById(id) ?? document.getElementById(paperPlaces.top));
  place?.scrollIntoView({ block: "nearest" });
  (place?.querySelector<HTMLElement>("button, summary, input") ?? place)?.focus({ preventScroll: true });
}
