import { randomUUID } from "node:crypto";
import { shanghaiDayKey } from "../../../src/domain/base/instants";
import { defaultLearnerPreferences } from "../../../src/domain/entry/displayPreferences";
import { completion, publishedLesson } from "./lessons";

type Call = [procedure: string, parameters: Record<string, unknown>];

/** Every procedure as a learner's device calls it in an open first space. Requests are new each time. */
export function typicalCalls(owner: string): Call[] {
  const request = () => ({ p_request_id: randomUUID(), p_generation: 0 });
  const owned = { p_expected_owner: owner, p_generation: 0 };
  const ownedRequest = () => ({ ...request(), p_expected_owner: owner });
  return [
    ["get_learner_data_status", {}],
    ["start_learner_export", request()],
    ["read_learner_export", { ...request(), p_section: "events", p_after: 0 }],
    ["cancel_learner_export", { p_request_id: randomUUID() }],
    ["erase_learner_data", { ...request(), p_expected_stamp: "0".repeat(64) }],
    ["reopen_learner_data", request()],
    ["save_learner_profile", { ...request(), p_profile: profile, p_expected_revision: 0 }],
    ["save_learner_profile_document", { ...request(), p_document: profileDocument, p_expected_revision: 0 }],
    [
      "save_learner_preference",
      { ...request(), p_kind: "entry", p_value: { version: 1, answers: { start: 0 } }, p_expected_revision: 0 },
    ],
    ["submit_learning_event", { p_event: completion(publishedLesson("basics", "day-1")), p_generation: 0 }],
    ["submit_learning_event", { ...cloudLesson(owner), ...firstStep(), p_expected_revision: 0 }],
    ["get_learner_lesson_progress", cloudLesson(owner)],
    ["get_learner_funding", { p_before_sequence: null, p_expected_user_id: owner }],
    [
      "get_unified_learning_xp_claim",
      { ...owned, p_course_id: "basics", p_lesson_id: "basics-day-1", p_content_version: "managed:1" },
    ],
    [
      "claim_unified_growth",
      {
        ...owned,
        p_event_id: randomUUID(),
        p_kind: "lesson",
        p_task_id: "lesson-1",
        p_payload: {},
        p_expected_day: shanghaiDayKey(Date.now()),
      },
    ],
    ["save_practice_result", practiceResult(owner)],
    ["list_practice_results", { p_generation: 0 }],
    ["delete_practice_case", { p_case_id: randomUUID(), p_expected_revision: 1, p_generation: 0 }],
    ["get_growth_status", { p_expected_owner: owner }],
    ["get_learner_growth", { p_expected_user_id: owner }],
    [
      "claim_learner_checkin",
      {
        p_event_id: randomUUID(),
        p_expected_user_id: owner,
        p_expected_reward_date: shanghaiDayKey(Date.now()),
      },
    ],
    ["get_learning_cards", owned],
    ["get_learning_card_access", { ...owned, p_course_id: "basics", p_lesson_id: "basics-day-1" }],
    [
      "use_learning_card",
      { ...ownedRequest(), p_kind: "protection", p_course_id: null, p_lesson_id: null, p_expected_revision: 0 },
    ],
    ["get_total_xp_leaderboard_v2", owned],
    ["get_total_xp_leaderboard_photo", { ...owned, p_photo_key: "0".repeat(32) }],
    ["get_total_xp_leaderboard_preference", owned],
    ["set_total_xp_leaderboard_preference", { ...owned, p_alias: "学习者", p_opt_in: true, p_expected_revision: 0 }],
    ["get_learning_weekly_preference", owned],
    ["set_learning_weekly_preference", { ...owned, p_alias: "学习者", p_opt_in: false, p_expected_revision: 0 }],
    ["get_tarnel_paper_account", { p_expected_owner: owner }],
    ["get_tarnel_paper_learning", { p_expected_owner: owner }],
    ["export_tarnel_paper_account", { p_expected_owner: owner }],
    ["open_tarnel_paper_account", { ...ownedRequest(), p_independent: true }],
    ["preview_tarnel_paper_order", { ...ownedRequest(), p_symbol: "AAPL", p_side: "buy", p_quantity: 1 }],
    ["confirm_tarnel_paper_order", { ...ownedRequest(), p_order_id: randomUUID() }],
    ["cancel_tarnel_paper_order", { ...ownedRequest(), p_order_id: randomUUID() }],
    ["advance_tarnel_paper_scenario", { ...ownedRequest(), p_expected_revision: 1 }],
    ["preview_tarnel_paper_correction", { ...ownedRequest(), p_order_id: randomUUID(), p_reason: "核对后反转" }],
    ["confirm_tarnel_paper_correction", { ...ownedRequest(), p_preview_id: randomUUID(), p_confirm: true }],
    [
      "save_tarnel_paper_review",
      {
        ...ownedRequest(),
        p_review_id: randomUUID(),
        p_expected_revision: 0,
        p_order_id: null,
        p_valuation_sequence: 1,
        p_note: "费用不小",
      },
    ],
  ];
}

const profile = {
  displayName: "学习者",
  avatar: "plant",
  language: "zh-CN",
  timeZone: "Asia/Shanghai",
  studyNotifications: true,
  rewardNotifications: false,
};
const profileDocument = { displayName: "学习者", profileAvatar: "plant", preferences: defaultLearnerPreferences };

function cloudLesson(owner: string) {
  return {
    p_source_id: "main",
    p_course_id: "basics",
    p_version: 1,
    p_lesson_id: "day-1",
    p_expected_user_id: owner,
  };
}

function firstStep() {
  return {
    p_event_id: randomUUID(),
    p_kind: "step",
    p_payload: { stepIndex: 0 },
    p_expected_content_origin: "https://courses.test",
  };
}

function practiceResult(owner: string) {
  const scope = { projectUrl: "https://learner.test", ownerId: owner, generation: 0 };
  const document = { schemaVersion: 1, caseId: randomUUID(), requestId: randomUUID(), version: 1, scope };
  return { p_document: document, p_expected_revision: 0, p_request_id: document.requestId, p_generation: 0 };
}
