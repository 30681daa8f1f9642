import type { LessonPage } from "../../domain/course/catalogLesson";
import { Card } from "../../ui/primitives/Card";
import { useInterfaceText } from "../../ui/text/interfaceText";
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
            <li key={index}>{translate(line)}</li>
          ))}
        </List>
      );
    }
    case "callout":
      return (
        <Card tone="notice" role="note">
          <p>{translate(body)}</p>
        </Card>
      );
    default:
      return body
        .split(/\n\s*\n/)
        .filter((block) => block.trim() !== "")
        .map((block, index) => <p key={index}>{translate(block)}</p>);
  }
}

function filledLines(body: string): string[] {
  return body
    .split("\n")
    .map((line) => line.trim())
    .filter((line) => line !== "");
}
