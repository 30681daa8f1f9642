import { modelDollars } from "../../../domain/options/dollarTexts";
import { type ClaimEstimate, formatAgeMonths } from "../../../domain/practice/socialSecurity";
import { DataTable } from "../../../ui/primitives/DataTable";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/** The first month, full retirement age, 70, the best month and the chosen one side by side. */
export function ClaimTable({ estimate, chosen }: { estimate: ClaimEstimate; chosen: number }) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { results, first, fra, best } = estimate;
  const compared = new Set([first, fra, results.at(-1)!.month, best.month, chosen]);
  return (
    <DataTable label={translate("领取方案比较")} columns={["领取年龄", "月福利", "估算现值"]}>
      {results
        .filter(({ month }) => compared.has(month))
        .map(({ month, monthly, pv }) => (
          <tr key={month} data-chosen={month === chosen || undefined}>
            <th scope="row">{compose(formatAgeMonths(month))}</th>
            <td>{modelDollars(monthly)}</td>
            <td>{modelDollars(pv)}</td>
          </tr>
        ))}
    </DataTable>
  );
}
