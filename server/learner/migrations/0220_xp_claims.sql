-- XP for completed lessons of published courses. A device first asks whether its completion pays, then claims under the
-- completion's own id. What it was told once it is told again, on whatever day: a lost answer must not turn a paid lesson
-- into an expired one.

insert into app.settings values ('lesson XP', 'true');

create table app.xp_receipts (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  event_id uuid not null,
  receipt jsonb not null,
  primary key (owner_id, event_id)
);

create function app.lesson_task(p_course_id text, p_lesson_id text) returns text language sql immutable as $f$
  select 'lesson-' || md5(p_course_id || '/' || p_lesson_id)
$f$;

-- 20 XP for each of the first five lessons of a day, and 30 more with the third lesson of a week. A lesson pays once,
-- however it was studied; null when it already has.
create function app.award_lesson(p_owner uuid, p_course_id text, p_lesson_id text) returns integer language plpgsql as $f$
declare
  task text := app.lesson_task(p_course_id, p_lesson_id);
  today date := app.day(app.now());
  week date := app.week(today);
  lessons_today integer;
  lessons_of_week integer;
  xp integer;
begin
  if exists (select from app.xp_entries where owner_id = p_owner and source = 'lesson' and source_key = task) then
    return null;
  end if;
  select count(*) filter (where day = today), count(*) into lessons_today, lessons_of_week
  from app.xp_entries where owner_id = p_owner and source = 'lesson' and day between week and today;
  xp := app.award_xp(p_owner, 'lesson', task, case when lessons_today < 5 then 20 else 0 end);
  if lessons_of_week = 2 then xp := xp + app.award_xp(p_owner, 'week', week::text, 30); end if;
  return xp;
end $f$;

-- Whether a completion pays, and if not, why. Devices take every refusal as final.
create function app.claim_reason(p_head public.learner_learning_heads) returns text language sql stable as $f$
  select case
    when coalesce(p_head.completion_source, 'none') = 'none' then 'not-completed'
    when p_head.completion_source = 'imported' then 'imported'
    when not exists (
      select from app.lesson_versions
      where course_id = p_head.course_id and lesson_id = p_head.lesson_id and content_version = p_head.content_version
        and rewarded and course_version is not null
    ) then 'unregistered'
    when exists (
      select from app.xp_entries
      where owner_id = p_head.owner_id and source = 'lesson'
        and source_key = app.lesson_task(p_head.course_id, p_head.lesson_id)
    ) then 'already-claimed'
    when exists (
      select from public.learner_learning_heads
      where owner_id = p_head.owner_id and course_id = p_head.course_id and lesson_id = p_head.lesson_id
        and completed_at < p_head.completed_at
    ) then 'historical'
    when app.day(p_head.completed_at) <> app.day(app.now()) then 'expired'
    else 'eligible'
  end
$f$;

create function public.get_unified_learning_xp_claim(
  p_expected_owner uuid, p_course_id text, p_lesson_id text, p_content_version text, p_generation integer
) returns jsonb language plpgsql stable security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.look_in(p_expected_owner);
  head public.learner_learning_heads;
  reason text;
  eligible boolean;
begin
  perform app.check_generation(space, p_generation);
  perform app.require(app.switched_on('lesson XP'), '55000');
  select * into head from public.learner_learning_heads
  where owner_id = space.owner_id and course_id = p_course_id and lesson_id = p_lesson_id
    and content_version = p_content_version;
  reason := app.claim_reason(head);
  eligible := reason = 'eligible';
  return jsonb_build_object(
    'schemaVersion', 1,
    'policyVersion', 2,
    'ownerId', space.owner_id,
    'generation', space.generation,
    'courseId', p_course_id,
    'lessonId', p_lesson_id,
    'contentVersion', p_content_version,
    'eligible', eligible,
    'reason', reason,
    'taskKind', 'lesson',
    'taskId', case when eligible then app.lesson_task(p_course_id, p_lesson_id) end,
    'taskVersion', case when eligible then 1 end,
    'rewardDay', case when eligible then app.day(app.now()) end,
    'fundingEnabled', false,
    'serverTime', app.now()
  );
end $f$;
grant execute on function public.get_unified_learning_xp_claim to authenticated;

create function public.claim_unified_growth(
  p_event_id uuid, p_expected_owner uuid, p_kind text, p_task_id text, p_payload jsonb, p_expected_day date,
  p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_owner);
  answer jsonb;
  head public.learner_learning_heads;
  reason text;
begin
  perform app.check_generation(space, p_generation);
  select receipt into answer from app.xp_receipts where owner_id = space.owner_id and event_id = p_event_id;
  if found then return answer; end if;

  perform app.require(app.switched_on('lesson XP'), '55000');
  perform app.require(p_expected_day = app.day(app.now()), '40001');
  select heads.* into head
  from app.learning_events
  join public.learner_learning_heads heads using (owner_id, course_id, lesson_id, content_version)
  where owner_id = space.owner_id and id = p_event_id and kind = 'complete';
  perform app.require(
    found and p_kind = 'lesson' and p_payload = '{}' and p_task_id = app.lesson_task(head.course_id, head.lesson_id)
  );
  reason := app.claim_reason(head);
  perform app.require(reason <> 'expired', '40001');
  answer := jsonb_build_object(
    'policyVersion', 2,
    'eventId', p_event_id,
    'kind', p_kind,
    'rewardDay', p_expected_day,
    -- Two devices may both have been told that the lesson pays.
    'xpAwarded', case reason
      when 'eligible' then app.award_lesson(space.owner_id, head.course_id, head.lesson_id)
      else 0
    end,
    'fundingAwardedCents', 0,
    'serverTime', app.now()
  );
  insert into app.xp_receipts values (space.owner_id, p_event_id, answer);
  return answer;
end $f$;
grant execute on function public.claim_unified_growth to authenticated;
