-- What learners have stored in large pieces goes out as the text that it is. Put together as values, it took fifty times its size in
-- memory: a new account could store ten megabytes, and each short request for them then cost the database 500.

alter table app.export_pages alter column items type json;

do $do$
declare
  procedure regprocedure;
  definition text := pg_get_functiondef('public.start_learner_export'::regproc);
begin
  execute replace(definition, 'jsonb_agg', 'json_agg');
  -- A function can't change the type of its reply, so these are made anew.
  foreach procedure in array array['public.list_practice_results', 'public.read_learner_export']::regproc[] loop
    definition := replace(pg_get_functiondef(procedure), 'jsonb', 'json');
    execute format('drop function %s', procedure);
    execute definition;
  end loop;
end $do$;
grant execute on function public.list_practice_results, public.read_learner_export to authenticated;
