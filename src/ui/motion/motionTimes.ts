/** In milliseconds. The style sheet's tokens hold the same times for its own animations. */
export const motionDurations = {
  step: 220,
  pulse: 240,
  dialogExit: 160,
  acknowledgement: 520,
  completion: 700,
} as const;

export const motionEasing = { enter: "cubic-bezier(0.2, 0.8, 0.2, 1)", exit: "cubic-bezier(0.4, 0, 1, 1)" } as const;
