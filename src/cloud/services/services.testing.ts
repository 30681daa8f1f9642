import { beforeEach, vi } from "vitest";
import { readSettings } from "../../platform/settings/settings";

type Answer = (request: Request) => Response | Promise<Response>;

export const learner = "00000000-0000-4000-8000-000000000001";
const learnerService = "https://learner.example";

/** Takes the place of the settings of this build. */
export const builtSettings = {
  settings: readSettings({
    VITE_LEARNER_SERVICE_ADDRESS: learnerService,
    VITE_LEARNER_SERVICE_KEY: "public",
    VITE_ANALYSIS_SERVICE_ADDRESS: "/api/analysis/",
    VITE_ANALYSIS_READS_CHARTS: "true",
    VITE_TOOL_SERVICE_ADDRESS: "/api/tools",
  }),
};

/** The services that the page asks. A test says how they answer, and sees what they were asked. */
export function standInServices() {
  const services = { answer: (() => new Response("", { status: 404 })) as Answer, requests: [] as Request[] };
  beforeEach(() => {
    services.requests = [];
    signIn(learner, "token");
    vi.spyOn(window, "fetch").mockImplementation(async (input, init) => {
      const request = new Request(input, init);
      if (request.url.startsWith(`${learnerService}/auth/`)) return Response.json(sessionOf(learner, "renewed"));
      services.requests.push(request.clone());
      return Promise.race([services.answer(request), abortOf(request)]);
    });
  });
  return services;
}

/** A second of waiting takes a millisecond. */
export function hurryTimeouts() {
  const timeout = AbortSignal.timeout.bind(AbortSignal);
  vi.spyOn(AbortSignal, "timeout").mockImplementation((milliseconds) => timeout(milliseconds / 1000));
}

export function signIn(id: string, token: string) {
  const key = `tarnel-learner-auth-v1:${encodeURIComponent(learnerService)}`;
  localStorage.setItem(key, JSON.stringify(sessionOf(id, token)));
}

function abortOf({ signal }: Request): Promise<never> {
  return new Promise((_, fail) => signal.addEventListener("abort", () => fail(signal.reason)));
}

function sessionOf(id: string, access_token: string) {
  const expires_at = Math.floor(Date.now() / 1000) + 3600;
  return { access_token, refresh_token: "refresh", expires_in: 3600, expires_at, user: { id } };
}
