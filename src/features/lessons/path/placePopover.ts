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

/**
 * Puts a popover beside its node, into the room that the bars leave. One that may cover the node lies over it where neither side has
 * room for all its words, as on phones held sideways. `measure` gives its height for these limits.
 */
export function placePopover(
  node: Box,
  room: Box,
  measure: (limits: Pick<Placement, "width" | "maxHeight">) => number,
  mayCover: boolean,
): Placement {
  const roomBelow = room.bottom - node.bottom - gap;
  const roomAbove = node.top - room.top - gap;
  const width = Math.min(330, room.right - room.left);
  const highest = mayCover ? Number.POSITIVE_INFINITY : Math.max(roomBelow, roomAbove);
  const maxHeight = Math.max(80, Math.min(room.bottom - room.top, highest));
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
