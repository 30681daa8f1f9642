import { setTimeout as wait } from "node:timers/promises";
import { restRefusal } from "./refusal";

/** What goes wrong with requests whose path contains the text, until it has happened `times` times. */
export interface WireFault {
  path: string;
  times: number;
  fault: "request lost" | "answer lost" | "request repeated" | { delay: number } | { status: number; code: string };
}

/** A connection as learners have it. Tests and journeys add the faults; a server that anyone relies on has none. */
export class Wire {
  readonly faults: WireFault[] = [];

  /** A lost connection is `Response.error()`: the caller of the gateway cuts the connection then. */
  async carry(request: Request, answer: (request: Request) => Promise<Response>): Promise<Response> {
    const { pathname } = new URL(request.url);
    const found = this.faults.find(({ path, times }) => times > 0 && pathname.includes(path));
    if (!found) return answer(request);
    found.times -= 1;
    switch (found.fault) {
      case "request lost":
        return Response.error();
      case "answer lost":
        await answer(request);
        return Response.error();
      case "request repeated":
        await answer(request.clone());
        return answer(request);
      default:
        if ("code" in found.fault)
          return restRefusal(found.fault.status, found.fault.code, "A fault made for a test.").toResponse();
        await wait(found.fault.delay);
        return answer(request);
    }
  }
}
