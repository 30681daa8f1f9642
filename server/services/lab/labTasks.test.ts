/*
 * Tests the lab task service from the outside, through the requests a device would send, on the
 * databases that `onEachDatabase` gives. `newInstance` builds a service whose `send` plays both
 * the learner backend and the course backend. `ask` sends one request, by default to a fresh
 * instance, so what a later request finds must have come from the database. `submit`, `accepted`
 * and `codeOf` turn answers into checked records or short codes. The tests share one database,
 * filled once, and stay apart because each makes learners of its own.
 */
import { randomUUID } from "node:crypto";
import { crc32, deflateSync } from "node:zlib";
import { beforeAll, expect, onTestFinished, test, vi } from "vitest";
import { conforms, type Schema } from "../../../src/domain/base/schema";
import {
  labAsset,
  labAssetList,
  labTask,
  type LabTaskInput,
  labTaskList,
  type LabTaskScope,
} from "../../../src/domain/services/labTask";
import { courseMigrations, fillCatalogue, findEditions } from "../../course/catalogue";
import { migrate } from "../../database";
import { onEachDatabase } from "../../learner/testing/backend";
import { openRestLayer, type RestLayer } from "../../local/gateway/rest";
import { labTaskService } from "./labTasks";

/**
 * Serves as learner backend and course backend at once, so `send` tells their requests apart by
 * path alone.
 */
const learners = { address: "https://learner.test", key: "public" };
const question: LabTaskInput = { kind: "coach-retrieval", question: "什么是止损单？" };
const replay: LabTaskInput = {
  kind: "bot-replay",
  strategy: "maya",
  prices: [100, 102, 101, 104, 107],
  initialCash: 10_000,
  feeBps: 10,
  slippageBps: 5,
  datasetLabel: "made up",
};

// Migrations have to come before the catalogue, and both before the REST layer that reads lessons
// from the same database.
onEachDatabase("lab tasks", (backend) => {
  let rest: RestLayer;
  beforeAll(async () => {
    await migrate(backend.database, courseMigrations);
    const { published, unpublished } = await findEditions();
    await fillCatalogue(backend.database, [...published, ...unpublished]);
    rest = await openRestLayer(backend.database);
  });

  /** An instance of the service. `readsCourses` ends when it has them. */
  function newInstance(readsCourses = async () => {}, database = backend.database) {
    const send: typeof fetch = async (...asked) => {
      const request = new Request(...asked);
      // The token of a test learner is simply their user id, so no sign-in is needed. Anything
      // else, such as "Bearer old", gives no id and therefore a 401.
      const userId = /^Bearer ([\da-f-]{36})$/.exec(request.headers.get("authorization") ?? "")?.[1];
      if (request.url.endsWith("/auth/v1/user")) return Response.json({ id: userId }, { status: userId ? 200 : 401 });
      // Only requests for lessons get this far, so a test can hold up or fail the reading of
      // courses while tokens are still accepted.
      await readsCourses();
      return rest(request, await request.text(), undefined);
    };
    return labTaskService({ database, learners, courses: learners, send });
  }

  // A new user id gives a space without tasks, pictures or used-up daily limits, at generation 0.
  const newScope = (changes: Partial<LabTaskScope> = {}): LabTaskScope => ({
    projectUrl: learners.address,
    userId: randomUUID(),
    generation: 0,
    identityKind: "learner",
    ...changes,
  });

  // The operation is a method and a path, as in "POST tasks". The given headers come last, so that
  // a test can replace the right ones with wrong ones.
  async function ask(
    scope: LabTaskScope,
    operation: string,
    body?: object,
    { answer } = newInstance(),
    headers: Record<string, string> = {},
  ) {
    const [method, path] = operation.split(" ");
    // The body is left out altogether when there is none, as a GET request with a body can't be
    // constructed.
    const init = { method: method!, ...(body && { body: JSON.stringify(body) }) };
    const asked = {
      authorization: `Bearer ${scope.userId}`,
      "x-tarnel-lab-owner": scope.userId,
      "x-tarnel-lab-generation": String(scope.generation),
      ...headers,
    };
    return answer(new Request(`https://app.test/api/lab-tasks/${path}`, { ...init, headers: asked }));
  }
  /** An answer that devices accept. */
  async function accepted<T>(schema: Schema<T>, response: Promise<Response>): Promise<T> {
    const body: unknown = await (await response).json();
    // The schema is the one from the shared domain code, so a record of another scope or with a
    // wrong member fails here, before a test compares anything.
    if (!conforms(schema, body)) throw new Error(`Devices refuse ${JSON.stringify(body).slice(0, 500)}`);
    return body;
  }
  const submit = (scope: LabTaskScope, input: object, id: string = randomUUID(), instance = newInstance()) =>
    accepted(labTask(scope), ask(scope, "POST tasks", { id, input }, instance));
  // Gives "409 CONFLICT" for a refusal and "200 undefined" for a success, whose body has no error
  // code.
  const codeOf = async (response: Promise<Response>) => {
    const { status, body } = await response.then(async (answer) => ({
      status: answer.status,
      body: await answer.json(),
    }));
    return `${status} ${body.error?.code}`;
  };

  test("questions, replays and pictures come to results that devices accept", async () => {
    const scope = newScope();
    expect(await submit(scope, question)).toMatchObject({
      status: "succeeded",
      sources: [{ contentVersion: expect.stringMatching(/^managed:/) }, {}],
      result: { result: { evidence: "supported", answer: expect.stringContaining("止损单") } },
    });
    // Lessons are Chinese, and their readers have the English of what is quoted.
    expect(await submit(scope, { kind: "coach-retrieval", question: "What are stop-loss orders?" })).toMatchObject({
      input: { question: "What are stop-loss orders?" },
      result: { result: { evidence: "supported", answer: expect.stringContaining("止损单") } },
    });
    // JSON carries the NUL and the half surrogate pair as escapes, so both reach the service,
    // which has to drop them before it stores the question. The weather is in no lesson, hence no
    // sources.
    expect(await submit(scope, { kind: "coach-retrieval", question: "今天天气\u0000怎么样\ud800？" })).toMatchObject({
      input: { question: "今天天气怎么样？" },
      sources: [],
      result: { result: { evidence: "insufficient" } },
    });
    // Five prices give five points of equity.
    expect(await submit(scope, replay)).toMatchObject({ result: { replay: { trades: 1, equity: { length: 5 } } } });
    const picture = { id: randomUUID(), base64: png(30, 20).toString("base64"), consent: true };
    const asset = await accepted(labAsset(scope), ask(scope, "POST assets", picture));
    expect(await submit(scope, { kind: "image-preparation", assetId: asset.id })).toMatchObject({
      result: { image: { width: 30, height: 20, sha256: asset.sha256 } },
    });

    const { tasks, usage } = await accepted(labTaskList(scope), ask(scope, "GET tasks"));
    // The five are three questions, one replay and one picture. Each is also put through the
    // schema by itself.
    expect(tasks.map((task) => labTask(scope)(task)?.status)).toEqual(Array(5).fill("succeeded"));
    expect(usage.accepted).toBe(5);
    expect(await (await ask(scope, "GET export")).json()).toMatchObject({ tasks, assets: [asset] });
  });

  test("the phone app, whose origin is another, may ask and see pictures", async () => {
    const scope = newScope();
    const { headers } = await ask(scope, "OPTIONS tasks");
    expect(headers.get("access-control-allow-headers")).toMatch(/x-tarnel-lab-generation, x-tarnel-lab-owner/);
    const picture = { id: randomUUID(), base64: png(30, 20).toString("base64"), consent: true };
    const { id } = await accepted(labAsset(scope), ask(scope, "POST assets", picture));
    expect((await ask(scope, `GET assets/${id}/data`)).headers.get("access-control-allow-origin")).toBe("*");
  });

  // Both cases leave a running task without its instance: one by letting the lease run out in the
  // database, the other by closing the instance.
  test.each([
    ["dies", false],
    ["is stopped", true],
  ])("a task whose instance %s is taken up by another, and ends once", async (_, isStopped) => {
    const scope = newScope();
    const id = randomUUID();
    let goOn = () => {};
    // Reading the courses waits until `goOn` is called, which holds the task in the state
    // "running".
    const first = newInstance(() => new Promise((done) => (goOn = done)));
    // Not awaited, as its answer can't come before `goOn`.
    const late = submit(scope, question, id, first);
    const list = () => accepted(labTaskList(scope), ask(scope, "GET tasks"));
    // The submission may not be recorded yet at the first look, so this asks until the task is
    // there and running.
    await expect.poll(async () => (await list()).tasks).toMatchObject([{ status: "running", recovered: 0 }]);
    if (isStopped) await first.close();
    else await backend.query("update lab.tasks set leased_until = now() where id = $1", [id]);
    // This list comes from another instance, which finds the task open, does it and reads again,
    // so one request already shows it succeeded.
    const { tasks } = await list();
    expect(tasks).toMatchObject([{ id, status: "succeeded", recovered: 1 }]);
    // Now the first instance wakes up with a result of its own. Its answer and the record must
    // still be those of the instance that took over.
    goOn();
    expect([await late]).toEqual(tasks);
    expect((await list()).tasks).toEqual(tasks);
  });

  test("a cancelled task stays so, whatever comes of it later", async () => {
    const scope = newScope();
    const id = randomUUID();
    let goOn = () => {};
    const late = submit(
      scope,
      question,
      id,
      newInstance(() => new Promise((done) => (goOn = done))),
    );
    // Until the submission is recorded, cancelling gives 404 NOT_FOUND, so this repeats until it
    // hits the task.
    await expect.poll(() => codeOf(ask(scope, `DELETE tasks/${id}`))).toBe("200 undefined");
    goOn();
    expect(await late).toMatchObject({ status: "cancelled", phase: "finished" });
  });

  test("a request that comes twice makes one task, and three runs are the end of it", async () => {
    const scope = newScope();
    const [id, second, third] = [randomUUID(), randomUUID(), randomUUID()];
    // All three come at once with the same id. Writing in a space goes one by one, so the first
    // adds the task and the others find it, which shows in the single creation time.
    const tasks = await Promise.all([1, 2, 3].map(() => submit(scope, replay, id)));
    expect(new Set(tasks.map(({ createdAt }) => createdAt)).size).toBe(1);
    // The same id with another input is no repetition, so it may not be answered with the earlier
    // task.
    expect(await codeOf(ask(scope, "POST tasks", { id, input: question }))).toBe("409 CONFLICT");

    // Every retry names the first task, though later attempts exist. The number has to come from
    // the whole chain: 2, then 2 again for the repeated id, then 3.
    const retry = (newId: string) => ask(scope, `POST tasks/${id}/retry`, { id: newId });
    for (const [newId, attempt] of [
      [second, 2],
      [second, 2],
      [third, 3],
    ] as const)
      expect(await accepted(labTask(scope), retry(newId))).toMatchObject({ attempt, inputHash: tasks[0]!.inputHash });
    expect(await codeOf(retry(randomUUID()))).toBe("409 RETRY_LIMIT");
    expect((await accepted(labTaskList(scope), ask(scope, "GET tasks"))).tasks).toHaveLength(3);
  });

  test("each obstacle has its own code, and none changes a record", async () => {
    const scope = newScope();
    const { id } = await submit(scope, replay);
    const stranger = newScope();
    // The second request is both unauthorized and too large, and must hear only of the former,
    // since the token is checked before the body is read. A stranger who names a task of somebody
    // else hears the same 404 as for one that doesn't exist.
    const codes = await Promise.all([
      codeOf(ask(scope, "GET tasks", undefined, newInstance(), { authorization: "Bearer old" })),
      codeOf(ask(scope, "POST tasks", ["x".repeat(7_500_000)], newInstance(), { authorization: "Bearer old" })),
      codeOf(ask(scope, "GET tasks", undefined, newInstance(), { "x-tarnel-lab-owner": stranger.userId })),
      codeOf(ask({ ...scope, generation: 1 }, "GET tasks")),
      codeOf(ask(stranger, `DELETE tasks/${id}`)),
      codeOf(ask(stranger, `POST tasks/${id}/retry`, { id: randomUUID() })),
      codeOf(ask(scope, "POST tasks", { id: randomUUID(), input: { ...replay, prices: [1, 2] } })),
      codeOf(ask(scope, "POST tasks", { id: randomUUID(), input: "x".repeat(7_500_000) })),
    ]);
    expect(codes).toEqual([
      "401 AUTH_REQUIRED",
      "401 AUTH_REQUIRED",
      "409 AUTH_CHANGED",
      "409 STALE_GENERATION",
      "404 NOT_FOUND",
      "404 NOT_FOUND",
      "400 INVALID_INPUT",
      "413 TOO_LARGE",
    ]);
    // Only the replay at the start counts. Refused tasks use up nothing of the day.
    expect((await accepted(labTaskList(scope), ask(scope, "GET tasks"))).usage.accepted).toBe(1);

    // The failures below are provoked, so their log lines are kept out of the test output.
    const log = vi.spyOn(console, "error").mockImplementation(() => {});
    onTestFinished(() => log.mockRestore());
    const withoutCourses = newInstance(() => Promise.reject(new TypeError("Failed to fetch")));
    // Courses that can't be read fail the task, not the request: the learner gets a record with an
    // error.
    expect(await submit(scope, question, randomUUID(), withoutCourses)).toMatchObject({ error: "SOURCE_UNAVAILABLE" });
    // Tokens are still accepted, as they are checked through `send`. The first transaction is what
    // fails.
    const database = { ...backend.database, transaction: () => Promise.reject(new Error("Connection refused")) };
    const withoutRecords = newInstance(undefined, database);
    expect(await codeOf(ask(scope, "GET tasks", undefined, withoutRecords))).toBe("503 STORAGE_UNAVAILABLE");
  });

  test("three pictures are kept for a day, or until their learner deletes them", async () => {
    const scope = newScope();
    const upload = (bytes: Buffer, id: string = randomUUID()) =>
      ask(scope, "POST assets", { id, base64: bytes.toString("base64"), consent: true });
    const whole = png(30, 20);
    const broken = Buffer.from(whole);
    // Byte 50 lies in the IDAT part, behind its length and name, so the checksum of that part no
    // longer fits.
    broken[50]! ^= 1;
    // In order: another format, a last part cut short, a wrong checksum, a second picture behind
    // the first, and a side that is too long. All are valid base64, so they get as far as the
    // check of the picture.
    for (const bytes of [
      Buffer.from("GIF89a"),
      whole.subarray(0, -4),
      broken,
      Buffer.concat([whole, whole]),
      png(2049, 1),
    ])
      expect(await codeOf(upload(bytes))).toBe("400 INVALID_IMAGE");

    const ids = [randomUUID(), randomUUID(), randomUUID()];
    // The first id is sent twice and still takes one place, so a fourth picture is the first to be
    // refused.
    for (const id of [...ids, ids[0]!]) await accepted(labAsset(scope), upload(whole, id));
    expect(await codeOf(upload(whole))).toBe("429 BUSY");
    const data = (id: string, reader = scope) => ask(reader, `GET assets/${id}/data`);
    expect(Buffer.from(await (await data(ids[0]!)).arrayBuffer())).toEqual(whole);
    expect(await codeOf(data(ids[0]!, newScope()))).toBe("404 ASSET_MISSING");

    expect(await (await ask(scope, `DELETE assets/${ids[0]}`)).json()).toEqual({ deleted: true, id: ids[0] });
    // Moves the end of the day to now instead of waiting for it.
    await backend.query("update lab.pictures set expires_at = now() where id = $1", [ids[1]]);
    expect((await accepted(labAssetList(scope), ask(scope, "GET assets"))).assets).toMatchObject([{ id: ids[2] }]);
    const errors = [];
    // One after another, so that the errors come in the order of the ids: deleted, expired, still
    // there.
    for (const assetId of ids) errors.push((await submit(scope, { kind: "image-preparation", assetId })).error);
    expect(errors).toEqual(["ASSET_MISSING", "ASSET_EXPIRED", undefined]);
    // Asks the database itself, as the service would hide an expired picture even if its bytes
    // were still stored. The requests above have tidied them away.
    const left = await backend.query("select id from lab.pictures where owner_id = $1 and png is not null", [
      scope.userId,
    ]);
    expect(left).toEqual([{ id: ids[2] }]);
  });

  test("erasing the learning space takes its tasks and pictures along", async () => {
    const scope = newScope();
    await submit(scope, replay);
    const learner = backend.learner(scope.userId);
    // Erasing needs the stamp of the data as it stands, so it is read after the task was added.
    const { dataStamp } = await learner.call<{ dataStamp: string }>("get_learner_data_status");
    const request = { p_request_id: randomUUID(), p_expected_stamp: dataStamp, p_generation: 0 };
    await learner.call("erase_learner_data", request);
    // Erasing closes the space and moves its generation on, so a device that still sends 0 is
    // refused.
    expect(await codeOf(ask(scope, "GET tasks"))).toBe("409 STALE_GENERATION");
    await learner.call("reopen_learner_data", { p_request_id: randomUUID(), p_generation: 1 });
    const renewed = { ...scope, generation: 2 };
    // Tasks are read by owner and not by generation, so an empty list means that the rows are
    // gone.
    expect((await accepted(labTaskList(renewed), ask(renewed, "GET tasks"))).tasks).toEqual([]);
  });
});

/** A black picture. */
function png(width: number, height: number): Buffer {
  // Width and height are filled in below. The 8 is the bit depth and the 0 behind it means
  // greyscale, so that a pixel is one byte.
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 0, 0, 0, 0]);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // A PNG part is its length, its name, its content and a checksum over name and content. The
  // length counts the content alone.
  const part = (name: string, content: Buffer) => {
    const named = Buffer.concat([Buffer.from(name), content]);
    const frame = Buffer.alloc(8);
    frame.writeUInt32BE(content.length, 0);
    frame.writeUInt32BE(crc32(named), 4);
    return Buffer.concat([frame.subarray(0, 4), named, frame.subarray(4)]);
  };
  // Each row starts with a byte for its filter, hence the one added to the width: 30 by 20 pixels
  // take 31 * 20 = 620 bytes, all zero.
  const pixels = deflateSync(Buffer.alloc((width + 1) * height));
  return Buffer.concat([
    Buffer.from("\x89PNG\r\n\x1a\n", "latin1"),
    part("IHDR", header),
    part("IDAT", pixels),
    part("IEND", Buffer.alloc(0)),
  ]);
}
