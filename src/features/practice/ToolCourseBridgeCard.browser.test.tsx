import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { listLessons } from "../../state/courses/courseLists";
import { openTool } from "./openTool.testing";
import { ToolCourseBridgeCard } from "./ToolCourseBridgeCard";

const lesson = listLessons().find(({ requiresCompletedLessonIds = [] }) => requiresCompletedLessonIds.length === 0)!;

const openCard = (lessonId: string) =>
  openTool(<ToolCourseBridgeCard toolId="scenario" />, `/tool/analyzer?lesson=${lessonId}`);

test("a goal being typed outlives what another tab saves, and the rest follows the record", async () => {
  const { screen, saved, other } = await openCard(lesson.id);
  const [goal, review] = [screen.getByLabelText("本次教学目标"), screen.getByLabelText("解释、边界与复盘")];
  const save = screen.getByRole("button", { name: "保存课程关联与复盘" });
  await expect.element(goal).toHaveValue("改变一个情景幅度，解释上下界并说明它不是预测。");
  await save.click();
  await expect.poll(() => saved().courseToolContext).toMatchObject({ reflection: "" });
  await expect.element(save).toBeDisabled();

  await userEvent.fill(goal, "比较 5% 和 10%");
  const { courseToolContext } = saved();
  await other.setToolWorkspace({ courseToolContext: { ...courseToolContext!, reflection: "下限更近" } });
  await expect.element(review).toHaveValue("下限更近");
  await expect.element(goal).toHaveValue("比较 5% 和 10%");
  await save.click();
  await expect
    .poll(() => saved().courseToolContext)
    .toMatchObject({
      toolId: "scenario",
      course: { lessonId: lesson.id },
      goal: "比较 5% 和 10%",
      reflection: "下限更近",
    });
});

test("a lesson that isn't open to the learner lends no goal, and another one can be chosen in its place", async () => {
  const { screen } = await openCard("later");
  await expect.element(screen.getByText("此课节当前不可访问")).toBeVisible();
  await expect.element(screen.getByRole("button")).not.toBeInTheDocument();
  await userEvent.selectOptions(screen.getByRole("combobox"), lesson.id);
  await expect
    .element(screen.getByRole("link", { name: "返回原课节" }))
    .toHaveAttribute("href", `/lesson/${lesson.id}`);
});
