import { addDays, dayNumber, shanghaiDayStart } from "../base/instants";
import { createGrowthLedger } from "./growthLedger";
import type { GrowthEvent, GrowthLedger } from "./growthLedgerFormat";

/** The ledger of a learner who does everything there is to do, eleven events a day, for as many days as it takes. */
export function heavyGrowthLedger(eventCount: number): GrowthLedger {
  const events: GrowthEvent[] = [];
  for (let day = "2027-01-04"; events.length < eventCount; day = addDays(day, 1)) {
    const isMonday = dayNumber(day) % 7 === 4;
    const lessons = Array.from({ length: 7 }, (_, place) => lessonEvent(day, place));
    if (isMonday)
      lessons.splice(3, 0, { ...lessons[2]!, source: "weekly", sourceId: day, amountXp: 30, learning: false });
    events.push(
      ...[
        { source: "checkin", sourceId: day, amountXp: 5, learning: false } as const,
        ...lessons,
        { source: "review", sourceId: `review-${day}`, amountXp: 10, learning: true } as const,
        { source: "scenario", sourceId: `scenario-${day}`, amountXp: isMonday ? 5 : 10, learning: true } as const,
      ].map((event, place) => ({
        id: crypto.randomUUID(),
        key: `${event.source}:${event.sourceId}`,
        ...event,
        at: new Date(shanghaiDayStart(day) + place * 600_000).toISOString(),
        dateKey: day,
      })),
    );
  }
  return asRead({ ...createGrowthLedger(), events: events.slice(0, eventCount) });
}

/** As on a device, which reads it from a text. Strings that were put together lie scattered, which slows large records down. */
export function asRead<Made>(made: Made): Made {
  return structuredClone(made);
}

function lessonEvent(
  day: string,
  place: number,
): Pick<GrowthEvent, "source" | "sourceId" | "amountXp" | "learning" | "lessonId"> {
  const lessonId = `options-education-28-options-education-${day}-lesson-${place + 1}`;
  return { source: "lesson", sourceId: lessonId, amountXp: place < 5 ? 20 : 0, learning: true, lessonId };
}
