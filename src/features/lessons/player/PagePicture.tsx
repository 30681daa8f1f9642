import type { CompleteLesson } from "../../../domain/course/lesson";
import { LazyPageBoundary } from "../../../ui/primitives/LazyPageBoundary";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { LessonVisualization } from "../demonstrations/LessonVisualization";

type PagePictureProps = {
  page: CompleteLesson["pages"][number];
  /** Whether Lumo keeps a page company that has no picture of its own. */
  hasCompanion?: boolean;
};

/** What stands beside the words of a page. */
export function PagePicture({
  page: { imageDataUrl, imageAlt, visualization },
  hasCompanion = true,
}: PagePictureProps) {
  const translate = useInterfaceText();
  return (
    <>
      {imageDataUrl && <img className="lesson-picture" src={imageDataUrl} alt={translate(imageAlt ?? "")} />}
      {!imageDataUrl && !visualization && hasCompanion && (
        <img className="lesson-companion" src="/strivane/characters/lumo-focus.svg" alt="" />
      )}
      {/* A figure that doesn't load leaves the rest of the lesson open. */}
      <LazyPageBoundary resetKey={visualization}>
        <LessonVisualization visualization={visualization} />
      </LazyPageBoundary>
    </>
  );
}
