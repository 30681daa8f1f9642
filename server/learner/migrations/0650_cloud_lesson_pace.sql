-- A lesson completed in cloud mode opens the next one there, at the same pace as on devices. Before, whoever studied in the
-- cloud alone never got beyond the first lesson of a course.

create index cloud_completions on app.cloud_events (owner_id) where reply -> 'firstCompletion' = 'true';

create view app.paced_completions as
  select owner_id, course_id, lesson_id, completed_at from public.learner_learning_heads
  where completion_source = 'validated' and content_version like 'managed:%'
  union all
  select owner_id, reply ->> 'courseId', concat(reply ->> 'courseId', '-', reply ->> 'lessonId'),
    (reply ->> 'serverTime')::timestamptz
  from app.cloud_events where reply -> 'firstCompletion' = 'true';

create or replace function app.completed_lessons(p_owner uuid) returns text[] language sql stable as $f$
  select coalesce(array_agg(distinct lesson_id), '{}') from (
    select lesson_id from public.learner_learning_heads where owner_id = p_owner and completion_source <> 'none'
    union all select lesson_id from app.paced_completions where owner_id = p_owner
  ) completed
$f$;

-- Whether the learner may start the lesson now. The first reason that matches decides.
create or replace function app.lesson_access(p_owner uuid, p_course_id text, p_lesson_id text) returns jsonb
language plpgsql as $f$
declare
  completed text[] := app.completed_lessons(p_owner);
  required text[];
  next_day timestamptz;
  reason text;
begin
  select requires into required from app.lesson_versions
  where course_id = p_course_id and lesson_id = p_lesson_id and course_version = app.course_version(p_course_id);
  perform app.require(found);
  perform app.see_course(p_owner, p_course_id);
  -- The learner's own midnight opens the next lesson. Built-in lessons have no pace, and imported ones no day.
  select app.next_midnight(max(completed_at), app.request_header('x-tarnel-course-time-zone')) into next_day
  from app.paced_completions where owner_id = p_owner and course_id = p_course_id;
  reason := case
    when p_lesson_id = any (completed) then 'completed'
    when not required <@ completed then 'prerequisite'
    when exists (
      select from app.course_sights
      where owner_id = p_owner and course_id = p_course_id and p_lesson_id = any (open_lesson_ids)
    ) then 'legacy'
    when exists (
      select from app.card_uses where owner_id = p_owner and course_id = p_course_id and lesson_id = p_lesson_id
    ) then 'accelerated'
    when next_day is null then 'first'
    when next_day <= app.now() then 'ready'
    else 'daily-limit'
  end;
  return jsonb_build_object(
    'courseId', p_course_id,
    'lessonId', p_lesson_id,
    'allowed', reason not in ('prerequisite', 'daily-limit'),
    'canAccelerate', reason = 'daily-limit' and not exists (
      select from app.card_uses where owner_id = p_owner and kind = 'acceleration'
    ),
    'reason', reason,
    'nextUnlockAt', case reason when 'daily-limit' then next_day end
  );
end $f$;
