import type { CompleteLesson } from "../../../domain/course/lesson";
import { LazyPageBoundary } from "../../../ui/primitives/LazyPageBoundary";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { LessonVisualization } from "../demonstrations/LessonVisualization";

/** What stands beside the words of a page. */
export function PagePicture({
  page: { imageDataUrl, imageAlt, visualization },
}: {
  page: CompleteLesson["pages"][number];
}) {
  const translate = useInterfaceText();
  return (
    <>
      {imageDataUrl && <img className="lesson-picture" src={imageDataUrl} alt={translate(imageAlt ?? "")} />}
      {/* A figure that doesn't load leaves the rest of the lesson open. */}
      <LazyPageBoundary resetKey={visualization}>
        <LessonVisualization visualization={visualization} />
      </LazyPageBoundary>
    </>
  );
}
