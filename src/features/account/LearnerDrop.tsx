import type { ProfilePortrait } from "../../domain/account/portrait";
import { Drop } from "../../ui/primitives/Drop";
import { PortraitImage } from "../../ui/primitives/PortraitImage";

type LearnerDropProps = {
  portrait: ProfilePortrait | undefined;
  /** What stands there without a portrait. */
  sign: string;
  size?: number;
};

/** A learner, as `useShownLearner` gives them. */
export function LearnerDrop({ portrait, sign, size }: LearnerDropProps) {
  return <Drop size={size}>{portrait ? <PortraitImage portrait={portrait} /> : sign}</Drop>;
}
