-- Published courses open one new lesson a day. Every learner has one card that opens the next at once, and one that covers
-- a missed day of study. Uses outlive an erase, so no card comes back.

create table app.card_uses (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  kind text not null check (kind in ('acceleration', 'protection')),
  request_id uuid not null,
  course_id text,
  lesson_id text,
  -- The day it was used on; for a protection the day before, which it covers.
  date date not null,
  used_at timestamptz not null,
  primary key (owner_id, kind),
  unique (owner_id, request_id)
);

-- The lessons that a learner could reach when the course was first seen here. They stay open whatever the pace.
create table app.course_sights (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  course_id text not null,
  open_lesson_ids text[] not null,
  primary key (owner_id, course_id)
);
select app.erase_with_space('app.course_sights');

create function app.request_header(p_name text) returns text language sql stable as $f$
  select nullif(current_setting('request.headers', true), '')::json ->> p_name
$f$;

-- The version of a course that the device has, or the newest. A course that was published again without a change keeps its
-- lessons registered under the earlier version.
create function app.course_version(p_course_id text) returns integer language sql stable as $f$
  select max(course_version) from app.lesson_versions
  where course_id = p_course_id and course_version <= coalesce(
    substring(app.request_header('x-tarnel-course-version') from '^[0-9]{1,9}$')::integer, 999999999
  )
$f$;

create function app.completed_lessons(p_owner uuid) returns text[] language sql stable as $f$
  select coalesce(array_agg(distinct lesson_id), '{}') from public.learner_learning_heads
  where owner_id = p_owner and completion_source <> 'none'
$f$;

-- Keeps what is reachable at the first sight of a course. Must run before the completion of one of its lessons counts, or
-- that would open the next lesson for good.
create function app.see_course(p_owner uuid, p_course_id text) returns void language plpgsql as $f$
declare
  version integer;
  completed text[];
begin
  if exists (select from app.course_sights where owner_id = p_owner and course_id = p_course_id) then return; end if;
  version := app.course_version(p_course_id);
  if version is null then return; end if;
  completed := app.completed_lessons(p_owner);
  insert into app.course_sights values (p_owner, p_course_id, array(
    select lesson_id from app.lesson_versions lesson
    where course_id = p_course_id and course_version = version and (requires <@ completed or exists (
      select from public.learner_learning_heads begun
      where owner_id = p_owner and begun.course_id = p_course_id and begun.lesson_id = lesson.lesson_id
    ))
  ));
end $f$;

-- Whether the learner may start the lesson now. The first reason that matches decides.
create function app.lesson_access(p_owner uuid, p_course_id text, p_lesson_id text) returns jsonb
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
  from public.learner_learning_heads
  where owner_id = p_owner and course_id = p_course_id and completion_source = 'validated'
    and content_version like 'managed:%';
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

-- Only yesterday can be covered, between two days of study.
create function app.protection_refusal(p_owner uuid, p_today date) returns text language plpgsql stable as $f$
declare
  studied date[] := array(select day from app.study_days where owner_id = p_owner and day > p_today - 3);
  covered date := (select date from app.card_uses where owner_id = p_owner and kind = 'protection');
begin
  return case
    when p_today <> all (studied) then 'no-today-learning'
    when p_today - 1 = any (studied) then 'already-studied'
    when p_today - 1 = covered then 'already-protected'
    when p_today - 2 <> all (studied) then 'no-prior-streak'
    when covered is not null then 'no-card'
  end;
end $f$;

create function app.card_reply(p_space app.learner_spaces, p_content jsonb) returns jsonb language sql stable as $f$
  select p_content || jsonb_build_object(
    'schemaVersion', 1,
    'ownerId', p_space.owner_id,
    'generation', p_space.generation,
    'serverNow', app.now(),
    'today', app.day(app.now())
  )
$f$;

create function app.card_wallet(p_space app.learner_spaces) returns jsonb language plpgsql stable as $f$
declare
  today date := app.day(app.now());
  refusal text := app.protection_refusal(p_space.owner_id, today);
  uses jsonb := (
    select coalesce(jsonb_agg(jsonb_build_object(
      'requestId', request_id, 'kind', kind, 'courseId', course_id, 'lessonId', lesson_id, 'date', date, 'usedAt', used_at
    ) order by used_at), '[]')
    from app.card_uses where owner_id = p_space.owner_id
  );
begin
  return app.card_reply(p_space, jsonb_build_object(
    'revision', jsonb_array_length(uses),
    'timezone', 'Asia/Shanghai',
    'balances', jsonb_build_object(
      'acceleration', case when uses @> '[{"kind": "acceleration"}]' then 0 else 1 end,
      'protection', case when uses @> '[{"kind": "protection"}]' then 0 else 1 end
    ),
    'uses', uses,
    'realStudyDates', array(select day from app.study_days where owner_id = p_space.owner_id and day <= today order by day),
    'protectionEligibility', jsonb_build_object(
      'eligible', refusal is null,
      'reason', coalesce(refusal, 'eligible'),
      'date', case when refusal is null then today - 1 end
    )
  ));
end $f$;

create function public.get_learning_cards(p_expected_owner uuid, p_generation integer) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare space app.learner_spaces := app.look_in(p_expected_owner);
begin
  perform app.check_generation(space, p_generation);
  return app.card_wallet(space);
end $f$;
grant execute on function public.get_learning_cards to authenticated;

create function public.get_learning_card_access(
  p_course_id text, p_lesson_id text, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare space app.learner_spaces := app.enter(p_expected_owner);
begin
  perform app.check_generation(space, p_generation);
  return app.card_reply(space, app.lesson_access(space.owner_id, p_course_id, p_lesson_id));
end $f$;
grant execute on function public.get_learning_card_access to authenticated;

create function public.use_learning_card(
  p_kind text, p_request_id uuid, p_course_id text, p_lesson_id text, p_expected_revision integer,
  p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_owner);
  today date := app.day(app.now());
  earlier app.card_uses;
begin
  perform app.check_generation(space, p_generation);
  select * into earlier from app.card_uses where owner_id = space.owner_id and request_id = p_request_id;
  if found then
    perform app.require((earlier.kind, earlier.lesson_id) is not distinct from (p_kind, p_lesson_id));
    return app.card_wallet(space);
  end if;
  perform app.require(
    p_expected_revision = (select count(*) from app.card_uses where owner_id = space.owner_id), '40001'
  );
  perform app.require(p_request_id is not null);
  if p_kind = 'acceleration' then
    perform app.require(
      (app.lesson_access(space.owner_id, p_course_id, p_lesson_id) ->> 'canAccelerate')::boolean, '55000'
    );
  else
    perform app.require(p_kind = 'protection' and p_course_id is null and p_lesson_id is null);
    perform app.require(app.protection_refusal(space.owner_id, today) is null, '55000');
  end if;
  insert into app.card_uses values (
    space.owner_id, p_kind, p_request_id, p_course_id, p_lesson_id,
    case p_kind when 'protection' then today - 1 else today end, app.now()
  );
  return app.card_wallet(space);
end $f$;
grant execute on function public.use_learning_card to authenticated;
