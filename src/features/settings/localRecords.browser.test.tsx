import { afterEach, expect, test, vi } from "vitest";
import { newUuid } from "../../domain/base/ids";
import type { SavedLessonPosition } from "../../domain/course/lessonAnswers";
import { listLessons } from "../../state/courses/courseLists";
import { writeSelectionCopy } from "../../state/selectionCopies/selectionCopies";
import { inspectReceiptBucket, writeArchiveInspectionFile } from "../../state/studyTime/archiveInspection";
import { archiveStudySessions } from "../../state/studyTime/archivedSessions";
import { writePendingStudyTime } from "../../state/studyTime/pendingStudyTime";
import { deleteArchiveKeys } from "../../state/studyTime/receiptArchive";
import { openPage } from "./openSettings.testing";
import { PendingStudyTime } from "./PendingStudyTime";
import { SelectionCopyLibrary } from "./SelectionCopyLibrary";
import { SelectionCopyRecoveryCard } from "./SelectionCopyRecoveryCard";
import { StudyReceiptInspector } from "./StudyReceiptInspector";

afterEach(() => localStorage.clear());

const [lesson, otherLesson] = listLessons();

test("waiting study time can be turned over, found and let go", async () => {
  const { screen, press, scope } = await openPage(<PendingStudyTime />);
  const sessions = Array.from({ length: 13 }, newUuid);
  for (const session of sessions) writePendingStudyTime(scope, session, lesson!.id, 1_234_567);
  await expect.element(screen.getByText("找到 13 条记录 · 第 1/2 页")).toBeVisible();
  await expect.element(screen.getByText("会话累计：1,234.567 秒 · 其中待合并：1,234.567 秒").first()).toBeVisible();
  await press("下一页时长");
  await expect.element(screen.getByText("找到 13 条记录 · 第 2/2 页")).toHaveFocus();

  await screen.getByRole("searchbox").fill(sessions[4]!.toUpperCase());
  await expect.element(screen.getByText("找到 1 条记录 · 第 1/1 页")).toBeVisible();
  await press("准备移除时长记录");
  await press("确认移除时长记录");
  await expect.element(screen.getByText("所选队列记录已移除，已累计时长保持不变。")).toBeVisible();
  await expect.element(screen.getByText("没有匹配的时长记录")).toBeVisible();
  await screen.getByRole("searchbox").fill("");
  await expect.element(screen.getByText("找到 12 条记录 · 第 1/1 页")).toBeVisible();
});

test("copies of lessons that are gone can still be managed", async () => {
  const { screen, press, scope } = await openPage(<SelectionCopyLibrary />);
  const payload = { pageIndex: 2, stepIdentity: "", answers: { a: ["Call"] }, matching: {} };
  writeSelectionCopy({ ...scope, lesson: "gone" }, "", "Gone", payload);
  writeSelectionCopy({ ...scope, lesson: lesson!.id }, "", "Here", payload);
  await expect.element(screen.getByRole("link", { name: "前往课节比较恢复" })).toBeVisible();
  await screen.getByRole("combobox").selectOptions("课节暂不可进入");
  await expect.element(screen.getByText("第 3 步 · 已选：Call")).toBeVisible();
  expect(
    screen
      .getByRole("heading", { level: 2 })
      .elements()
      .map(({ textContent }) => textContent),
  ).toEqual(["Gone"]);
  await press("准备清理此副本");
  await press("确认清理此副本");
  await expect.element(screen.getByText("所选副本已删除。")).toBeVisible();
});

test("a lesson takes back a copy that was compared with the saved place, and no other", async () => {
  const payload = { pageIndex: 2, stepIdentity: "", answers: { a: ["Call"] }, matching: {} };
  const restore = vi.fn<(copy: unknown, recordVersion: string) => Promise<boolean>>().mockResolvedValue(false);
  const saved: SavedLessonPosition = { pageIndex: 0, matching: {} };
  const card = (scope: Parameters<typeof writeSelectionCopy>[0], identity: string) => (
    <SelectionCopyRecoveryCard
      scope={scope}
      identity={identity}
      current={saved}
      restore={restore}
      activePayload={payload}
      saving={false}
    />
  );
  const scope = { project: "", account: "a", epoch: "b", source: "c", lesson: otherLesson!.id };
  writeSelectionCopy(scope, "now", "Lesson", payload);
  const { screen, press } = await openPage(card(scope, "now"));
  await screen.getByText("Lesson · 本机副本").click();
  await press("比较并恢复选择");
  await expect.element(screen.getByText("当前：第 1 步 · 已选：尚未选择")).toBeVisible();
  await press("确认恢复选择");
  await expect.element(screen.getByText("恢复未完成。")).toBeVisible();
  restore.mockResolvedValue(true);
  await press("确认恢复选择");
  await expect.element(screen.getByText("选择已恢复并保存在本机。")).toBeVisible();
  expect(screen.getByText("Lesson · 本机副本").elements()).toEqual([]);

  writeSelectionCopy(scope, "before", "Older", payload);
  await screen.getByText("Older · 本机副本").click();
  await expect.element(screen.getByRole("button", { name: "比较并恢复选择" })).toHaveAttribute("aria-disabled", "true");
});

test("a missing part of the archive comes back from a file that was kept", async () => {
  const { screen, press, scope, store } = await openPage(<StudyReceiptInspector />);
  const signal = new AbortController().signal;
  const receipt = { lesson: "a", source: scope.source, milliseconds: 4000 };
  const roots = await archiveStudySessions(scope, { [`0a${newUuid().slice(2)}`]: receipt }, {});
  const file = writeArchiveInspectionFile(scope, await inspectReceiptBucket(scope, "0a", roots["0a"]!, signal, true));
  await deleteArchiveKeys(scope, () => true);
  await expect.element(screen.getByText("当前没有引用历史归档")).toBeVisible();
  await store.write((document) => ({ ...document, studyTimeArchiveRoots: roots }));

  await press("检查全部归档");
  await expect.element(screen.getByText("已检查 1/1 份 · 发现 1 份异常或无法核对的记录")).toBeVisible();
  const choose = (text: string) =>
    screen.getByLabelText("选择归档 0a 的恢复文件").upload(new File([text], "kept.json"));
  await choose(file.replace(scope.epoch, "other"));
  await expect.element(screen.getByText("文件的账号、周期、归档编号或原文不匹配。")).toBeVisible();
  await choose(file);
  await press("确认修复此归档");
  await expect.element(screen.getByText("归档分片已修复，修复前记录已保留。")).toBeVisible();
  await expect.element(screen.getByText("1 份回执 · 1 个学习来源")).toBeVisible();
  await press("查看修复前记录");
  await expect.element(screen.getByText("原分片缺失")).toBeVisible();
});
