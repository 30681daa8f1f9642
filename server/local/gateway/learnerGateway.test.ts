import { type SupabaseClient, createClient } from "@supabase/supabase-js";
import { inspect } from "node:util";
import { beforeAll, expect, onTestFinished, test, vi } from "vitest";
import { onEachDatabase } from "../../learner/testing/backend";
import type { Mail } from "../service";
import { type LearnerGateway, openLearnerGateway } from "./learnerGateway";
import { Wire } from "./wire";

// Dozens of passwords are hashed here, and a fifth of a second for each would be most of the time that the tests take.
vi.mock("node:crypto", async (importOriginal) => {
  const crypto = await importOriginal<typeof import("node:crypto")>();
  const scrypt = (...[password, salt, length, cost, done]: Parameters<typeof crypto.scrypt>) => {
    const { meanwhile = async () => {} } = hashing;
    hashing.meanwhile = undefined;
    void meanwhile().then(() => crypto.scrypt(password, salt, length, { ...cost, N: 16 }, done));
  };
  return { ...crypto, scrypt };
});
/** What happens while the next password is hashed. */
const hashing = vi.hoisted((): { meanwhile?: (() => Promise<unknown>) | undefined } => ({}));

const page = "https://app.test/account";
const password = "correct horse battery";

onEachDatabase("the gateway with the ordinary client library", (backend) => {
  let gateway: LearnerGateway;
  const wire = new Wire();
  const mails: Mail[] = [];
  let people = 0;

  beforeAll(async () => {
    gateway = await openLearnerGateway({
      database: backend.database,
      address: "https://learner.test",
      callbackAddresses: [page, "com.example://auth/account"],
      appOrigins: ["https://app.test"],
      publishableKey: "public",
      sendMail: (mail) => void mails.push(mail),
      clock: () => backend.now,
      wire,
    });
  });

  const newAddress = () => `person${(people += 1)}@example.com`;
  const lastMailTo = (address: string) => mails.findLast(({ to }) => to === address);
  const codeTo = (address: string) => /\b\d{8}\b/.exec(lastMailTo(address)?.text ?? "")?.[0] ?? "";
  const aMinute = () => (backend.now += 60_000);

  /** Opens the link of the last mail as a browser does, and gives where it leads. */
  async function openLink(address: string): Promise<{ target: URL | undefined; page: string }> {
    const link = /https:\S+/.exec(lastMailTo(address)?.text ?? "")?.[0] ?? "";
    const response = await gateway.answer(new Request(link));
    const location = response.headers.get("location");
    return { target: location === null ? undefined : new URL(location), page: await response.text() };
  }

  async function send(input: RequestInfo | URL, init?: RequestInit): Promise<Response> {
    const response = await gateway.answer(new Request(input, init));
    if (response.type === "error") throw new TypeError("The connection was cut.");
    return response;
  }

  function newClient(): SupabaseClient {
    const stored = new Map<string, string>();
    return createClient("https://learner.test", "public", {
      auth: {
        flowType: "pkce",
        autoRefreshToken: false,
        detectSessionInUrl: false,
        storage: {
          getItem: (key) => stored.get(key) ?? null,
          setItem: (key, value) => void stored.set(key, value),
          removeItem: (key) => void stored.delete(key),
        },
      },
      global: { fetch: send },
      // Node 20 has no socket of its own, and the library wants one.
      realtime: { transport: Object as unknown as typeof WebSocket },
    });
  }

  async function signInFrom(network: string, email: string, secret: string): Promise<number> {
    const { status } = await send("https://learner.test/auth/v1/token?grant_type=password", {
      method: "POST",
      headers: { apikey: "public", "x-forwarded-for": network },
      body: JSON.stringify({ email, password: secret }),
    });
    return status;
  }

  async function signUp(
    client = newClient(),
    email = newAddress(),
  ): Promise<{ client: SupabaseClient; email: string; id: string }> {
    await client.auth.signUp({ email, password, options: { emailRedirectTo: page } });
    const { data, error } = await client.auth.verifyOtp({ type: "email", email, token: codeTo(email) });
    expect(error).toBeNull();
    return { client, email, id: data.user!.id };
  }

  test("signing up with the code from the mail opens a session that reads own records", async () => {
    const client = newClient();
    const email = newAddress();
    const signedUp = await client.auth.signUp({ email, password, options: { emailRedirectTo: page } });
    expect(signedUp).toMatchObject({ data: { session: null, user: { identities: [{}] } }, error: null });
    expect((await client.auth.signInWithPassword({ email, password })).error?.code).toBe("email_not_confirmed");
    expect((await client.auth.signInWithPassword({ email, password: "wrong" })).error?.code).toBe(
      "invalid_credentials",
    );

    const wrong = await client.auth.verifyOtp({ type: "email", email, token: "00000000" });
    expect(wrong.error).toMatchObject({ code: "otp_expired", status: 403 });
    const { data } = await client.auth.verifyOtp({ type: "email", email, token: codeTo(email) });
    expect(data.user?.email).toBe(email);
    expect((await client.rpc("get_learner_data_status")).data).toMatchObject({ ownerId: data.user?.id });
    expect(
      await client.from("learner_profiles").select("revision").eq("owner_id", data.user!.id).maybeSingle(),
    ).toMatchObject({ data: null, error: null });
  });

  test("the link in the mail does the same, for the page that asked for it and only once", async () => {
    const client = newClient();
    const email = newAddress();
    await client.auth.signUp({ email, password, options: { emailRedirectTo: "com.example://auth/account" } });
    const { target } = await openLink(email);
    expect(target!.href).toMatch(/^com\.example:\/\/auth\/account\?code=[\w.~-]+$/);
    const code = target!.searchParams.get("code")!;
    const elsewhere = newClient();
    await elsewhere.auth.resetPasswordForEmail(newAddress());
    expect((await elsewhere.auth.exchangeCodeForSession(code)).error?.code).toBe("bad_code_verifier");
    expect((await client.auth.exchangeCodeForSession(code)).data.user?.email).toBe(email);
    expect((await openLink(email)).target!.searchParams.get("error_code")).toBe("otp_expired");
  });

  test("a code never goes to a foreign page", async () => {
    const email = newAddress();
    await newClient().auth.signUp({
      email,
      password,
      options: { emailRedirectTo: "https://app.test.evil.example/account" },
    });
    expect((await openLink(email)).target!.href).toMatch(/^https:\/\/app\.test\/account\?code=/);
  });

  test("signing up again: silent for a confirmed address, the last password counts for an unconfirmed one", async () => {
    const { email } = await signUp();
    aMinute();
    const before = mails.length;
    expect((await newClient().auth.signUp({ email, password: "another password" })).data.user?.identities).toEqual([]);
    expect(mails).toHaveLength(before);

    const contested = newAddress();
    await newClient().auth.signUp({ email: contested, password: "set by a stranger" });
    aMinute();
    await signUp(newClient(), contested);
    expect((await newClient().auth.signInWithPassword({ email: contested, password })).error).toBeNull();
    const { error } = await newClient().auth.signInWithPassword({ email: contested, password: "set by a stranger" });
    expect(error?.code).toBe("invalid_credentials");
  });

  test("mails come a minute apart, and five wrong codes end a code", async () => {
    const client = newClient();
    const email = newAddress();
    await client.auth.signUp({ email, password });
    expect((await client.auth.resend({ type: "signup", email })).error?.code).toBe("over_email_send_rate_limit");
    const first = codeTo(email);
    const tryCode = async (token: string) =>
      (await client.auth.verifyOtp({ type: "email", email, token })).error?.status;
    const statuses = [];
    for (let count = 0; count < 5; count += 1) statuses.push(await tryCode("1"));
    expect([...statuses, await tryCode(first)]).toEqual([403, 403, 403, 403, 403, 429]);
    aMinute();
    expect((await client.auth.resend({ type: "signup", email })).error).toBeNull();
    expect([await tryCode(first), await tryCode(codeTo(email))]).toEqual([403, undefined]);
  });

  test("a forgotten password: the same answers with and without an account, and every older session ends", async () => {
    const { client, email } = await signUp();
    aMinute();
    const recovery = newClient();
    const unknown = newAddress();
    for (const address of [email, unknown])
      expect((await recovery.auth.resetPasswordForEmail(address)).error).toBeNull();
    expect((await recovery.auth.resetPasswordForEmail(unknown)).error?.code).toBe("over_email_send_rate_limit");
    expect(lastMailTo(unknown)).toBeUndefined();

    await recovery.auth.verifyOtp({ type: "recovery", email, token: codeTo(email) });
    expect((await recovery.auth.updateUser({ password: "short" })).error?.code).toBe("weak_password");
    expect((await recovery.auth.updateUser({ password: "a new long password" })).error).toBeNull();
    expect((await newClient().auth.signInWithPassword({ email, password })).error?.code).toBe("invalid_credentials");
    expect((await newClient().auth.signInWithPassword({ email, password: "a new long password" })).error).toBeNull();
    expect((await client.auth.refreshSession()).error?.code).toBe("refresh_token_not_found");
  });

  test("a password that changes while somebody signs in with the old one keeps them out", async () => {
    const { client, email } = await signUp();
    hashing.meanwhile = () => client.auth.updateUser({ password: "a new long password" });
    const { error } = await newClient().auth.signInWithPassword({ email, password });
    expect(error?.code).toBe("invalid_credentials");
  });

  test("an unconfirmed password doesn't survive the recovery of its address", async () => {
    const email = newAddress();
    await newClient().auth.signUp({ email, password: "set by a stranger" });
    aMinute();
    const owner = newClient();
    await owner.auth.resetPasswordForEmail(email);
    await owner.auth.verifyOtp({ type: "recovery", email, token: codeTo(email) });
    const { error } = await newClient().auth.signInWithPassword({ email, password: "set by a stranger" });
    expect(error?.code).toBe("invalid_credentials");
  });

  test("an address changes when both mailboxes agreed", async () => {
    const { client, email, id } = await signUp();
    const wanted = newAddress();
    aMinute();
    expect((await client.auth.updateUser({ email: wanted }, { emailRedirectTo: page })).data.user).toMatchObject({
      id,
      email,
    });
    expect(await openLink(wanted)).toMatchObject({ target: undefined, page: expect.stringContaining("另一个邮箱") });
    expect((await client.auth.getUser()).data.user?.email).toBe(email);
    expect((await openLink(email)).target!.searchParams.get("code")).toMatch(/./);
    expect((await client.auth.refreshSession()).data.user).toMatchObject({ id, email: wanted });
    expect((await newClient().auth.signInWithPassword({ email: wanted, password })).error).toBeNull();
  });

  test("a session is refreshed by several tabs at once, and after an answer that got lost", async () => {
    const { client } = await signUp();
    const { refresh_token: first } = (await client.auth.getSession()).data.session!;
    const refresh = async (token: string) =>
      (await newClient().auth.refreshSession({ refresh_token: token })).data.session;
    const [one, two] = await Promise.all([refresh(first), refresh(first)]);
    expect([one?.user.id, two?.user.id]).toEqual([one?.user.id, one?.user.id]);
    expect(one?.refresh_token).not.toBe(two?.refresh_token);
    aMinute();
    const late = await refresh(first);
    const next = await refresh(late!.refresh_token);
    aMinute();
    expect(await refresh(first)).toBeNull();
    expect(await refresh(next!.refresh_token)).toBeNull();
  });

  test("signing out ends this session only, and works for a learner who is gone", async () => {
    const { client, email, id } = await signUp();
    const other = newClient();
    await other.auth.signInWithPassword({ email, password });
    const { refresh_token } = (await client.auth.getSession()).data.session!;
    expect((await client.auth.signOut({ scope: "local" })).error).toBeNull();
    expect((await newClient().auth.refreshSession({ refresh_token })).error).not.toBeNull();
    expect((await other.auth.getUser()).data.user?.id).toBe(id);
    await backend.query("delete from learner_auth.users where id = $1", [id]);
    expect((await other.auth.signOut({ scope: "local" })).error).toBeNull();
  });

  test("ten wrong passwords close an account's door to their sender for a while", async () => {
    const { email } = await signUp();
    const client = newClient();
    const tries = Array.from({ length: 12 }, () => client.auth.signInWithPassword({ email, password: "wrong" }));
    const codes = (await Promise.all(tries)).map(({ error }) => error?.code);
    expect(codes.filter((code) => code === "over_request_rate_limit")).toHaveLength(2);
    expect((await client.auth.signInWithPassword({ email, password })).error?.status).toBe(429);
    expect(await signInFrom("192.0.2.1", email, password)).toBe(200);
    backend.now += 15 * 60_000;
    expect((await client.auth.signInWithPassword({ email, password })).error).toBeNull();
  });

  test("wrong passwords for many accounts close the door to their sender only", async () => {
    const { email } = await signUp();
    for (const network of ["192.0.2.1", ""])
      for (let count = 0; count < 100; count += 1) await signInFrom(network, `nobody${count}@example.com`, "wrong");
    const statuses = await Promise.all(
      ["192.0.2.1", "192.0.2.2", ""].map((network) => signInFrom(network, email, password)),
    );
    expect(statuses).toEqual([429, 200, 200]);
  });

  test("an account is deleted with the password alone, and confirmed again after a lost answer", async () => {
    const { client, id } = await signUp();
    await client.rpc("cancel_learner_export", { p_request_id: crypto.randomUUID() });
    // The token still names the address from before a change.
    const newEmail = newAddress();
    await backend.query("update learner_auth.users set email = $2 where id = $1", [id, newEmail]);
    const body = { password, confirmation: "DELETE", expectedUserId: id };
    const remove = (sent: object) => client.functions.invoke("delete-learner-account", { body: sent });
    for (const change of [{ password: "wrong" }, { confirmation: "delete" }, { expectedUserId: crypto.randomUUID() }])
      expect((await remove({ ...body, ...change })).error).not.toBeNull();
    // A device whose session has ended finds out, too, and changes nothing.
    const find = () => newClient().functions.invoke("delete-learner-account", { body });
    expect((await find()).data).toEqual({ message: "present", userId: id });
    wire.faults.push({ path: "delete-learner-account", times: 1, fault: "answer lost" });
    expect((await remove(body)).error).not.toBeNull();
    for (const again of [remove(body), find()]) expect((await again).data).toEqual({ message: "deleted", userId: id });
    expect((await client.rpc("get_learner_data_status")).error?.code).toBe("42501");
    const { error } = await newClient().auth.signInWithPassword({ email: newEmail, password });
    expect(error?.code).toBe("invalid_credentials");
    expect(await backend.query("select owner_id from app.learner_spaces where owner_id = $1", [id])).toEqual([]);
  });

  test("neither a strange address nor a fault of the server shows hashes in its log", async () => {
    const log = vi.spyOn(console, "error").mockImplementation(() => {});
    onTestFinished(() => log.mockRestore());
    const strange = await newClient().auth.signUp({ email: "a\u0000b@example.com", password });
    expect(strange.error?.status).toBe(400);
    const email = newAddress();
    await backend.query(`alter table learner_auth.users add constraint fault check (email <> '${email}')`);
    expect((await newClient().auth.signUp({ email, password })).error?.status).toBe(500);
    await backend.query("alter table learner_auth.users drop constraint fault");
    expect(log).toHaveBeenCalledOnce();
    expect(inspect(log.mock.calls, { depth: null })).not.toMatch(/[\da-f]{32}/);
  });

  test("every answer names its request and opens up to the application's pages only", async () => {
    const ask = (origin: string, method = "POST") =>
      gateway.answer(
        new Request("https://learner.test/rest/v1/rpc/none", { method, headers: { origin, apikey: "public" } }),
      );
    const refused = await ask("https://app.test");
    expect(refused.status).toBe(404);
    expect(refused.headers.get("x-tarnel-request-id")).toMatch(/./);
    expect(refused.headers.get("access-control-expose-headers")).toBe("x-tarnel-request-id");
    expect((await ask("https://app.test", "OPTIONS")).headers.get("access-control-allow-headers")).toContain(
      "x-tarnel-course-version",
    );
    expect((await ask("https://evil.example")).headers.has("access-control-allow-origin")).toBe(false);
  });

  test("a faulty wire repeats, delays and replaces", async () => {
    const { client } = await signUp();
    const call = () => client.rpc("cancel_learner_export", { p_request_id: crypto.randomUUID() });
    wire.faults.push({ path: "cancel_learner_export", times: 1, fault: { status: 400, code: "54000" } });
    expect([(await call()).error?.code, (await call()).error]).toEqual(["54000", null]);
    wire.faults.push({ path: "cancel_learner_export", times: 1, fault: "request repeated" });
    expect((await call()).error).toBeNull();
  });
});
