import { useInterfaceText } from "../../../ui/text/interfaceText";
import "./SituationSketch.css";

type SituationSketchProps = {
  /** From 0. */
  step: number;
  missing: readonly string[];
};

/** What a situation tells is drawn solid; what it keeps back is a bundle of loose threads. The text beside it says the same. */
export function SituationSketch({ step, missing }: SituationSketchProps) {
  const translate = useInterfaceText();
  const Known = [Chart, Headline, Hypothesis][step]!;
  return (
    <figure className="situation" aria-hidden="true">
      <svg viewBox="0 0 320 132">
        <Known />
      </svg>
      <ul>
        {missing.map((word) => (
          <li key={word}>{translate(word)}</li>
        ))}
      </ul>
    </figure>
  );
}

function Chart() {
  return (
    <>
      <path d="M16 96H74L96 74H138L166 46H190L206 30" />
      <text x={16} y={122}>
        100
      </text>
      <text x={194} y={16}>
        104
      </text>
    </>
  );
}

function Headline() {
  const translate = useInterfaceText();
  return (
    <>
      <text x={12} y={38} className="situation-headline">
        {translate("“XYZ 业务强劲”")}
      </text>
      <path d="M16 66H206M16 90H150M16 114H122" />
    </>
  );
}

/** The way up is written down, the way down isn't. */
function Hypothesis() {
  return (
    <>
      <path d="M16 76H92L146 22M120 20H148V48" />
      <path className="situation-loose" d="M98 84L134 120M92 90L122 120M104 78L146 120" />
    </>
  );
}
