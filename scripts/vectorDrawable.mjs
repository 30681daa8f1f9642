/** What an element passes on to those inside it, by Android's name for it. @type {Record<string, string>} */
const styleNames = {
  fill: "fillColor",
  stroke: "strokeColor",
  "stroke-width": "strokeWidth",
  "stroke-linejoin": "strokeLineJoin",
};

/**
 * A mark from `public/strivane/logos/` as Android draws it. What no mark had need of so far is refused, not left out.
 * @param {string} svg
 * @param {number} size The side of the drawing.
 * @param {number} markSize What the mark takes of it, in the middle.
 */
export function vectorDrawable(svg, size, markSize = size) {
  const [, side = "", content = ""] = /viewBox="0 0 (\d+) \1" fill="none">(.*)<\/svg>/s.exec(svg) ?? [];
  const view = (Number(side) * size) / markSize;
  const margin = (view - Number(side)) / 2;
  const paths = [];
  /** Of the elements that are open. @type {Record<string, string>[]} */
  const styles = [{}];
  for (const [element, end, tag = "", isEmpty] of content.matchAll(/<(\/?)(\w+)[^>]*?(\/?)>/g)) {
    if (end) {
      styles.pop();
      continue;
    }
    const attributes = [...element.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]);
    const { d, cx, cy, r, ...style } = { ...styles.at(-1), ...Object.fromEntries(attributes) };
    if (!["g", "path", "circle"].includes(tag) || Object.keys(style).some((name) => !(name in styleNames)))
      throw new Error(`Android can't draw ${element}`);
    if (!isEmpty) styles.push(style);
    const outline =
      tag === "circle" ? `M${cx} ${cy}m-${r} 0a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0` : d;
    const visible = Object.entries(style).filter(([, value]) => value !== "none");
    const look = visible.map(([name, value]) => `android:${styleNames[name]}="${value}"`).join(" ");
    if (outline) paths.push(`<path android:pathData="${outline}" ${look} />`);
  }
  return `<?xml version="1.0" encoding="utf-8"?>
<vector xmlns:android="http://schemas.android.com/apk/res/android"
    android:width="${size}dp" android:height="${size}dp" android:viewportWidth="${view}" android:viewportHeight="${view}">
    <group android:translateX="${margin}" android:translateY="${margin}">
        ${paths.join("\n        ")}
    </group>
</vector>
`;
}
