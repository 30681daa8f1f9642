import { expect, test } from "vitest";
import { onEachDatabase } from "./testing/backend";

onEachDatabase("learning spaces", (backend) => {
  test("a learner reads own rows only", async () => {
    const [ada, ben] = [backend.learner(), backend.learner()];
    for (const { id } of [ada, ben]) {
      await backend.query("insert into app.learner_spaces (owner_id) values ($1)", [id]);
      await backend.query(
        `insert into public.learner_preferences (owner_id, kind, revision, value) values ($1, 'entry', 1, '{"version": 1}')`,
        [id],
      );
    }
    expect(await ada.read("learner_preferences", "select=owner_id,kind")).toEqual([
      { owner_id: ada.id, kind: "entry" },
    ]);
    expect(await ada.read("learner_preferences", `owner_id=eq.${ben.id}`)).toEqual([]);
  });
});
