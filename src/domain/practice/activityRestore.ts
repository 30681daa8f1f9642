import type { LocalActivity } from "./localActivities";
import type { OptionsPracticeRecord } from "./optionsPracticeJournal";

/** The page of each tool that can show its saved results again. */
export const toolRestoreRoutes: Readonly<Record<LocalActivity["kind"], string>> = {
  scenario: "/tool/analyzer",
  patterns: "/tool/patterns",
  simulator: "/tool/simulator",
  mentor: "/tool/mentor",
  options: "/tool/options-sandbox",
  finance: "/calculators/compound",
};

/** Where a saved result opens with its input. Summaries without a run can't. */
export function activityRestoreHref({ id, kind, run }: LocalActivity): string | undefined {
  return run && `${restorePage(kind, run)}?record=${encodeURIComponent(id)}`;
}

/** Where an entry of the options journal opens with its position. */
export function journalRestoreHref({ id, run }: OptionsPracticeRecord): string | undefined {
  return run && `${toolRestoreRoutes.options}?record=${encodeURIComponent(id)}`;
}

/** Whether a result opens in the tool of this kind, which may lack what another page needs to show it. */
export function opensInTool(activity: LocalActivity, kind: LocalActivity["kind"]): boolean {
  return (
    activity.kind === kind && activity.run !== undefined && restorePage(kind, activity.run) === toolRestoreRoutes[kind]
  );
}

function restorePage(kind: LocalActivity["kind"], run: NonNullable<LocalActivity["run"]>): string {
  // Chart reports and option price labs are saved as scenarios, but the scenario tool can't show them.
  if (run.kind === "scenario" && (run.analysisInput || run.marketAnalysis)) return "/tools/analyze";
  if (run.kind === "finance") return `/calculators/${run.input.calculatorKind}`;
  return toolRestoreRoutes[kind];
}

/** Where the record index shows one record: `tool:` or `journal:` with its id, `teaching:` with case and version. */
export function practiceRecordHref(key: string): string {
  return `/records?record=${encodeURIComponent(key)}`;
}
