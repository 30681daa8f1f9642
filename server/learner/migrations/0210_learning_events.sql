-- What learners do in lessons arrives as events, one at a time. Each moves the head of its lesson, at the content version
-- that was studied, to the next revision; devices read the heads back.

create function app.is_uuid(p_value jsonb) returns boolean language sql immutable as $f$
  select coalesce(p_value #>> '{}' ~ '^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$', false)
$f$;

create function app.is_time(p_value jsonb) returns boolean language plpgsql stable as $f$
declare written text := p_value #>> '{}';
begin
  return coalesce(
    written ~ '^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d{1,6})?(Z|[+-]\d\d:\d\d)$' and isfinite(written::timestamptz), false
  );
exception when datetime_field_overflow or invalid_datetime_format then
  return false;
end $f$;

create function app.is_selection(p_value jsonb) returns boolean language sql immutable as $f$
  select case jsonb_typeof(p_value)
    when 'array' then (
      select count(*) <= 100 and coalesce(bool_and(app.is_text(choice, 0, 4000)), true)
      from jsonb_array_elements(p_value) choice
    )
    else false
  end
$f$;

-- Where a learner stands in a lesson: the members pageIndex, matching and answers, maybe among others.
create function app.is_place(p_value jsonb) returns boolean language sql immutable as $f$
  select case
    when jsonb_typeof(p_value -> 'matching') = 'object' and jsonb_typeof(p_value -> 'answers') = 'object' then
      app.is_integer(p_value -> 'pageIndex', 0, 2000)
      and (
        select count(*) <= 200 and coalesce(bool_and(char_length(label) <= 2000 and app.is_text(answer, 0, 2000)), true)
        from jsonb_each(p_value -> 'matching') pair(label, answer)
      )
      and (
        select count(*) <= 500 and coalesce(bool_and(char_length(question) <= 300 and app.is_selection(answer)), true)
        from jsonb_each(p_value -> 'answers') given(question, answer)
      )
    else false
  end
$f$;

create function app.are_imported_attempts(p_value jsonb) returns boolean language sql stable as $f$
  select case jsonb_typeof(p_value)
    when 'object' then (
      select count(*) <= 500 and coalesce(bool_and(case jsonb_typeof(attempts)
        when 'array' then (
          select count(*) <= 100 and coalesce(bool_and(
            app.has_members(attempt, '{answer, attemptedAt}')
            and app.is_selection(attempt -> 'answer') and app.is_time(attempt -> 'attemptedAt')
          ), true)
          from jsonb_array_elements(attempts) attempt
        )
        else false
      end), true)
      from jsonb_each(p_value) given(question, attempts)
    )
    else false
  end
$f$;

create function app.is_learning_event(p_event jsonb) returns boolean language sql stable as $f$
  select coalesce(
    app.has_members(p_event, '{courseId, lessonId, contentVersion, occurredAt, kind, payload, id, deviceId, sequence,
      expectedRevision}')
    -- Devices send up to 100,000 bytes; this text has spaces between them.
    and octet_length(p_event::text) <= 150000
    and app.is_time(p_event -> 'occurredAt')
    and app.is_uuid(p_event -> 'deviceId')
    and app.is_integer(p_event -> 'sequence', 1, 999999999)
    and (
      select case p_event ->> 'kind'
        when 'position' then app.has_members(payload, '{pageIndex, matching, answers}') and app.is_place(payload)
        when 'attempt' then
          app.has_members(payload, '{questionId, answer}')
          and app.is_text(payload -> 'questionId', 0, 300) and app.is_selection(payload -> 'answer')
        when 'study' then
          app.has_members(payload, '{milliseconds}') and app.is_integer(payload -> 'milliseconds', 1, 300000)
        when 'complete' then app.has_members(payload, '{pageIndex, matching, answers}') and app.is_place(payload)
        when 'import' then
          app.has_members(payload, '{pageIndex, matching, answers, completed, studyMilliseconds, attempts, sourceKey}',
            '{historicalCompletedAt}')
          and app.is_place(payload)
          and jsonb_typeof(payload -> 'completed') = 'boolean'
          and app.is_integer(payload -> 'studyMilliseconds', 0, 31536000000)
          and app.are_imported_attempts(payload -> 'attempts')
          and payload ->> 'sourceKey' ~ '^[0-9a-f]{64}$'
          and (not payload ? 'historicalCompletedAt' or app.is_time(payload -> 'historicalCompletedAt'))
      end
      from (select p_event -> 'payload' as payload) event
    ),
    false
  )
$f$;

-- Whether the lesson's pages let a learner answer so.
create function app.is_offered_answer(p_question jsonb, p_answer jsonb) returns boolean language sql immutable as $f$
  select case jsonb_typeof(p_answer)
    when 'array' then (
      select count(*) > 0 and count(*) = count(distinct choice) and p_answer <@ (p_question -> 'choices')
      from jsonb_array_elements(p_answer) choice
    )
    else false
  end
$f$;

-- Grades as devices do: the order counts only where the task is to put choices in order.
create function app.is_right(p_question jsonb, p_answer jsonb) returns boolean language sql immutable as $f$
  select coalesce(case p_question ->> 'kind'
    when 'multi' then
      jsonb_array_length(p_answer) = jsonb_array_length(p_question -> 'answer') and p_answer @> (p_question -> 'answer')
    else p_answer = p_question -> 'answer'
  end, false)
$f$;

-- Null for an answer that the lesson doesn't offer: a hundred of any size would swell every later reply.
create function app.graded_attempt(
  p_lesson app.lesson_versions, p_question_id text, p_answer jsonb, p_at timestamptz
) returns jsonb language sql immutable as $f$
  select jsonb_build_object('answer', p_answer, 'correct', app.is_right(question, p_answer), 'attemptedAt', p_at)
  from jsonb_array_elements(p_lesson.questions) question
  where question ->> 'id' = p_question_id and app.is_offered_answer(question, p_answer)
$f$;

-- Adds what a guest answered before signing up. The same answer at the same time counts once.
create function app.with_imported_attempts(p_attempts jsonb, p_imported jsonb, p_lesson app.lesson_versions) returns jsonb
language sql immutable as $f$
  select p_attempts || coalesce(jsonb_object_agg(question_id, (
    select jsonb_agg(attempt order by at, place) from (
      select * from (
        select distinct on (at, attempt -> 'answer') * from (
          select attempt, (attempt ->> 'attemptedAt')::timestamptz as at, place
          from jsonb_array_elements(p_attempts -> question_id) with ordinality known(attempt, place)
          union all
          select app.graded_attempt(p_lesson, question_id, attempt -> 'answer', (attempt ->> 'attemptedAt')::timestamptz)
            || '{"source": "imported"}', (attempt ->> 'attemptedAt')::timestamptz, 100 + place
          from jsonb_array_elements(imported) with ordinality brought(attempt, place)
        ) attempts order by at, attempt -> 'answer', place
      ) different order by at desc, place desc limit 100
    ) latest
  )), '{}')
  from jsonb_each(p_imported) given(question_id, imported) where imported <> '[]'
$f$;

create function app.are_right_pairs(p_matching jsonb, p_pairs jsonb) returns boolean language sql immutable as $f$
  select not exists (
    select from jsonb_array_elements(p_matching) pair
    where p_pairs -> (pair ->> 'label') is distinct from pair -> 'answer'
  )
$f$;

-- A lesson that pays XP asks for everything in it, whether answered at the end or on the way.
create function app.is_passed(p_lesson app.lesson_versions, p_place jsonb, p_attempts jsonb) returns boolean
language sql immutable as $f$
  select not p_lesson.rewarded or (
    not exists (
      select from jsonb_array_elements(p_lesson.questions) question
      where not app.is_right(question, p_place -> 'answers' -> (question ->> 'id'))
        and not coalesce(p_attempts -> (question ->> 'id') @> '[{"correct": true}]', false)
    ) and app.are_right_pairs(p_lesson.matching, p_place -> 'matching')
  )
$f$;

create function app.head_after_event(
  p_head public.learner_learning_heads, p_lesson app.lesson_versions, p_event jsonb, p_now timestamptz
) returns public.learner_learning_heads language plpgsql as $f$
declare
  payload jsonb := p_event -> 'payload';
  place jsonb := jsonb_build_object(
    'pageIndex', payload -> 'pageIndex', 'matching', payload -> 'matching', 'answers', payload -> 'answers'
  );
  study_time bigint := p_head.progress -> 'studyMilliseconds';
  question_id text := payload ->> 'questionId';
  attempts jsonb;
begin
  case p_event ->> 'kind'
    when 'position' then
      if p_head.completion_source = 'none' then p_head.progress := p_head.progress || place; end if;
    when 'attempt' then
      attempts := coalesce(p_head.attempts -> question_id, '[]')
        || app.graded_attempt(p_lesson, question_id, payload -> 'answer', (p_event ->> 'occurredAt')::timestamptz);
      perform app.require(attempts is not null);
      if jsonb_array_length(attempts) > 100 then attempts := attempts - 0; end if;
      p_head.attempts := p_head.attempts || jsonb_build_object(question_id, attempts);
    when 'study' then
      study_time := study_time + (payload -> 'milliseconds')::bigint;
    when 'complete' then
      -- Refused like a conflict: the learner then sees the cloud's record, and may study on from there.
      perform app.require(app.is_passed(p_lesson, payload, p_head.attempts), '40001');
      p_head.progress := p_head.progress || place || '{"completed": true}';
      if p_head.completion_source <> 'validated' then p_head.completed_at := p_now; end if;
      p_head.completion_source := 'validated';
    when 'import' then
      -- A long history comes in several events that repeat all but the attempts.
      study_time := greatest(study_time, (payload -> 'studyMilliseconds')::bigint);
      perform app.require(not exists (
        select from jsonb_each(payload -> 'attempts') given(id, imported), jsonb_array_elements(imported) attempt
        where app.graded_attempt(p_lesson, id, attempt -> 'answer', p_now) is null
      ));
      p_head.attempts := app.with_imported_attempts(p_head.attempts, payload -> 'attempts', p_lesson);
      if p_head.completion_source = 'none' then
        p_head.progress := p_head.progress || place || jsonb_build_object('completed', payload -> 'completed');
        if payload -> 'completed' = 'true' then
          p_head.completion_source := 'imported';
          p_head.completed_at := payload ->> 'historicalCompletedAt';
        end if;
      end if;
  end case;
  p_head.progress := p_head.progress || jsonb_build_object('studyMilliseconds', least(study_time, 31536000000));
  p_head.revision := p_head.revision + 1;
  p_head.updated_at := p_now;
  return p_head;
end $f$;

create function app.learning_receipt(p_event app.learning_events, p_replayed boolean) returns jsonb
language sql stable as $f$
  select jsonb_build_object(
    'snapshot', jsonb_build_object(
      'courseId', course_id,
      'lessonId', lesson_id,
      'contentVersion', content_version,
      'revision', revision,
      'lastSequence', last_sequence,
      'progress', progress,
      'attempts', attempts,
      'completionSource', completion_source,
      'updatedAt', updated_at
    ) || case when completed_at is null then '{}' else jsonb_build_object('completedAt', completed_at) end,
    'acceptedRevision', p_event.accepted_revision,
    'replayed', p_replayed,
    'correct', p_event.correct
  )
  from public.learner_learning_heads
  where (owner_id, course_id, lesson_id, content_version)
    = (p_event.owner_id, p_event.course_id, p_event.lesson_id, p_event.content_version)
$f$;

create function public.submit_learning_event(p_event jsonb, p_generation integer) returns jsonb
language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  now timestamptz := app.now();
  event app.learning_events;
  lesson app.lesson_versions;
  head public.learner_learning_heads;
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

  if p_event ->> 'kind' = 'complete' then
    perform app.see_course(space.owner_id, lesson.course_id);
    insert into app.study_days values (space.owner_id, app.day(now)) on conflict do nothing;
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
    (p_event ->> 'occurredAt')::timestamptz, now
  ) returning * into event;
  return app.learning_receipt(event, false);
end $f$;
grant execute on function public.submit_learning_event(jsonb, integer) to authenticated;
