/*
 * Renders the body of one lesson page: a picture if there is one, then the text as a list, a
 * notice card or paragraphs, depending on the format. Each piece of text is translated first and
 * then goes through WithLabs, which turns quoted lab names into links and hands the rest to
 * WholeAmounts.
 */
import type { LessonPage } from "../../domain/course/catalogLesson";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Card } from "../../ui/primitives/Card";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { WholeAmounts } from "../../ui/text/WholeAmounts";
import { labs } from "../tools/toolList";
import "./LessonPageBody.css";

type LessonPageBodyProps = {
  body: string;
  format?: LessonPage["bodyFormat"];
  imageDataUrl?: string | undefined;
  imageAlt?: string | undefined;
};

/** What a lesson page says, with its picture above. */
export function LessonPageBody({ body, format, imageDataUrl, imageAlt = "" }: LessonPageBodyProps) {
  const translate = useInterfaceText();
  return (
    <div className="lesson-body lesson-copy">
      {imageDataUrl && (
        <figure>
          <img src={imageDataUrl} alt={translate(imageAlt)} loading="lazy" decoding="async" />
        </figure>
      )}
      <BodyText body={body} format={format} />
    </div>
  );
}

function BodyText({ body, format }: Pick<LessonPageBodyProps, "body" | "format">) {
  const translate = useInterfaceText();
  switch (format) {
    case "bullet-list":
    case "ordered-list": {
      const List = format === "bullet-list" ? "ul" : "ol";
      return (
        <List>
          {filledLines(body).map((line, index) => (
            <li key={index}>
              <WithLabs text={translate(line)} />
            </li>
          ))}
        </List>
      );
    }
    case "callout":
      return (
        <Card tone="notice" role="note">
          <p>
            <WithLabs text={translate(body)} />
          </p>
        </Card>
      );
    default:
      // A missing format lands here too. Blank lines part the paragraphs, while a single line
      // break stays inside its paragraph: "a\nb\n\nc" gives two.
      return body
        .split(/\n\s*\n/)
        .filter((block) => block.trim() !== "")
        .map((block, index) => (
          <p key={index}>
            <WithLabs text={translate(block)} />
          </p>
        ));
  }
}

/** A lesson that sends learners to a lab leads there: while it is open, no tools are in sight. */
function WithLabs({ text }: { text: string }) {
  // The names are made with the learner's text choice, since they must equal the words in the
  // translated text exactly to be found.
  const known = new Map(labs(useTextChoice()).map(({ name, to }) => [name, to]));
  // The names are in quotes, in English with the comma or the full stop.
  return text.split(/(?<=“)([^“”]+?)(?=[,.]?”)/).map((part, index) => {
    // split keeps what the group captured, so quoted names stand at odd indexes and the text
    // around them at even ones. 'Open “Payoff,” now' becomes 'Open “', 'Payoff' and ',” now'. A
    // quoted part that is no lab name stays plain text.
    const lab = index % 2 === 1 && known.get(part);
    return lab ? (
      <OriginLink key={index} to={lab}>
        {part}
      </OriginLink>
    ) : (
      <WholeAmounts key={index}>{part}</WholeAmounts>
    );
  });
}

/**
 * Trimming comes before the filter, so a line of spaces drops out as well and leaves no empty list
 * item: "a\n \n b" gives "a" and "b".
 */
function filledLines(body: string): string[] {
  return body
    .split("\n")
    .map((line) => line.trim())
    .filter((line) => line !== "");
}
