export const readingSizes = [
  { value: "standard", label: "标准" },
  { value: "large", label: "较大" },
];

/** Whole pages made of primitives alone, to see how they stand together. */
export const samplePages = [
  "lesson",
  "question",
  "ranks",
  "portfolio",
  "lab",
  "calculation",
  "records",
  "settings",
  "home",
  "tools",
  "reading",
] as const;
