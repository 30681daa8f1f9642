import type { ProfilePortrait } from "../../domain/account/portrait";

/** Decoration: the name stands beside it. */
export function PortraitImage({ portrait }: { portrait: ProfilePortrait }) {
  const isPhoto = portrait.kind === "photo";
  return (
    <img
      src={isPhoto ? portrait.dataUrl : `/strivane/characters/lumo-${portrait.pose}.svg`}
      alt=""
      data-portrait={portrait.kind}
      data-pose={isPhoto ? undefined : portrait.pose}
    />
  );
}
