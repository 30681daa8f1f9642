import type { SVGProps } from "react";

/** Icons that are symbols of the sprite file. */
const iconSpriteIds = {
  shield: "shield",
  settings: "settings",
  learn: "learn",
  tools: "practice",
  portfolio: "portfolio",
  leaderboard: "rank",
  profile: "profile",
  back: "back",
  check: "check",
  lock: "lock",
  book: "learn",
  flame: "streak",
  chart: "chart",
  calendar: "calendar",
  wifiOff: "offline",
};

/** The others, drawn in place so that their stroke can vary. */
const iconGlyphs = {
  edit: "M4.8 19.2l1-4L16.4 4.6a2 2 0 0 1 2.9 0l.1.1a2 2 0 0 1 0 2.9L8.8 18.2ZM14.2 6.8l3 3",
  arrow: "M4.5 12h15M13.8 6.3l5.7 5.7-5.7 5.7",
  crown: "M5 16L3.6 6.8l4.9 3.7L12 5l3.5 5.5 4.9-3.7L19 16ZM5.5 19.6h13",
  chevronDown: "M6 9.2l6 6 6-6",
  chevronLeft: "M14.6 5.4L8 12l6.6 6.6",
  plus: "M12 5v14M5 12h14",
  sync: "M19.2 9.6A7.7 7.7 0 0 0 5 8.6M4.6 4.6v4.2h4.2M4.8 14.4a7.7 7.7 0 0 0 14.2 1M19.4 19.4v-4.2h-4.2",
  download: "M12 4.4v10.4M7.4 10.4l4.6 4.6 4.6-4.6M5 19.4h14",
  search: "M16.9 10.7a6.2 6.2 0 1 1-12.4 0 6.2 6.2 0 0 1 12.4 0ZM15.3 15.3l4.4 4.4",
  calculator:
    "M6.5 3.8h11a1.7 1.7 0 0 1 1.7 1.7v13a1.7 1.7 0 0 1-1.7 1.7h-11a1.7 1.7 0 0 1-1.7-1.7v-13a1.7 1.7 0 0 1 1.7-1.7ZM8.4 8.2h7.2M8.6 12.4h.01M12 12.4h.01M15.4 12.4h.01M8.6 16h.01M12 16h.01M15.4 16h.01",
  scenarios: "M4 12h5.5L20 5.2M9.5 12H20M9.5 12L20 18.8",
  trend: "M4 15.5l4.2-5 3.6 3.2L20 5.5M4 19.6c6 0 10.5-3.2 16-8",
  replay:
    "M6.5 4.6h11a1.9 1.9 0 0 1 1.9 1.9v11a1.9 1.9 0 0 1-1.9 1.9h-11a1.9 1.9 0 0 1-1.9-1.9v-11a1.9 1.9 0 0 1 1.9-1.9ZM10.2 8.9l5 3.1-5 3.1Z",
  steps: "M4.5 6.8l1.4 1.4 2.6-2.8M4.5 12.8l1.4 1.4 2.6-2.8M4.5 18.8l1.4 1.4 2.6-2.8M12 7h7.5M12 13h7.5M12 19h7.5",
  goal: "M20 12a8 8 0 1 1-8-8M16 12a4 4 0 1 1-4-4M12 12l7.5-7.5M16.4 4.6v3h3",
  question:
    "M5.8 4.8h12.4a1.8 1.8 0 0 1 1.8 1.8v8a1.8 1.8 0 0 1-1.8 1.8H11l-4.2 3.4v-3.4h-1A1.8 1.8 0 0 1 4 14.6v-8a1.8 1.8 0 0 1 1.8-1.8ZM8.4 9.2h7.2M8.4 12.4h4.2",
  sliders:
    "M4 7h8.5M17.5 7H20M4 17h2.5M11.5 17H20M17.5 7a2.5 2.5 0 1 1-5 0 2.5 2.5 0 0 1 5 0ZM11.5 17a2.5 2.5 0 1 1-5 0 2.5 2.5 0 0 1 5 0Z",
  layers: "M12 4l8 4.2-8 4.2-8-4.2ZM4 12.2l8 4.2 8-4.2M4 16l8 4.2 8-4.2",
};

export type IconName = keyof typeof iconSpriteIds | keyof typeof iconGlyphs;

export const iconNames = Object.keys({ ...iconSpriteIds, ...iconGlyphs }) as IconName[];

export function Icon({ name, size = 21, ...attributes }: { name: IconName; size?: number } & SVGProps<SVGSVGElement>) {
  const shared = { width: size, height: size, viewBox: "0 0 24 24", fill: "none", "aria-hidden": true };
  if (name in iconSpriteIds) {
    const symbol = iconSpriteIds[name as keyof typeof iconSpriteIds];
    return (
      <svg {...shared} stroke="none" {...attributes}>
        <use href={`/strivane/icons/sprite.svg#qx-${symbol}`} />
      </svg>
    );
  }
  return (
    <svg
      {...shared}
      stroke="currentColor"
      strokeWidth={1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
      {...attributes}
    >
      <path d={iconGlyphs[name as keyof typeof iconGlyphs]} />
    </svg>
  );
}
