import { expect, test } from "vitest";
import { walletStreakSummary } from "./walletStreak";

const day = 86_400_000;
const wallet = {
  uses: [],
  realStudyDates: ["2027-01-04", "2027-01-05"],
  today: "2027-01-05",
  serverNow: "2027-01-05T04:00:00Z",
};

test.each([
  { name: "as the backend said it on the same day", days: 0, studyDates: ["2027-01-03"], streak: 2 },
  { name: "still alive the day after", days: 1, studyDates: [], streak: 2 },
  { name: "no longer for older days that only this device counts", days: 1, studyDates: ["2027-01-03"], streak: 2 },
  { name: "over once a day was missed without a network", days: 3, studyDates: [], streak: 0 },
  {
    name: "longer by what was studied without a network",
    days: 2,
    studyDates: ["2027-01-06", "2027-01-07"],
    streak: 4,
  },
])("the streak is $name", ({ days, studyDates, streak }) => {
  expect(walletStreakSummary(wallet, { passedMs: days * day, studyDates }).streakDays).toBe(streak);
});
