import { useRef, useState } from "react";
import type { Instrument, TradeSide } from "../../domain/market/instrument";
import { fillPrice, findOrderObstacle, type OrderObstacle } from "../../domain/market/orderTicket";
import type { ReferenceQuote } from "../../domain/market/referenceQuote";
import { useAppState } from "../../state/appState";

interface PaperOrderForm {
  readonly instrument: Instrument | undefined;
  readonly quote: ReferenceQuote | undefined;
  readonly quantity: number;
  /** The page leaves after a fill. Nothing more is sent while it still stands there. */
  readonly leavesWhenFilled?: boolean;
}

/** Nothing while another order of the page is on its way. */
type OrderOutcome = "filled" | "refused" | "unsaved" | OrderObstacle | undefined;

export const unsavedOrderText = "订单未成交：这台设备没能保存它。请检查存储空间后重试。";

/** Sends what the page shows at the moment of the press, one order at a time. */
export function usePaperOrder({ instrument, quote, quantity, leavesWhenFilled = false }: PaperOrderForm) {
  const app = useAppState();
  const isSending = useRef(false);
  const [busy, setBusy] = useState(false);

  async function placeOrder(side: TradeSide): Promise<OrderOutcome> {
    if (isSending.current) return undefined;
    if (!instrument || !quote) return "quote";
    const obstacle = findOrderObstacle(instrument, quote, quantity, side);
    if (obstacle) return obstacle;

    isSending.current = true;
    setBusy(true);
    const { provider, sourceUrl, quotedAt, retrievedAt, expiresAt } = quote;
    const evidence = { provider, sourceUrl, quotedAt, retrievedAt };
    const place = side === "buy" ? app.placePaperBuy : app.placePaperSell;
    // A store that fails has kept nothing of the order.
    const isFilled = await place(instrument.symbol, quantity, fillPrice(quote, side), expiresAt, evidence).catch(
      () => false,
    );
    if (!isFilled || !leavesWhenFilled) {
      isSending.current = false;
      setBusy(false);
    }
    if (isFilled) return "filled";
    return app.storageStatus === "save-error" ? "unsaved" : "refused";
  }

  return { busy, placeOrder };
}
