-- Answers to the two questionnaires, which follow a learner from device to device.

-- An answer is the place of an option, or a list of places where several may be chosen.
create function app.is_questionnaire_answer(p_question text, p_answer jsonb) returns boolean
language sql immutable as $f$
  select coalesce((
    select case
      when p_question in ('botManual', 'viewedExplanation') then jsonb_typeof(p_answer) = 'boolean'
      when p_question not in ('barriers', 'goal') then app.is_integer(p_answer, 0, last_option)
      when jsonb_typeof(p_answer) = 'array' then (
        select count(*) = count(distinct place) and coalesce(bool_and(app.is_integer(place, 0, last_option)), true)
        from jsonb_array_elements(p_answer) place
      )
    end
    from (select ('{"start": 1, "skill": 4, "barriers": 3, "goal": 4, "risk": 3, "decision": 2, "finance": 2,
      "celebrate": 4, "frequency": 3, "loss": 3, "profit": 3, "bot": 5}'::jsonb ->> p_question)::integer as last_option
    ) question
  ), false)
$f$;

create function app.are_questionnaire_answers(p_answers jsonb, p_more_questions text[] default '{}') returns boolean
language sql immutable as $f$
  select case
    when app.has_members(p_answers, '{}', p_more_questions || '{start, skill, barriers, goal, risk, decision, finance,
      celebrate, frequency, loss, profit}')
    then (select coalesce(bool_and(app.is_questionnaire_answer(question, answer)), true)
        from jsonb_each(p_answers) given(question, answer))
      and (p_answers = '{}' or p_answers ? 'start')
      and (not p_answers ? 'barriers' or p_answers -> 'start' = '1')
      and (not p_answers ? 'botManual' or p_answers ? 'bot')
    else false
  end
$f$;

create function app.is_preference(p_kind text, p_value jsonb) returns boolean language sql immutable as $f$
  select case
    when p_kind = 'challenge' then
      app.has_members(p_value, '{version, quiz}') and p_value -> 'version' = '1'
      and app.has_members(p_value -> 'quiz', '{at, answers}')
      and app.is_text(p_value #> '{quiz, at}', 1, 100)
      and app.are_questionnaire_answers(p_value #> '{quiz, answers}', '{bot, botManual, viewedExplanation}')
    when p_kind = 'entry' and p_value -> 'version' = '1' then
      app.has_members(p_value, '{version, answers}') and app.are_questionnaire_answers(p_value -> 'answers')
    when p_kind = 'entry' and p_value -> 'version' = '2' then
      app.has_members(p_value, '{version, answers, questionnaireContent}')
      and app.are_questionnaire_answers(p_value -> 'answers')
      and p_value #> '{questionnaireContent, schemaVersion}' = '2'
      -- Devices send up to 128,000 bytes; this text has spaces between them.
      and octet_length(p_value::text) <= 140000
    else false
  end
$f$;

create function app.preference_receipt(p_owner uuid, p_kind text, p_accepted bigint, p_replayed boolean) returns jsonb
language sql stable as $f$
  select jsonb_build_object('preference', to_jsonb(preference), 'accepted_revision', p_accepted, 'replayed', p_replayed)
  from public.learner_preferences preference where owner_id = p_owner and kind = p_kind
$f$;

create function public.save_learner_preference(
  p_kind text, p_value jsonb, p_expected_revision integer, p_request_id uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  request jsonb := jsonb_build_array(p_kind, p_value);
  accepted bigint;
begin
  perform app.check_generation(space, p_generation);
  accepted := app.replayed_revision(space.owner_id, 'save_learner_preference', p_request_id, request);
  if accepted is not null then return app.preference_receipt(space.owner_id, p_kind, accepted, true); end if;

  perform app.require(p_expected_revision = coalesce(
    (select revision from public.learner_preferences where owner_id = space.owner_id and kind = p_kind), 0
  ), '40001');
  perform app.require(app.is_preference(p_kind, p_value));
  insert into public.learner_preferences as stored (owner_id, kind, revision, value)
  values (space.owner_id, p_kind, 1, p_value)
  on conflict (owner_id, kind) do update set
    revision = stored.revision + 1, value = excluded.value, updated_at = app.now()
  returning revision into accepted;
  perform app.keep_receipt(space.owner_id, 'save_learner_preference', p_request_id, request, accepted);
  return app.preference_receipt(space.owner_id, p_kind, accepted, false);
end $f$;
grant execute on function public.save_learner_preference to authenticated;
