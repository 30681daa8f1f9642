/*
 * Draws the picture of an achievement, taken from a file whose name ends in `-locked` until it is
 * earned.
 */
import { type Achievement, isAchievementEarned } from "../../domain/growth/achievements";

/** Decoration: title and progress stand beside it. */
export function AchievementBadge({ achievement }: { achievement: Achievement }) {
  const picture = isAchievementEarned(achievement) ? achievement.id : `${achievement.id}-locked`;
  return <img src={`/strivane/achievements/${picture}.svg`} alt="" aria-hidden="true" width={240} height={280} />;
}
