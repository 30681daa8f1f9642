-- A lesson is the same under whatever name its source goes. Before, a source that got a new name paid everybody again.
create or replace function app.grant_lesson_funding(
  p_owner uuid, p_event_id uuid, p_source_id text, p_course_id text, p_lesson_id text
) returns void language plpgsql as $f$
declare
  rule app.funding_rules := app.funding_rule();
  week record;
begin
  if not app.switched_on('lesson funding') or exists (
    select from app.funding_entries where owner_id = p_owner and course_id = p_course_id and lesson_id = p_lesson_id
  ) then return; end if;
  if not exists (select from app.funding_entries where owner_id = p_owner) then
    perform app.book_funding(p_owner, 'opening', rule.opening_cents, p_event_id);
  end if;
  select * into week from app.funding_of_week(p_owner);
  perform app.book_funding(p_owner, 'lesson', case
    when week.paid_today < rule.daily_lesson_limit and week.cents_today + rule.lesson_cents <= rule.daily_cap_cents
    then rule.lesson_cents else 0
  end, p_event_id, p_source_id, p_course_id, p_lesson_id);
  if week.lessons + 1 >= rule.weekly_target and not week.bonus then
    perform app.book_funding(p_owner, 'weekly', rule.weekly_cents, p_event_id);
  end if;
end $f$;
