-- Simulated dollars are for what is learned from now on. Before, a lesson that was completed on a device, or while lessons paid
-- nothing yet, paid when it was completed once more in cloud mode.
create or replace function app.grant_lesson_funding(
  p_owner uuid, p_event_id uuid, p_source_id text, p_course_id text, p_lesson_id text
) returns void language plpgsql as $f$
declare
  full_id text := concat(p_course_id, '-', p_lesson_id);
  rule app.funding_rules := app.funding_rule();
  week record;
begin
  if not app.switched_on('lesson funding') or full_id = any (app.completed_lessons(p_owner)) or exists (
    select from app.funding_entries where owner_id = p_owner and course_id = p_course_id and lesson_id = p_lesson_id
  ) or exists (
    -- These outlive an erase. The one of this completion is as old as it is.
    select from app.xp_entries
    where owner_id = p_owner and source = 'lesson' and source_key = app.lesson_task(p_course_id, full_id)
      and created_at < app.now()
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
