-- JSON that learners send, for the parameters of every procedure that takes some.

-- A number such as 1e131000 is short to send, but 131,000 digits long for whoever writes it out. Thousands of them took a
-- database its memory before any rule had looked at them. Devices send no number that JavaScript couldn't hold.
create function app.has_plain_numbers(p_value jsonb) returns boolean language sql immutable as $f$
  select not exists (
    -- As rows alone, each found number would move all that follow it.
    select from jsonb_array_elements(jsonb_path_query_array(p_value, 'strict $.** ? (@.type() == "number")')) number
    where scale(number::numeric) > 400 or abs(number::numeric) >= 1e309
  )
$f$;
-- The REST layer turns what it was sent into parameters with the caller's rights.
grant execute on function app.has_plain_numbers to authenticated;
create domain app.sent_json as jsonb check (app.has_plain_numbers(value));

-- The procedures so far take plain JSON. A function can't change the type of its parameters, so each is made anew.
do $do$
declare
  procedure regprocedure;
  parameters text;
  definition text;
begin
  for procedure in
    select oid from pg_proc where pronamespace = 'public'::regnamespace and 'jsonb'::regtype = any (proargtypes::oid[])
  loop
    parameters := pg_get_function_arguments(procedure);
    definition := replace(
      pg_get_functiondef(procedure), parameters, regexp_replace(parameters, '\mjsonb\M', 'app.sent_json', 'g')
    );
    execute format('drop function %s', procedure);
    execute definition;
  end loop;
end $do$;
grant execute on function
  public.save_learner_profile, public.save_learner_profile_document, public.save_learner_preference,
  public.claim_unified_growth, public.save_practice_result,
  public.submit_learning_event(app.sent_json, integer),
  public.submit_learning_event(text, text, integer, text, uuid, text, app.sent_json, integer, text, uuid)
to authenticated;
