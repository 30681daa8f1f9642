-- A lesson finished without a network counts for the day on which it was learned. Before, it counted for the day on which the
-- device told of it: a learner who finished one in the evening lost that day of the streak, and found the next lesson closed
-- for all of the next day.

-- When a lesson was completed of which a device tells maybe days later. Its clock may be wrong: what it told soonest shows by how
-- much. The last fourteen days with news from it count, as hundreds of events may come on one, and some learners have no network
-- for several evenings. No device goes back behind what it completed before, or behind its first news.
create function app.true_time(p_owner uuid, p_device uuid, p_time timestamptz, p_now timestamptz) returns timestamptz
language sql stable as $f$
  select least(p_now, greatest(
    p_time + greatest(coalesce(min(delay), p_now - p_time), interval '0'),
    (
      select greatest(min(accepted_at), max(least(occurred_at, accepted_at)) filter (where kind = 'complete'))
      from app.learning_events where owner_id = p_owner and device_id = p_device
    )
  ))
  from (
    -- Completions are kept with their true time already.
    select min(accepted_at - occurred_at) as delay from app.learning_events
    where owner_id = p_owner and device_id = p_device and kind <> 'complete'
    group by app.day(accepted_at) order by app.day(accepted_at) desc limit 14
  ) told
$f$;

create or replace function public.submit_learning_event(p_event app.sent_json, p_generation integer) returns jsonb
language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  now timestamptz := app.now();
  event app.learning_events;
  lesson app.lesson_versions;
  head public.learner_learning_heads;
  happened timestamptz;
begin
  perform app.check_generation(space, p_generation);
  perform app.require(app.is_uuid(p_event -> 'id'));
  select * into event from app.learning_events where owner_id = space.owner_id and id = (p_event ->> 'id')::uuid;
  if found then
    perform app.require(event.lesson_id = p_event ->> 'lessonId' and event.payload = p_event -> 'payload');
    return app.learning_receipt(event, true);
  end if;

  perform app.limit_daily(space.owner_id, 'learning event', 20000);
  select * into lesson from app.lesson_versions
  where course_id = p_event ->> 'courseId' and lesson_id = p_event ->> 'lessonId'
    and content_version = p_event ->> 'contentVersion';
  perform app.require(found, '23503');
  select * into head from public.learner_learning_heads
  where owner_id = space.owner_id and course_id = lesson.course_id and lesson_id = lesson.lesson_id
    and content_version = lesson.content_version;
  if not found then
    head := row(
      space.owner_id, lesson.course_id, lesson.lesson_id, lesson.content_version, 0, 0,
      '{"pageIndex": 0, "matching": {}, "answers": {}, "completed": false, "studyMilliseconds": 0}', '{}', 'none', null,
      now
    );
  end if;
  perform app.require(p_event -> 'expectedRevision' = to_jsonb(head.revision), '40001');
  perform app.require(app.is_learning_event(p_event));

  happened := p_event ->> 'occurredAt';
  if p_event ->> 'kind' = 'complete' then
    perform app.see_course(space.owner_id, lesson.course_id);
    happened := app.true_time(space.owner_id, (p_event ->> 'deviceId')::uuid, happened, now);
    insert into app.study_days values (space.owner_id, app.day(happened)) on conflict do nothing;
  end if;
  head := app.head_after_event(head, lesson, p_event, now);
  update app.learner_spaces set last_sequence = last_sequence + 1 where owner_id = space.owner_id
  returning last_sequence into head.last_sequence;
  insert into public.learner_learning_heads select (head).*
  on conflict (owner_id, course_id, lesson_id, content_version) do update set
    (revision, last_sequence, progress, attempts, completion_source, completed_at, updated_at) = (
      excluded.revision, excluded.last_sequence, excluded.progress, excluded.attempts, excluded.completion_source,
      excluded.completed_at, excluded.updated_at
    );
  insert into app.learning_events values (
    space.owner_id, (p_event ->> 'id')::uuid, (p_event ->> 'deviceId')::uuid, (p_event -> 'sequence')::integer,
    lesson.course_id, lesson.lesson_id, lesson.content_version, p_event ->> 'kind', p_event -> 'payload',
    head.revision - 1, head.revision,
    case p_event ->> 'kind' when 'attempt' then
      (head.attempts -> (p_event #>> '{payload, questionId}') -> -1 -> 'correct')::boolean
    end,
    happened, now
  ) returning * into event;
  return app.learning_receipt(event, false);
end $f$;

create index completions on app.learning_events (owner_id) where kind = 'complete';

-- Completions from before this have the time of the device's clock. One that ran ahead mustn't keep the next lesson closed.
create or replace view app.paced_completions as
  select owner_id, course_id, lesson_id, min(least(occurred_at, accepted_at)) as completed_at from app.learning_events
  where kind = 'complete' and content_version like 'managed:%'
  group by owner_id, course_id, lesson_id, content_version
  union all
  select owner_id, reply ->> 'courseId', concat(reply ->> 'courseId', '-', reply ->> 'lessonId'),
    (reply ->> 'serverTime')::timestamptz
  from app.cloud_events where reply -> 'firstCompletion' = 'true';
