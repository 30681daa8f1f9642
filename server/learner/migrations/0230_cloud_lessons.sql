-- Published lessons may also be studied in cloud mode, where the server keeps the place, grades every answer and confirms
-- each step. This is separate from the heads that devices bring together.

-- Where such lessons come from. Operators add a source to switch the mode on.
create table app.cloud_sources (
  source_id text primary key check (source_id ~ '^[a-z0-9][a-z0-9-]{0,99}$'),
  content_origin text not null,
  enabled boolean not null
);

create table app.cloud_lessons (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  source_id text not null,
  course_id text not null,
  lesson_id text not null,
  version integer not null,
  progress jsonb not null,
  primary key (owner_id, source_id, course_id, lesson_id, version)
);
select app.erase_with_space('app.cloud_lessons');

create table app.cloud_events (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  id uuid not null,
  reply jsonb not null,
  primary key (owner_id, id)
);
select app.erase_with_space('app.cloud_events');

-- Lessons go by the ids of the catalogue here, which lack the prefix that makes them unique in the application.
create function app.cloud_course_state(
  p_owner uuid, p_source app.cloud_sources, p_course_id text, p_version integer, p_lesson_id text
) returns jsonb language plpgsql stable as $f$
declare
  newest integer := (select max(course_version) from app.lesson_versions where course_id = p_course_id);
  completed text[] := array(
    select distinct lesson_id from app.cloud_lessons
    where owner_id = p_owner and source_id = p_source.source_id and course_id = p_course_id
      and progress -> 'completed' = 'true'
    order by lesson_id
  );
begin
  return (
    select jsonb_build_object(
      'sourceId', p_source.source_id,
      'courseId', p_course_id,
      'lessonId', p_lesson_id,
      'version', p_version,
      'contentOrigin', p_source.content_origin,
      'active', p_version = newest,
      'enabled', p_source.enabled,
      'prerequisitesCompleted', requires <@ array(select p_course_id || '-' || id from unnest(completed) id),
      'activeVersion', newest,
      'completedLessonIds', completed,
      'serverTime', app.now(),
      'progress', (
        select progress from app.cloud_lessons
        where (owner_id, source_id, course_id, lesson_id, version)
          = (p_owner, p_source.source_id, p_course_id, p_lesson_id, p_version)
      )
    )
    from app.lesson_versions
    where course_id = p_course_id and lesson_id = p_course_id || '-' || p_lesson_id and course_version = p_version
  );
end $f$;

create function public.get_learner_lesson_progress(
  p_source_id text, p_course_id text, p_version integer, p_lesson_id text, p_expected_user_id uuid
) returns jsonb language plpgsql stable security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.look_in(p_expected_user_id);
  source app.cloud_sources;
begin
  perform app.require(not space.closed, '55000');
  select * into source from app.cloud_sources where source_id = p_source_id;
  return case when found then app.cloud_course_state(space.owner_id, source, p_course_id, p_version, p_lesson_id) end;
end $f$;
grant execute on function public.get_learner_lesson_progress to authenticated;

create function app.are_offered_pairs(p_matching jsonb, p_pairs jsonb) returns boolean language sql immutable as $f$
  select case jsonb_typeof(p_pairs)
    when 'object' then (
      select coalesce(bool_and(
        p_matching @> jsonb_build_array(jsonb_build_object('label', label))
        and p_matching @> jsonb_build_array(jsonb_build_object('answer', answer))
      ), true)
      from jsonb_each(p_pairs) pair(label, answer)
    )
    else false
  end
$f$;

create function app.with_member(p_list jsonb, p_member text) returns jsonb language sql immutable as $f$
  select case when p_list ? p_member then p_list else p_list || to_jsonb(p_member) end
$f$;

-- The members of the progress that an event changes.
create function app.progress_change(
  p_progress jsonb, p_lesson app.lesson_versions, p_question jsonb, p_kind text, p_payload jsonb
) returns jsonb language plpgsql as $f$
declare
  furthest integer := p_progress -> 'maxStep';
  last_step integer := p_lesson.step_count - 1;
  question_id text := p_payload ->> 'questionId';
begin
  if p_kind = 'step' and app.has_members(p_payload, '{stepIndex}')
    and app.is_integer(p_payload -> 'stepIndex', 0, least(furthest + 1, last_step)) then
    furthest := greatest(furthest, (p_payload -> 'stepIndex')::integer);
    return jsonb_build_object(
      'currentStep', p_payload -> 'stepIndex',
      'maxStep', furthest,
      'visitedSteps', array(select generate_series(0, furthest))
    );
  elsif p_kind = 'study' and app.has_members(p_payload, '{milliseconds}')
    and app.is_integer(p_payload -> 'milliseconds', 1, 300000) then
    return jsonb_build_object('studyMilliseconds', least(
      31536000000, (p_progress -> 'studyMilliseconds')::bigint + (p_payload -> 'milliseconds')::bigint
    ));
  elsif p_kind = 'answer' and app.has_members(p_payload, '{questionId, answer}')
    and app.is_offered_answer(p_question, p_payload -> 'answer') then
    return jsonb_build_object(
      'answers', p_progress -> 'answers' || jsonb_build_object(question_id, p_payload -> 'answer'),
      'attemptedQuestionIds', app.with_member(p_progress -> 'attemptedQuestionIds', question_id),
      'passedQuestionIds', case when app.is_right(p_question, p_payload -> 'answer')
        then app.with_member(p_progress -> 'passedQuestionIds', question_id)
        else p_progress -> 'passedQuestionIds'
      end
    );
  elsif p_kind = 'matching' and app.has_members(p_payload, '{pairs}')
    and app.are_offered_pairs(p_lesson.matching, p_payload -> 'pairs') then
    return jsonb_build_object(
      'matching', p_payload -> 'pairs', 'matchingPassed', app.are_right_pairs(p_lesson.matching, p_payload -> 'pairs')
    );
  elsif p_kind = 'complete' and p_payload = '{}' and furthest = last_step
    and jsonb_array_length(p_progress -> 'passedQuestionIds') = jsonb_array_length(p_lesson.questions)
    and (p_lesson.matching = '[]' or p_progress -> 'matchingPassed' = 'true') then
    return '{"completed": true}';
  end if;
  perform app.fail('22023');
end $f$;

create function public.submit_learning_event(
  p_source_id text, p_course_id text, p_version integer, p_lesson_id text, p_event_id uuid, p_kind text, p_payload jsonb,
  p_expected_revision integer, p_expected_content_origin text, p_expected_user_id uuid
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_user_id);
  answer jsonb;
  source app.cloud_sources;
  lesson app.lesson_versions;
  question jsonb;
  state jsonb;
  progress jsonb;
  first_completion boolean;
  xp integer := 0;
begin
  perform app.require(not space.closed, '55000');
  perform app.require(p_event_id is not null);
  select reply into answer from app.cloud_events where owner_id = space.owner_id and id = p_event_id;
  if found then return answer; end if;

  perform app.limit_daily(space.owner_id, 'cloud event', 20000);
  select * into source from app.cloud_sources where source_id = p_source_id;
  perform app.require(source.enabled, '55000');
  perform app.require(p_expected_content_origin = source.content_origin, 'TRN01');
  state := app.cloud_course_state(space.owner_id, source, p_course_id, p_version, p_lesson_id);
  perform app.require(state is not null, '55000');
  perform app.require(state -> 'active' = 'true', '40001');
  perform app.require(state -> 'prerequisitesCompleted' = 'true', '55000');
  progress := coalesce(nullif(state -> 'progress', 'null'), '{"revision": 0, "currentStep": 0, "maxStep": -1,
    "visitedSteps": [], "attemptedQuestionIds": [], "passedQuestionIds": [], "matchingPassed": false, "completed": false,
    "answers": {}, "matching": {}, "studyMilliseconds": 0}');
  perform app.require(progress -> 'revision' = to_jsonb(p_expected_revision), '40001');

  select * into lesson from app.lesson_versions
  where course_id = p_course_id and lesson_id = p_course_id || '-' || p_lesson_id and course_version = p_version;
  select entry into question from jsonb_array_elements(lesson.questions) entry
  where entry ->> 'id' = p_lesson_id || '-' || (p_payload ->> 'questionId');
  progress := progress || app.progress_change(progress, lesson, question, p_kind, p_payload)
    || jsonb_build_object('revision', p_expected_revision + 1, 'updatedAt', app.now());
  insert into app.cloud_lessons values (space.owner_id, p_source_id, p_course_id, p_lesson_id, p_version, progress)
  on conflict (owner_id, source_id, course_id, lesson_id, version) do update set progress = excluded.progress;

  first_completion := p_kind = 'complete' and not state -> 'completedLessonIds' ? p_lesson_id;
  if first_completion then
    insert into app.study_days values (space.owner_id, app.day(app.now())) on conflict do nothing;
    if app.switched_on('lesson XP') then
      xp := coalesce(app.award_lesson(space.owner_id, p_course_id, lesson.lesson_id), 0);
    end if;
    perform app.grant_lesson_funding(space.owner_id, p_event_id, p_source_id, p_course_id, p_lesson_id);
  end if;
  answer := jsonb_build_object(
    'sourceId', p_source_id,
    'courseId', p_course_id,
    'lessonId', p_lesson_id,
    'version', p_version,
    'contentOrigin', source.content_origin,
    'eventId', p_event_id,
    'serverTime', app.now(),
    'correct', case p_kind
      when 'answer' then app.is_right(question, p_payload -> 'answer')
      when 'matching' then (progress -> 'matchingPassed')::boolean
    end,
    'firstCompletion', first_completion,
    'xpAwarded', xp,
    'xpTotal', case p_kind when 'complete' then app.xp_total(space.owner_id) end,
    'progress', progress
  );
  insert into app.cloud_events values (space.owner_id, p_event_id, answer);
  return answer;
end $f$;
grant execute on function public.submit_learning_event(
  text, text, integer, text, uuid, text, jsonb, integer, text, uuid
) to authenticated;
