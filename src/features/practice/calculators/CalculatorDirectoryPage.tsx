import { Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { SettingsRow } from "../../../ui/primitives/SettingsRow";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { calculators, calculatorKinds } from "./calculatorTexts";

export function CalculatorDirectoryPage() {
  const translate = useInterfaceText();
  return (
    <Page width="setting">
      <PageHeading
        eyebrow="FINANCIAL CALCULATORS"
        title="金融计算工具"
        subtitle="输入你的教学假设，查看公式、边界和完整结果。不是收益承诺或个性化建议。"
        back={<PageBackLink to="/tools" />}
      />
      <ul>
        {calculatorKinds.map((kind) => (
          <SettingsRow key={kind} to={`/calculators/${kind}`} icon="calculator" use={translate(calculators[kind].use)}>
            {translate(calculators[kind].title)}
          </SettingsRow>
        ))}
      </ul>
    </Page>
  );
}
