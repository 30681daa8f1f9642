/** Edges in the window, in px. */
export interface Box {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

export interface Placement {
  readonly side: "below" | "above";
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly maxHeight: number;
  /** Where the arrow points, from the popover's left edge. */
  readonly arrow: number;
}

const gap = 12;
/** The least height that shows a title of two lines above a button. */
const readable = 220;

/** Puts a popover beside its node, into the room that the bars leave. `measure` gives its height for these limits. */
export function placePopover(
  node: Box,
  room: Box,
  measure: (limits: Pick<Placement, "width" | "maxHeight">) => number,
): Placement {
  const roomBelow = room.bottom - node.bottom - gap;
  const roomAbove = node.top - room.top - gap;
  const width = Math.min(330, room.right - room.left);
  const beside = Math.max(roomBelow, roomAbove);
  // On phones held sideways, neither side has room for words. It lies over its node then.
  const maxHeight = Math.max(80, Math.min(room.bottom - room.top, beside < readable ? Infinity : beside));
  const height = measure({ width, maxHeight });

  const side = height <= roomBelow || roomBelow >= roomAbove ? "below" : "above";
  const center = (node.left + node.right) / 2;
  const left = Math.max(room.left, Math.min(room.right - width, center - width / 2));
  const top = side === "below" ? node.bottom + gap : node.top - height - gap;
  return {
    side,
    left,
    top: Math.max(room.top, Math.min(room.bottom - height, top)),
    width,
    maxHeight,
    arrow: Math.max(22, Math.min(width - 22, center - left)),
  };
}
