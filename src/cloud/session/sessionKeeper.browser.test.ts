import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { memoryPhone } from "../../platform/memoryPhone.testing";
import { replacePhone } from "../../platform/phone";
import { readSettings } from "../../platform/settings/settings";
import { SignInClient } from "../learner/signInClient";
import { SessionKeeper } from "./sessionKeeper";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({
    VITE_LEARNER_SERVICE_ADDRESS: "https://learner.example",
    VITE_LEARNER_SERVICE_KEY: "public",
  }),
}));

const [ada, bob] = ["00000000-0000-4000-8000-00000000000a", "00000000-0000-4000-8000-00000000000b"];
const sessionOf = (id: string) =>
  Response.json({ access_token: `token of ${id}`, refresh_token: "r", expires_in: 3600, user: { id } });

const opened = vi.fn<(path: string) => Promise<void>>();
/** Operations of the sign-in service in the order in which they were asked for, each with what it answers. */
let answers: Record<string, () => Response | Promise<Response>>;
let asked: string[];
let client: SignInClient;
let keeper: SessionKeeper;
let stop = () => {};

function start(): void {
  client = new SignInClient("session");
  keeper = new SessionKeeper(client);
  stop = keeper.start(opened);
}

beforeEach(() => {
  localStorage.clear();
  opened.mockReset().mockResolvedValue();
  asked = [];
  answers = {
    signup: () => Response.json({ id: ada, identities: [{}] }),
    logout: () => Response.json(null),
    recover: () => Response.json({}),
  };
  vi.spyOn(window, "fetch").mockImplementation(async (input) => {
    const { pathname, searchParams } = new URL(new Request(input).url);
    const operation = searchParams.get("grant_type") ?? pathname.replace("/auth/v1/", "");
    asked.push(operation);
    return answers[operation]!();
  });
});
afterEach(() => {
  stop();
  replacePhone(undefined);
});

test("a phone's mail link opens learning, also when it has started the app", async () => {
  const phone = memoryPhone();
  const link = "com.tarnel.learning://auth/account?code=abc";
  phone.app.launchLink = async () => link;
  replacePhone(phone);
  answers.pkce = () => sessionOf(ada);
  await new SignInClient("session").signUp("ada@example.com", "correct horse battery", "app");
  start();
  phone.openLink(link);
  await expect.poll(() => keeper.state.get()).toMatchObject({ session: { user: { id: ada } }, ready: true });
  expect([asked, opened.mock.calls[0]]).toEqual([["signup", "pkce"], ["/learn"]]);
});

test("an account that is confirmed by the mail's link gets its learner's password, like one confirmed by code", async () => {
  const user = { id: ada, email: "ada@example.com" };
  answers.pkce = answers.verify = () =>
    Response.json({ access_token: "new", refresh_token: "r", expires_in: 3600, user });
  answers.user = () => Response.json(user);
  start();
  for (const confirm of [
    () => client.exchangeCode("abc"),
    () => client.verifySignUpCode("Ada@example.com", "12345678"),
  ]) {
    await client.signUp("Ada@example.com", "correct horse battery", "app");
    await confirm();
  }
  expect(asked).toEqual(["signup", "pkce", "user", "signup", "verify", "user"]);
});

test("a mail link that confirms an address doesn't interrupt whoever is learning", async () => {
  const phone = memoryPhone();
  replacePhone(phone);
  answers.password = () => sessionOf(ada);
  answers.pkce = () => sessionOf(ada);
  answers.user = () => Response.json({ id: ada });
  start();
  await client.signIn("ada@example.com", "correct horse battery");
  const seen = vi.fn<() => void>(() =>
    expect(keeper.state.get()).toMatchObject({ session: { user: { id: ada } }, ready: true }),
  );
  const stopWatching = keeper.state.subscribe(seen);

  await client.changeEmail("ada@new.example", "app");
  phone.openLink("com.tarnel.learning://auth/account?code=abc");
  await expect.poll(() => asked.at(-1)).toBe("pkce");
  await client.changeEmail("ada@other.example", "app");
  answers.pkce = () => Promise.reject(new TypeError("Failed to fetch"));
  phone.openLink("com.tarnel.learning://auth/account?code=def");
  await expect.poll(() => keeper.state.get().error).toContain("学习者登录链接无法恢复");
  expect(opened).not.toHaveBeenCalled();
  expect(seen).toHaveBeenCalled();
  stopWatching();
});

test("whoever signs in while a link is being exchanged stays signed in, and the link's session ends", async () => {
  start();
  await client.signUp("ada@example.com", "correct horse battery", "app");
  let finish: (answer: Response) => void = () => {};
  answers.pkce = () => new Promise((answer) => (finish = answer));
  answers.password = () => sessionOf(bob);
  const exchange = client.exchangeCode("abc");
  await client.signIn("bob@example.com", "correct horse battery");
  finish(sessionOf(ada));
  expect(await exchange).toBeUndefined();
  expect(client.storedSession()?.user.id).toBe(bob);
  await expect.poll(() => asked.at(-1)).toBe("logout");
});

test("forgetting a deleted learner leaves whoever waits for a mail their link", async () => {
  answers.pkce = () => sessionOf(ada);
  start();
  await client.signUp("ada@example.com", "correct horse battery", "app");
  client.signOutHere(bob);
  await client.exchangeCode("abc");
  expect(client.storedSession()?.user.id).toBe(ada);
});

test("a mail that is asked for while the last one's link is exchanged gets a link that works", async () => {
  start();
  await client.signUp("ada@example.com", "correct horse battery", "app");
  let finish: (answer: Response) => void = () => {};
  answers.pkce = () => new Promise((answer) => (finish = answer));
  const exchange = client.exchangeCode("abc");
  await client.sendRecoveryMail("ada@example.com", "app");
  finish(sessionOf(ada));
  await exchange;
  answers.pkce = () => sessionOf(ada);
  expect(client.isRecovering((await client.exchangeCode("def"))!)).toBe(true);
});

test("whoever signs in elsewhere while a mail link leads to learning is the one who is here", async () => {
  answers = { pkce: () => sessionOf(ada) };
  localStorage.setItem("session-code-verifier", "secret/signup");
  client = new SignInClient("session");
  keeper = new SessionKeeper(client, client.exchangeCode("abc"));
  opened.mockImplementation(async () => {
    const stored = JSON.parse(localStorage.getItem("session")!) as object;
    localStorage.setItem("session", JSON.stringify({ ...stored, user: { id: bob } }));
    window.dispatchEvent(new StorageEvent("storage", { key: "session" }));
  });
  stop = keeper.start(opened);
  await expect.poll(() => keeper.state.get().ready).toBe(true);
  expect(keeper.state.get().session?.user.id).toBe(bob);
});

test("after a learner has signed out, nobody goes on before the questionnaire is open", async () => {
  answers.password = () => sessionOf(ada);
  start();
  await expect.poll(() => keeper.state.get().ready).toBe(true);
  await client.signIn("ada@example.com", "correct horse battery");
  opened.mockRejectedValueOnce(new Error("…"));
  await client.signOut();
  await expect.poll(() => keeper.state.get().error).toBe("尚未打开问卷，请重试。账号学习记录已保留。");
  expect(keeper.state.get()).toMatchObject({ session: null, ready: false });
  await keeper.retry();
  expect([keeper.state.get().ready, opened.mock.lastCall]).toEqual([true, ["/onboarding"]]);
});

test("a page that comes back from the browser's memory notices that its learner has signed out elsewhere", async () => {
  answers.password = () => sessionOf(ada);
  start();
  await client.signIn("ada@example.com", "correct horse battery");
  localStorage.clear();
  window.dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true }));
  await expect.poll(() => opened.mock.lastCall).toEqual(["/onboarding"]);
});

test("without a network the device's own word counts, until the service knows better", async () => {
  const session = { access_token: "old", refresh_token: "r", expires_at: 0, user: { id: ada } };
  localStorage.setItem("session", JSON.stringify(session));
  answers.refresh_token = () => Promise.reject(new TypeError("Failed to fetch"));
  start();
  await expect.poll(() => keeper.state.get()).toMatchObject({ session, ready: true });
  const connection = vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  const before = performance.now();
  await expect(client.currentSession()).rejects.toThrow("no answer");
  // Pages show that long that they are reading.
  expect(performance.now() - before).toBeLessThan(5000);
  connection.mockRestore();
  answers.refresh_token = () => Response.json({ error_code: "refresh_token_not_found" }, { status: 400 });
  expect(await client.currentSession()).toBeNull();
  await expect.poll(() => opened.mock.lastCall).toEqual(["/onboarding"]);
});

test("a service that can't be reached ends neither the session nor a sign-out", async () => {
  answers.password = () => sessionOf(ada);
  answers.logout = () => Response.json({}, { status: 503 });
  start();
  await client.signIn("ada@example.com", "correct horse battery");
  await expect(client.signOut()).rejects.toThrow("503");
  expect(client.storedSession()?.user.id).toBe(ada);

  client.distrust(client.storedSession()!);
  answers.refresh_token = () => Response.json({ error_code: "refresh_token_not_found" }, { status: 400 });
  expect(await client.currentSession()).toBeNull();
  expect(client.storedSession()).toBeNull();
});

test("a gate that no longer knows the page's key ends no session, and keeps nobody from signing out", async () => {
  const session = { access_token: "old", refresh_token: "r", expires_at: 0, user: { id: ada } };
  localStorage.setItem("session", JSON.stringify(session));
  answers.refresh_token = () => Response.json({ message: "Invalid API key" }, { status: 401 });
  start();
  await expect.poll(() => keeper.state.get()).toMatchObject({ session, ready: true });
  asked = [];
  await expect(client.currentSession()).rejects.toThrow("401");
  expect(asked).toEqual(["refresh_token"]);
  answers.logout = answers.refresh_token;
  await client.signOut();
  expect(client.storedSession()).toBeNull();
});

test("whoever can't sign in because the device is full reads so", async () => {
  answers.password = () => sessionOf(ada);
  start();
  const storage = vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new DOMException("Full", "QuotaExceededError");
  });
  await expect(client.signIn("ada@example.com", "correct horse battery")).rejects.toThrow("请检查设备存储");
  storage.mockRestore();
});

test("a password counts as changed when the service has it already, as after a lost answer", async () => {
  answers.password = () => sessionOf(ada);
  start();
  await client.signIn("ada@example.com", "correct horse battery");
  const refuse = (error_code: string) => () => Response.json({ error_code }, { status: 422 });
  answers.user = refuse("same_password");
  await client.changePassword("a new long password");
  answers.user = refuse("weak_password");
  await expect(client.changePassword("password1234")).rejects.toThrow("weak_password");
});
