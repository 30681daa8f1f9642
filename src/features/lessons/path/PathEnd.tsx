import { Button } from "../../../ui/primitives/Button";
import { Icon } from "../../../ui/icons/Icon";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import "./PathEnd.css";

/** Takes the place of the way on where there is none: all of the course is done. */
export function PathEnd({ courseId }: { courseId: string }) {
  const translate = useInterfaceText();
  return (
    <div className="path-end">
      <p>{translate("这门课程已全部学完。")}</p>
      <Button to={`/learning?course=${encodeURIComponent(courseId)}`}>
        {translate("挑选下一门课程")} <Icon name="arrow" />
      </Button>
    </div>
  );
}
