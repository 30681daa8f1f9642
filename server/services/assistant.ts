import { isPlainRecord, text } from "../../src/domain/base/schema";
import { answerFromCourse, courseSearchModel } from "../../src/domain/services/courseAnswer";
import {
  type ToolServiceCapabilities,
  type ToolServiceTask,
  validateToolServiceRequest,
} from "../../src/domain/services/toolService";
import { answerFor, ServiceRefusal } from "./answers";
import { dailyCounter } from "./dailyCounter";
import { parsedBody } from "./readBody";

const dailyRequests = 1000;
const largestBody = 7_100_000;

/**
 * Answers questions with what the page sends along of the course. An answer is ready at once, so nothing is stored, and any
 * number of instances may stand side by side. Requests come without a name; each instance counts them by network address.
 */
export function assistantService(): (request: Request) => Promise<Response> {
  const asked = dailyCounter(dailyRequests);

  async function runTask(request: Request): Promise<ToolServiceTask> {
    const body = await parsedBody(request, largestBody);
    const { id, input } = isPlainRecord(body) ? body : {};
    const task = validateToolServiceRequest(input);
    if (!task || text(1, 100)(id) === undefined) throw new ServiceRefusal(400, "INVALID_INPUT");
    if (task.kind === "vision") throw new ServiceRefusal(503, "NOT_CONFIGURED");
    if (!asked(request)) throw new ServiceRefusal(429, "LIMIT");
    const now = new Date().toISOString();
    const answer = answerFromCourse(task.question, task.sources);
    return {
      version: 1,
      id: id as string,
      kind: "coach",
      status: "succeeded",
      createdAt: now,
      updatedAt: now,
      result: { kind: "coach", ...answer, model: courseSearchModel, generatedAt: now },
    };
  }

  return (request) =>
    answerFor(request, async () => {
      const operation = `${request.method} ${new URL(request.url).pathname.replace(/^.*(?=\/(?:health|tasks)\b)/, "")}`;
      if (operation === "GET /health") return capabilities;
      if (operation === "POST /tasks") return runTask(request);
      // Whoever gives up on a task says so, though it has ended by then.
      if (operation.startsWith("DELETE /tasks/")) return {};
      throw new ServiceRefusal(404, "NOT_FOUND");
    });
}

const capabilities: ToolServiceCapabilities = {
  version: 1,
  capabilities: { market: "paused", coach: "available", vision: "not_configured" },
  storage: "ephemeral",
  requestLimit: dailyRequests,
};
