import type { Lesson } from "../../../domain/course/lesson";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { Card } from "../../../ui/primitives/Card";
import { Details } from "../../../ui/primitives/Details";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { cloudLessonRoute } from "./cloudLesson";
import "./CloudLessonCard.css";

type CloudLessonCardProps = {
  lesson: Lesson;
  /** In lists it is a line that unfolds, open for the lesson that is under way. */
  line?: "open" | "closed";
};

/** The way to the progress that the account keeps, for a lesson that `isCloudLessonEligible`. */
export function CloudLessonCard({ lesson, line }: CloudLessonCardProps) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const title = translate("云端续学");
  const offer = (
    <>
      <p className="note">{translate("单独保存此发布版本的新学习进度；不迁移本机完成记录、XP 或模拟资金。")}</p>
      <Button variant="secondary" to={cloudLessonRoute(lesson)}>
        {translate("查看云端进度")}
      </Button>
    </>
  );
  if (line)
    return (
      <Details
        open={line === "open"}
        summary={
          <span>
            {title}
            <span className="visually-hidden">{choose("：", ": ") + translate(lesson.title)}</span>
          </span>
        }
      >
        {offer}
      </Details>
    );
  return (
    <Card tone="quiet" className="cloud-card">
      <strong>{title}</strong>
      {offer}
    </Card>
  );
}
