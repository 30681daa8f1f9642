import type { Reporter, TestModule } from "vitest/node";

/** Prints one line for each comparison, wherever it ran. */
export default class ComparisonTable implements Reporter {
  onTestRunEnd(modules: readonly TestModule[]) {
    const comparisons = modules.flatMap((module) =>
      [...module.children.allTests()].flatMap((test) => test.meta().comparison ?? []),
    );
    console.table(
      comparisons.map(({ measured, yardstick, unit, figures, atMost }) => ({
        measured,
        median: `${format(figures[0])} ${unit}`,
        yardstick,
        "its median": `${format(figures[1])} ${unit}`,
        times: format(figures[0] / figures[1]),
        "at most": atMost === Number.MAX_VALUE ? "" : atMost,
      })),
    );
  }
}

function format(figure: number): string {
  return Number(figure.toPrecision(3)).toLocaleString("en-US", { maximumSignificantDigits: 3 });
}
