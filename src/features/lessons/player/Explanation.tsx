import { useInterfaceText } from "../../../ui/text/interfaceText";
import { WholeAmounts } from "../../../ui/text/WholeAmounts";

/** What the question was about, for whoever has tried it. */
export function Explanation({ children }: { children: string }) {
  const translate = useInterfaceText();
  return (
    <section className="lesson-explanation">
      <h2>{translate("课程知识点")}</h2>
      <p className="secondary">
        <WholeAmounts>{translate(children)}</WholeAmounts>
      </p>
    </section>
  );
}
