/*
 * Answers the requests of devices about lab tasks and the pictures they use. `answer` finds out
 * whose space a request is for, reads its body, tidies up and then picks the operation. New tasks
 * and retries are recorded in one transaction, done by `TaskRuns` outside it, and read again in
 * another, so the database is what instances share. Changes go through `spaces.enter` in the mode
 * "write", which lets one request at a time into a space; the checks before an insert rely on
 * that.
 */
import { canonicalJson } from "../../../src/domain/base/canonicalJson";
import { isLowerCaseUuid } from "../../../src/domain/base/ids";
import { isPlainRecord } from "../../../src/domain/base/schema";
import {
  isOpenLabTask,
  type LabTask,
  type LabTaskInput,
  labTaskInput,
  type LabTaskScope,
  maxLabAttempts,
  maxLabTasks,
} from "../../../src/domain/services/labTask";
import type { Database, Query } from "../../database";
import { digestOf } from "../../digest";
import { answerFor } from "../answers";
import { kept } from "../kept";
import { logReason } from "../logReason";
import { parsedBody, readBody } from "../readBody";
import { type Backend, LabRefusal, LearningSpaces } from "./learningSpace";
import { deleteExpiredPictures, deletePicture, keepPicture, listPictures, readPicture, readUpload } from "./pictures";
import { readPublishedLessons } from "./publishedLessons";
import { TaskRuns } from "./taskRuns";

interface LabTaskOptions {
  /** That of the learner backend. */
  database: Database;
  /**
   * Tokens are checked with `learners`, and lessons are read from `courses`.
   */
  learners: Backend;
  courses: Backend;
  send?: typeof fetch;
}

/**
 * A row of `lab.tasks` as the queries give it. `taskOf` makes of it what devices see.
 */
interface TaskRow {
  id: string;
  /**
   * The id of the first attempt, shared by all retries of a task. A first attempt names itself.
   */
  first_id: string;
  attempt: number;
  input: LabTaskInput;
  input_hash: string;
  status: LabTask["status"];
  recovered: number;
  sources: LabTask["sources"];
  result: LabTask["result"];
  error: string | null;
  created_at: Date;
  updated_at: Date;
  deadline_at: Date;
}

/**
 * Pictures come as base64, four characters for three bytes, so this leaves room for about 5.3
 * million bytes of picture.
 */
const largestBody = 7_100_000;
/**
 * Retries count too, as they are added in the same way.
 */
const tasksADay = 100;
/**
 * Queued and running tasks of one learner together.
 */
const openTasks = 5;
/** Of a space's tasks, as devices read the whole list at once. The oldest go first. */
const keptBytes = 8_000_000;

/**
 * Keeps tasks for learners and does them, here or in any other instance. Nothing runs by itself: each request looks for tasks
 * that wait, so that hosts may put an instance to sleep in between.
 */
export function labTaskService(options: LabTaskOptions) {
  const { database, learners, courses, send = fetch } = options;
  const spaces = new LearningSpaces(database, learners, send);
  // All tasks of this instance share one reading of the lessons for ten minutes, so a new edition
  // may show up that much later. A failed reading is not kept.
  const runs = new TaskRuns(
    database,
    kept(10 * 60_000, () => readPublishedLessons(courses, send)),
  );
  // At most once a minute in each instance. As the failure is caught inside, it counts as done,
  // and the next attempt also waits for the minute to pass.
  const tidyUp = kept(60_000, () =>
    // Learners can be served without it, or hear from their own records why not.
    database.transaction(deleteExpiredPictures).catch((error) => logReason("Old pictures are still there", error)),
  );

  async function submit(scope: LabTaskScope, sent: unknown): Promise<LabTask> {
    const { id, input } = isPlainRecord(sent) ? sent : {};
    // Cleaned before it is checked and hashed, so that the hash belongs to what is stored.
    const task = labTaskInput(storable(input));
    if (!isLowerCaseUuid(id) || !task) throw new LabRefusal(400, "INVALID_INPUT");
    const hash = digestOf(canonicalJson(task));
    await spaces.enter(scope, "write", async (query) => {
      // A device that lost the answer sends the same id again and gets the task it already has.
      // The hash tells such a repetition from another task under a used id.
      const known = await findTask(query, scope, id);
      if (known && known.input_hash !== hash) throw new LabRefusal(409, "CONFLICT");
      if (!known) await addTask(query, scope, { id, first_id: id, attempt: 1, input: task, input_hash: hash });
    });
    // Outside the transaction, so that the space isn't locked while the task is done and can still
    // be cancelled.
    return doneTask(scope, id);
  }

  async function retry(scope: LabTaskScope, earlierId: string, sent: unknown): Promise<LabTask> {
    const id = isPlainRecord(sent) ? sent.id : undefined;
    if (!isLowerCaseUuid(id)) throw new LabRefusal(400, "INVALID_INPUT");
    await spaces.enter(scope, "write", async (query) => {
      const earlier = await findTask(query, scope, earlierId);
      if (!earlier) throw new LabRefusal(404, "NOT_FOUND");
      const known = await findTask(query, scope, id);
      // The id is taken by a task of another chain.
      if (known && known.first_id !== earlier.first_id) throw new LabRefusal(409, "CONFLICT");
      // A repeated retry ends here, before the limits, so it gets its task even when that was the
      // last attempt allowed.
      if (known) return;
      if (isOpenLabTask(earlier)) throw new LabRefusal(429, "BUSY");
      // The highest attempt of the chain, not that of the named task: retrying attempt 1 twice
      // with new ids gives 2 and then 3.
      const [last] = await query<{ attempt: number }>(
        "select max(attempt) as attempt from lab.tasks where owner_id = $1 and first_id = $2",
        [scope.userId, earlier.first_id],
      );
      if (last!.attempt >= maxLabAttempts) throw new LabRefusal(409, "RETRY_LIMIT");
      // Input, hash and `first_id` are carried over. `addTask` takes only the members it names, so
      // status and result of the earlier attempt stay behind.
      await addTask(query, scope, { ...earlier, id, attempt: last!.attempt + 1 });
    });
    return doneTask(scope, id);
  }

  /** Most tasks take less time than the next question about them. */
  async function doneTask(scope: LabTaskScope, id: string): Promise<LabTask> {
    await runs.doAll(scope.userId);
    const task = await spaces.enter(scope, "read", (query) => findTask(query, scope, id));
    // It may have gone in the meantime, if newer tasks pushed it out.
    if (!task) throw new LabRefusal(404, "NOT_FOUND");
    return taskOf(task, scope);
  }

  async function cancel(scope: LabTaskScope, id: string): Promise<LabTask> {
    const task = await spaces.enter(scope, "write", async (query) => {
      // A finished task doesn't match and stays as it is. The answer is then its record, so
      // cancelling late or twice is no error.
      await query(
        `update lab.tasks set status = 'cancelled', updated_at = app.now()
          where owner_id = $1 and id = $2 and status in ('queued', 'running')`,
        [scope.userId, id],
      );
      return findTask(query, scope, id);
    });
    if (!task) throw new LabRefusal(404, "NOT_FOUND");
    return taskOf(task, scope);
  }

  async function list(scope: LabTaskScope) {
    const read = () => spaces.enter(scope, "read", (query) => readTasks(query, scope));
    const found = await read();
    // Without open tasks, one transaction is enough. Otherwise they are done first and the list is
    // read again, so that it shows their results.
    if (!found.tasks.some(({ phase }) => phase !== "finished")) return found;
    await runs.doAll(scope.userId);
    return read();
  }

  async function answer(request: Request): Promise<object | Response> {
    const { pathname } = new URL(request.url);
    // Whatever comes before the collection is ignored. For example, a POST to
    // /api/lab-tasks/tasks/ID/retry becomes "POST tasks id retry".
    const path = /\/(tasks|assets|export)(?:\/([^/]+))?(?:\/(retry|data))?$/.exec(pathname);
    const [, collection = "", id = "", action = ""] = path ?? [];
    const operation = [request.method, collection, id && "id", action].filter(Boolean).join(" ");
    // Comes before the body is parsed, so strangers hear 401 whatever they send.
    const scope = await spaces.scopeOf(request).catch(async (refusal) => {
      // Whoever still sends doesn't hear it. Of strangers, nothing is kept.
      await readBody(request, 0);
      throw refusal;
    });
    const sent = await parsedBody(request, largestBody);
    await tidyUp();
    switch (operation) {
      case "GET tasks":
        return list(scope);
      case "POST tasks":
        return submit(scope, sent);
      case "DELETE tasks id":
        return cancel(scope, uuid(id));
      case "POST tasks id retry":
        return retry(scope, uuid(id), sent);
      case "GET assets":
        return { scope, assets: await spaces.enter(scope, "read", (query) => listPictures(query, scope)) };
      case "POST assets": {
        // Decoding and checking a picture happens before the space is locked.
        const picture = readUpload(sent);
        return spaces.enter(scope, "write", (query) => keepPicture(query, scope, picture));
      }
      case "GET assets id data": {
        const png = await spaces.enter(scope, "read", (query) => readPicture(query, scope, uuid(id)));
        return new Response(png, { headers: { "content-type": "image/png", "cache-control": "no-store" } });
      }
      case "DELETE assets id":
        return spaces.enter(scope, "write", (query) => deletePicture(query, scope, uuid(id)));
      case "GET export":
        // One transaction for tasks and pictures, so that both show the same state of the space.
        // Unlike `list`, it doesn't do open tasks first.
        return spaces.enter(scope, "read", async (query) => ({
          exportedAt: new Date().toISOString(),
          ...(await readTasks(query, scope)),
          assets: await listPictures(query, scope),
        }));
      default:
        throw new LabRefusal(404, "NOT_FOUND");
    }
  }

  return { answer: (request: Request) => answerFor(request, () => answer(request)), close: () => runs.close() };
}

/**
 * Has to run in a "write" transaction: two requests that count at the same time could otherwise
 * both find room for one more.
 */
async function addTask(
  query: Query,
  { userId }: LabTaskScope,
  { id, first_id, attempt, input, input_hash }: Pick<TaskRow, "id" | "first_id" | "attempt" | "input" | "input_hash">,
): Promise<void> {
  const [open] = await query<{ count: number }>(
    "select count(*)::integer as count from lab.tasks where owner_id = $1 and status in ('queued', 'running')",
    [userId],
  );
  if (open!.count >= openTasks) throw new LabRefusal(429, "BUSY");
  // Going over the limit comes as a database error, which `enter` turns into a refusal.
  await query("select app.limit_daily($1, 'lab task', $2)", [userId, tasksADay]);
  await query(
    "insert into lab.tasks (owner_id, id, first_id, attempt, input, input_hash) values ($1, $2, $3, $4, $5, $6)",
    [userId, id, first_id, attempt, JSON.stringify(input), input_hash],
  );
  // Places and bytes are summed up from the newest task to the oldest. With three tasks of 3 MB
  // the sums are 3, 6 and 9 MB, so the third goes, and all finished ones behind it. The newest
  // stays even if it is too large alone, and open tasks are counted but never deleted here.
  await query(
    `delete from lab.tasks kept using (
        select id, row_number() over latest as place,
          sum(octet_length(input::text) + octet_length(sources::text) + coalesce(octet_length(result::text), 0)) over latest as bytes
        from lab.tasks where owner_id = $1 window latest as (order by created_at desc, id)
      ) ranked
      where owner_id = $1 and kept.id = ranked.id and (place > $2 or bytes > $3) and place > 1
        and status not in ('queued', 'running')`,
    [userId, maxLabTasks, keptBytes],
  );
}

/**
 * Asks for the owner too, so the id of somebody else's task finds nothing.
 */
async function findTask(query: Query, { userId }: LabTaskScope, id: string): Promise<TaskRow | undefined> {
  const [task] = await query<TaskRow>("select * from lab.tasks where owner_id = $1 and id = $2", [userId, id]);
  return task;
}

async function readTasks(query: Query, scope: LabTaskScope) {
  const tasks = await query<TaskRow>(
    "select * from lab.tasks where owner_id = $1 order by created_at desc, id limit $2",
    [scope.userId, maxLabTasks],
  );
  // There is no row before the first task of the day, which counts as 0. The name has to be the
  // one `addTask` counts under.
  const [today] = await query<{ uses: number }>(
    "select uses from app.daily_uses where owner_id = $1 and name = 'lab task' and day = app.day(app.now())",
    [scope.userId],
  );
  return {
    schemaVersion: 1,
    scope,
    tasks: tasks.map((task) => taskOf(task, scope)),
    usage: { accepted: today?.uses ?? 0, limit: tasksADay },
  };
}

/**
 * Needs an entry for each kind of input, as `taskOf` looks up the phase of a running task by it.
 */
const workPhases = {
  "coach-retrieval": "retrieving",
  "image-preparation": "preparing-image",
  "bot-replay": "replaying",
} as const;

function taskOf(task: TaskRow, scope: LabTaskScope): LabTask {
  const { id, input, input_hash, status, attempt, recovered, sources, result, error } = task;
  // The number of prices is known from the start, but counts as processed only after success: a
  // running replay of five prices shows 5 observations and 0 processed.
  const observations = input.kind === "bot-replay" ? input.prices.length : 0;
  return {
    schemaVersion: 1,
    scope,
    id,
    input,
    inputHash: input_hash,
    status,
    phase: status === "queued" ? "queued" : status === "running" ? workPhases[input.kind] : "finished",
    createdAt: task.created_at.toISOString(),
    updatedAt: task.updated_at.toISOString(),
    deadlineAt: task.deadline_at.toISOString(),
    attempt,
    recovered,
    processedObservations: status === "succeeded" ? observations : 0,
    sourcesLoaded: result?.kind === "coach-retrieval",
    sources,
    usage: {
      requests: 1,
      providerCalls: 0,
      billedTokens: 0,
      inputCharacters: input.kind === "coach-retrieval" ? input.question.length : 0,
      observations,
    },
    ...(error && { error }),
    ...(result && { result }),
  };
}

function uuid(id: string): string {
  if (!isLowerCaseUuid(id)) throw new LabRefusal(404, "NOT_FOUND");
  return id;
}

/** Postgres keeps neither NUL nor half of a surrogate pair. A learner who pasted one hasn't meant it. */
function storable(value: unknown): unknown {
  if (!isPlainRecord(value)) return value;
  // With the `u` flag, `\p{Cs}` matches only surrogates without a partner, so emoji stay whole.
  // Only strings directly in the record are cleaned; lists such as prices pass unchanged.
  const clean = (text: unknown) => (typeof text === "string" ? text.replaceAll(/[\0\p{Cs}]/gu, "") : text);
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, clean(member)]));
}
