import { serviceBase } from "../../domain/base/addresses";
import {
  type ToolServiceCapabilities,
  type ToolServiceRequest,
  type ToolServiceTask,
  validateToolServiceCapabilities,
  validateToolServiceResult,
  validateToolServiceTask,
} from "../../domain/services/toolService";
import { anyOfSignals } from "../../platform/anyOfSignals";
import { besidePage } from "../../platform/besidePage";
import { settings } from "../../platform/settings/builtSettings";
import { unlessAborted } from "../../platform/waiting";
import { askService, jsonIfAny, ServiceError, type ServiceRequest } from "../askService";
import { withRequestDiagnostics } from "../requestDiagnostics";

/** Why the tool service has no answer, in the learner's words. */
export class ToolServiceError extends Error {
  constructor(
    message: string,
    readonly code: string,
  ) {
    super(message);
  }
}

type Reason = readonly [text: string, code: string];

const statuses: Readonly<Record<number, Reason>> = {
  401: ["服务需要有效身份，请联系维护者。", "AUTH_REQUIRED"],
  403: ["当前身份无法使用此服务。", "FORBIDDEN"],
  404: ["任务不存在、已过期或服务地址未启用。", "NOT_FOUND"],
  409: ["请求已取消或编号冲突，请重新提交。", "CONFLICT"],
  413: ["输入超过大小限制。", "TOO_LARGE"],
  429: ["服务繁忙或请求额度已用完，请稍后再试。", "LIMIT"],
  503: ["服务尚未配置，本机工具仍可使用。", "NOT_CONFIGURED"],
};
const tooLong: Reason = ["服务结果超出允许范围。", "INVALID_RESULT"];
const faults: Readonly<Partial<Record<ServiceError["fault"], Reason>>> = {
  network: ["无法连接服务，请检查网络后重试。", "NETWORK"],
  timeout: ["服务响应超时，请稍后重试。", "TIMEOUT"],
  tooLarge: tooLong,
};

export const hasToolService = settings.toolServiceAddress !== "";

const send = withRequestDiagnostics((...request) => fetch(...request), "tools");
const longestAnswer = 300_000;
const taskTime = 40_000;
const pollPause = 700;

/** What the service can do now. Nothing in builds without one. */
export async function checkToolServiceHealth(signal: AbortSignal): Promise<ToolServiceCapabilities | undefined> {
  const base = resolveToolServiceBase();
  if (!base) return undefined;
  const capabilities = validateToolServiceCapabilities(await ask(`${base}/health`, { signal, deadline: 8_000 }));
  if (!capabilities) throw new ToolServiceError("服务能力信息不符合当前版本。", "INVALID_RESULT");
  return capabilities;
}

/** Waits for the answer, and tells of every state on the way there. Whoever stops it, or time itself, cancels the task. */
export async function runToolServiceTask(
  input: ToolServiceRequest,
  tell: (task: ToolServiceTask) => void,
  wish: AbortSignal,
): Promise<ToolServiceTask> {
  const base = resolveToolServiceBase();
  if (!base) throw new ToolServiceError("尚未配置在线服务，本机工具仍可使用。", "NOT_CONFIGURED");
  const id = crypto.randomUUID();
  const address = `${base}/tasks/${id}`;
  const signal = anyOfSignals(wish, AbortSignal.timeout(taskTime));
  try {
    let answer = await ask(`${base}/tasks`, { method: "POST", body: { id, input }, signal });
    for (;;) {
      const task = checkedTask(answer, id, input);
      tell(task);
      if (task.status === "succeeded") return task;
      if (task.error) throw new ToolServiceError(task.error.message, task.error.code);
      if (task.status === "cancelled") throw new ToolServiceError("任务已取消。", "CANCELLED");
      await unlessAborted(new Promise((resolve) => setTimeout(resolve, pollPause)), signal);
      answer = await ask(address, { signal });
    }
  } catch (error) {
    if (!signal.aborted) throw error;
    ask(address, { method: "DELETE", deadline: 5_000 }).catch(() => undefined);
    wish.throwIfAborted();
    throw new ToolServiceError("任务等待超时，已请求取消，可稍后重试。", "TIMEOUT");
  }
}

function resolveToolServiceBase(): string | undefined {
  if (!hasToolService) return undefined;
  const base = serviceBase(besidePage(settings.toolServiceAddress), location.origin);
  if (!base) throw new ToolServiceError("服务地址无效，请联系维护者。", "INVALID_CONFIG");
  return base;
}

function checkedTask(answer: unknown, id: string, input: ToolServiceRequest): ToolServiceTask {
  const task = validateToolServiceTask(answer);
  if (!task) throw new ToolServiceError("服务返回的结果格式不符合要求。", "INVALID_RESULT");
  if (task.id !== id || task.kind !== input.kind)
    throw new ToolServiceError("服务任务与当前输入不匹配。", "INVALID_RESULT");
  if (task.status === "succeeded" && !validateToolServiceResult(task.result, input))
    throw new ToolServiceError("服务结果缺少当前课程来源或有效结构。", "INVALID_RESULT");
  return task;
}

async function ask(address: string, request: ServiceRequest): Promise<unknown> {
  const answer = await askService(address, {
    ...request,
    headers: { "Content-Type": "application/json" },
    // Others than the own host get none.
    credentials: "same-origin",
    // A character takes three bytes at most.
    largestAnswer: 3 * longestAnswer,
    send,
  }).catch((error: unknown) => {
    const reason = error instanceof ServiceError && faults[error.fault];
    throw reason ? new ToolServiceError(...reason) : error;
  });
  if (!answer.ok) throw new ToolServiceError(...(statuses[answer.status] ?? ["服务暂不可用，请稍后重试。", "SERVER"]));
  if (answer.bytes.length > longestAnswer && new TextDecoder().decode(answer.bytes).length > longestAnswer)
    throw new ToolServiceError(...tooLong);
  const content = jsonIfAny(answer);
  if (content === undefined) throw new ToolServiceError("服务返回的内容无法读取。", "INVALID_RESULT");
  return content;
}
