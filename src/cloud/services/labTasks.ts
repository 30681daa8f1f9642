/*
 * Builds a client for one learning space that lists, starts, cancels and retries tasks and handles
 * pictures. Requests go through `ask`, which adds the scope's headers, requires the session of the
 * scope's learner, and turns faults and refusals into errors with a text for the learner. `askFor`
 * adds the reading of JSON and a schema. The schemas for tasks and pictures are built from the
 * scope, which is how foreign records are kept out. `imageBlob` calls `ask` directly, because it
 * needs bytes.
 */
import {
  labAsset,
  labAssetList,
  type LabAsset,
  type LabTask,
  labTask,
  type LabTaskErrorCode,
  type LabTaskInput,
  labTaskList,
  type LabTaskScope,
  maxLabPictureBytes,
} from "../../domain/services/labTask";
import { isPlainRecord, list, type Schema } from "../../domain/base/schema";
import { besidePage } from "../../platform/besidePage";
import { jsonIfAny, refusalCode, type ServiceAnswer, ServiceError, type ServiceRequest } from "../askService";
import { askWithToken } from "./askWithToken";

export interface LabTaskList {
  readonly tasks: readonly LabTask[];
  /** How many tasks the space has begun today, and how many it may. */
  readonly usage: { readonly accepted: number; readonly limit: number };
}

const address = "/api/lab-tasks";
/**
 * In milliseconds. It's the deadline of requests that don't set their own.
 */
const patience = 12_000;
/** Lists, pictures and exports can be large, and take their time on a slow line. */
const fileDeadline = 120_000;
/**
 * The deadline bounds the whole request, including the wait for a token and one renewal. The
 * patience is passed on with the request.
 */
const large = { deadline: fileDeadline, patience };
/**
 * 20 × 1024 × 1024 bytes.
 */
const largestAnswer = 20_971_520;

const otherwise = "任务操作未完成，原记录保持。";
const notEnabled = "任务接口未启用或返回格式无效；原记录保持。";
/**
 * The type demands a text for each code, so a code added to the union doesn't compile until it has
 * one here.
 */
const refusals: Readonly<Record<LabTaskErrorCode, string>> = {
  STORE_CAPACITY: "任务记录已达存储容量，请导出后清理本机任务空间。",
  AUTH_CHANGED: "学习者身份已改变，旧请求未提交。",
  AUTH_REQUIRED: "请先登录学习者账号，再使用实验任务。",
  INVALID_IMAGE: "图片必须是有效的规范 PNG，尺寸不超过2048像素，文件不超过5MB。",
  ASSET_EXPIRED: "图片草稿已过24小时，请重新上传。",
  ASSET_MISSING: "图片已删除或不可用，请重新选择。",
  FORBIDDEN: "当前身份没有运行实验任务的权限。",
  STALE_GENERATION: "学习空间已变化，旧任务请求停止。请刷新当前账号空间。",
  INVALID_INPUT: "请核对问题、价格序列和规则参数。",
  NOT_FOUND: "当前空间没有此任务。",
  CONFLICT: "请求编号已有不同内容，请重新提交。",
  QUOTA_EXCEEDED: "当前空间今日任务额度已用完。",
  BUSY: "图片或任务记录达到容量上限，请先等待或导出清理。",
  RETRY_LIMIT: "同一重试链最多运行三次，请核对输入后新建任务。",
  STORAGE_UNAVAILABLE: "本机任务记录暂不可写，已有记录保持，请重试。",
};
/**
 * Complete, unlike a partial table, so the lookup in `ask` needs no fallback.
 */
const faults: Readonly<Record<ServiceError["fault"], string>> = {
  network: "无法连接任务服务，请检查网络后重试。",
  timeout: "任务服务响应超时，请重试；重复提交不会产生第二个任务。",
  // Without a session nothing is sent.
  refused: refusals.AUTH_REQUIRED,
  tooLarge: "任务记录超过读取限制，请联系维护者导出。",
  unreadable: notEnabled,
};

/**
 * The tasks and pictures that the service keeps for one learning space. Records of any other are refused, whatever the service
 * says. Requests carry their own ids, so that a repeated one does nothing twice.
 */
export function createLabTaskClient(scope: LabTaskScope) {
  // Fixed when the client is created. After a change of learner or generation, a new client is
  // needed.
  const headers = {
    "Content-Type": "application/json",
    "x-tarnel-lab-generation": String(scope.generation),
    "x-tarnel-lab-owner": scope.userId,
  };

  async function ask(path: string, request: ServiceRequest = {}): Promise<ServiceAnswer> {
    // The order of the properties matters. A request may replace the size limit and the
    // credentials, but headers and learner come after it and can't be overridden. The deadline
    // also follows, so one that is present but undefined still gets the default.
    const answer = await askWithToken(besidePage(address + path), {
      largestAnswer,
      credentials: "same-origin",
      ...request,
      deadline: request.deadline ?? patience,
      headers,
      userId: scope.userId,
    }).catch((error: unknown) => {
      // Other errors, such as an abort by the caller, keep their identity.
      throw error instanceof ServiceError ? new Error(faults[error.fault]) : error;
    });
    if (answer.ok) return answer;
    const code = refusalCode(answer) ?? "";
    if (Object.hasOwn(refusals, code)) throw new Error(refusals[code as LabTaskErrorCode]);
    // An unknown code in a JSON answer gets the general text. A refusal that isn't JSON, such as
    // an HTML page, is taken as a sign that the interface isn't enabled.
    throw new Error(jsonIfAny(answer) === undefined ? notEnabled : otherwise);
  }

  // Keeps two failures apart: content that isn't JSON, and content that the schema refuses by
  // returning undefined. Only the second gets the caller's `problem`.
  async function askFor<Answer>(
    schema: Schema<Answer>,
    problem: string,
    path: string,
    request?: ServiceRequest,
  ): Promise<Answer> {
    const content = jsonIfAny(await ask(path, request));
    if (content === undefined) throw new Error(notEnabled);
    const answer = schema(content);
    if (answer === undefined) throw new Error(problem);
    return answer;
  }

  const wrongTask = "任务结果的身份、代次或版本不匹配，暂不显示。";
  const askForTask = (path: string, request: ServiceRequest) => askFor(labTask(scope), wrongTask, path, request);

  return {
    async list(signal?: AbortSignal): Promise<LabTaskList> {
      // The envelope is checked first and the tasks after it, so a list of another space and a
      // single foreign task get different messages.
      const found = await askFor(labTaskList(scope), "任务列表的空间或版本不匹配。", "/tasks", { signal, ...large });
      const tasks = list(labTask(scope))(found.tasks);
      if (!tasks) throw new Error(wrongTask);
      return { tasks, usage: found.usage };
    },
    submit: (input: LabTaskInput, id: string) => askForTask("/tasks", { method: "POST", body: { id, input } }),
    cancel: (id: string) => askForTask(`/tasks/${id}`, { method: "DELETE" }),
    // The path names the task to repeat, and the body the id of the new one.
    retry: (id: string, newId: string) => askForTask(`/tasks/${id}/retry`, { method: "POST", body: { id: newId } }),
    async listAssets(signal?: AbortSignal): Promise<readonly LabAsset[]> {
      const found = await askFor(labAssetList(scope), "图片资料归属无效。", "/assets", { signal });
      const assets = list(labAsset(scope))(found.assets);
      if (!assets) throw new Error("图片元数据无效。");
      return assets;
    },
    // Sending a picture can take long, so the upload gets the deadline for files, although its
    // answer is small.
    uploadImage: (id: string, base64: string) =>
      askFor(labAsset(scope), "图片上传回执无效。", "/assets", {
        method: "POST",
        body: { id, base64, consent: true },
        deadline: fileDeadline,
      }),
    async imageBlob(id: string): Promise<Blob> {
      const { type, bytes } = await ask(`/assets/${id}/data`, large);
      // The limit in `ask` applies to answers in general, so a picture is measured against its own
      // limit here.
      if (type !== "image/png" || bytes.length > maxLabPictureBytes) throw new Error("图片响应无效。");
      return new Blob([bytes], { type });
    },
    async deleteImage(id: string): Promise<void> {
      // The id has to match as well: `{ deleted: true, id: "another" }` gives undefined, and the
      // deletion counts as unconfirmed.
      const isConfirmed: Schema<true> = (answer) =>
        isPlainRecord(answer) && answer.deleted === true && answer.id === id ? true : undefined;
      await askFor(isConfirmed, "图片删除尚未确认，请重试。", `/assets/${id}`, { method: "DELETE" });
    },
    /** Everything that the space holds, pictures aside. */
    export: () => askFor((answer) => answer, notEnabled, "/export", large),
  };
}
