import { isCancelled } from "../../platform/files";
import { phone } from "../../platform/phone";

type ShareResult = "opened" | "cancelled" | "copied" | "manual";

interface SharedAchievement {
  readonly title: string;
  readonly text: string;
  /** Stands over a phone's choice of applications. */
  readonly dialogTitle: string;
}

/** Offers the text to other applications, or else to the clipboard. `manual`: the learner has to copy it by hand. */
export async function shareAchievement(achievement: SharedAchievement): Promise<ShareResult> {
  try {
    // Browsers share only while they handle the learner's press: nothing may be awaited before.
    if (await opensShareSheet(achievement)) return "opened";
  } catch (error) {
    if (isCancelled(error)) return "cancelled";
  }
  try {
    await navigator.clipboard.writeText(achievement.text);
    return "copied";
  } catch {
    return "manual";
  }
}

async function opensShareSheet({ title, text, dialogTitle }: SharedAchievement): Promise<boolean> {
  const sheet = phone()?.shareSheet;
  if (sheet) {
    if (!(await sheet.available())) return false;
    await sheet.open({ title, text, dialogTitle });
    return true;
  }
  // Not every browser has it, whatever its type says.
  const share = (navigator as Partial<Navigator>).share?.({ title, text });
  await share;
  return share !== undefined;
}
