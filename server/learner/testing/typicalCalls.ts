import { randomUUID } from "node:crypto";

type Call = [procedure: string, parameters: Record<string, unknown>];

/** Every procedure as a learner's device calls it in an open first space. Requests are new each time. */
export function typicalCalls(_owner: string): Call[] {
  const request = () => ({ p_request_id: randomUUID(), p_generation: 0 });
  return [
    ["get_learner_data_status", {}],
    ["start_learner_export", request()],
    ["read_learner_export", { ...request(), p_section: "events", p_after: 0 }],
    ["cancel_learner_export", { p_request_id: randomUUID() }],
    ["erase_learner_data", { ...request(), p_expected_stamp: "0".repeat(64) }],
    ["reopen_learner_data", request()],
  ];
}
