import { Card } from "../../ui/primitives/Card";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** What the learner should know about a step. */
export function EntryNote({ noteTitle, noteBody }: { noteTitle: string; noteBody: string }) {
  const translate = useInterfaceText();
  return (
    <Card tone="quiet">
      <h2>{translate(noteTitle)}</h2>
      <p>{translate(noteBody)}</p>
    </Card>
  );
}
