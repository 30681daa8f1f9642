import { expect, test } from "vitest";
import { publishedCourses } from "../../src/content/publishedCourses";
import { searchCourseText } from "../../src/domain/practice/courseSearch";
import {
  validateToolServiceCapabilities,
  validateToolServiceRequest,
  validateToolServiceResult,
  validateToolServiceTask,
} from "../../src/domain/services/toolService";
import { assistantService } from "./assistant";

const lessons = publishedCourses.flatMap((course) => course.lessons);

async function ask(service: ReturnType<typeof assistantService>, input: object, caller = "1") {
  const request = new Request("https://app.test/api/tools/tasks", {
    method: "POST",
    headers: { "x-forwarded-for": `made up, ${caller}` },
    body: JSON.stringify({ id: "task", input }),
  });
  const response = await service(request);
  return { status: response.status, body: await response.json() };
}

test.each([
  ["期权链上的报价怎么读", "买价"],
  ["隐含波动率上升对期权价格有什么影响？", "波动率"],
  ["什么是止损单", "止损单"],
  ["Delta 是什么", "Delta"],
  ["今天天气怎么样？", undefined],
  ["怎么做红烧肉", undefined],
  ["谁是美国总统？", undefined],
  ["周末想带孩子去北京玩，有没有便宜又安静的酒店可以推荐给我们一家人住两个晚上？", undefined],
  ["请帮我把这段英文翻译成中文，再写一封感谢老板的邮件", undefined],
  ["？？", undefined],
])("%s is answered from the lessons, or not at all", async (question, quoted) => {
  const sources = searchCourseText(question, lessons);
  const input = { kind: "coach", question, sources: sources.length > 0 ? sources : [{ ...lessonSource }] };
  const { body } = await ask(assistantService(), input);
  const result = validateToolServiceResult(validateToolServiceTask(body)?.result, validateToolServiceRequest(input));
  expect(result).toMatchObject({ evidence: quoted ? "supported" : "insufficient" });
  expect(result).toMatchObject({ answer: expect.stringContaining(quoted ?? "没有这个问题的答案") });
});

const lessonSource = { lessonId: "a", title: "A", heading: "A", excerpt: "What an option is worth when it ends." };

test("questions and lessons in English work alike", async () => {
  const coach = { kind: "coach", sources: [lessonSource] };
  const evidence = async (question: string) =>
    (await ask(assistantService(), { ...coach, question })).body.result.evidence;
  expect(await evidence("What is an option worth at the end?")).toBe("supported");
  expect(await evidence("What is the weather like today?")).toBe("insufficient");
});

test("says what it can do, and refuses what it can't", async () => {
  const service = assistantService();
  const health = await (await service(new Request("https://app.test/api/tools/health"))).json();
  expect(validateToolServiceCapabilities(health)?.capabilities.vision).toBe("not_configured");
  const vision = { kind: "vision", context: "", image: { mimeType: "image/png", base64: "AAAA" } };
  expect((await ask(service, vision)).status).toBe(503);
  expect((await ask(service, { kind: "coach", question: " ", sources: [] })).status).toBe(400);
  const question = { kind: "coach", question: "Option?", sources: [lessonSource] };
  for (let count = 0; count < health.requestLimit; count += 1) await ask(service, question);
  expect([(await ask(service, question)).status, (await ask(service, question, "2")).status]).toEqual([429, 200]);
});
