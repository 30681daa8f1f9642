import { useEffect, useState } from "react";
import { loadAnalysisCopy } from "../../cloud/options/loadAnalysisCopy";
import { defaultAnalysisCopy } from "../../domain/options/analysisCopy";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Button } from "../../ui/primitives/Button";
import { HeroPanel } from "../../ui/primitives/Panel";
import { WholeWords } from "../../ui/text/WholeWords";

/** Heads the tools and leads to the analysis. Its words may be newer than this build. */
export function OptionsAnalysisHero() {
  const choose = useTextChoice();
  const [{ title, subtitle }, setCopy] = useState(defaultAnalysisCopy);
  useEffect(() => {
    let isShown = true;
    void loadAnalysisCopy().then((copy) => isShown && setCopy(copy));
    return () => {
      isShown = false;
    };
  }, []);
  return (
    <HeroPanel
      picture="panel-analysis"
      action={
        <Button to="/tools/analyze" data-magnetic="true">
          {choose("立即分析", "Analyze now")}
        </Button>
      }
    >
      <h1>
        <WholeWords>{choose(title, "Chart and options analysis")}</WholeWords>
      </h1>
      <p className="secondary">
        {choose(subtitle, "Use charts and market data to explore trends, volatility, and options strategies.")}
      </p>
    </HeroPanel>
  );
}
