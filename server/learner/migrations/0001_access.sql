-- Who may call what. Clients arrive as one of two roles, named as hosted services name them. They see the functions and
-- tables of schema public that a migration grants to them, and nothing of schema app.

do $do$ begin
  if not exists (select from pg_roles where rolname = 'anon') then create role anon nologin; end if;
  if not exists (select from pg_roles where rolname = 'authenticated') then create role authenticated nologin; end if;
end $do$;

create schema app;
grant usage on schema public to anon, authenticated;

-- A new function or table is out of reach until it is granted. Postgres itself presets the opposite for functions, some
-- hosted services for everything in schema public.
alter default privileges revoke execute on functions from public;
alter default privileges in schema public revoke all on functions from anon, authenticated;
alter default privileges in schema public revoke all on tables from anon, authenticated;
alter default privileges in schema public revoke all on sequences from anon, authenticated;

-- The one clock of every rule, so that a test can move it.
create function app.now() returns timestamptz language sql stable as $f$ select now() $f$;

-- Ends the call with a code that the client tells apart. The REST layer unpacks this form; a plain SQLSTATE such as 40001
-- would look like a passing conflict to it and be run again.
create function app.fail(p_code text, p_message text default '') returns void language plpgsql as $f$
begin
  raise sqlstate 'PGRST' using
    message = json_build_object('code', p_code, 'message', p_message, 'details', null, 'hint', null)::text,
    detail = json_build_object(
      'status', case p_code when '42501' then 403 when '40001' then 409 else 400 end,
      'headers', json_build_object()
    )::text;
end $f$;

-- Null counts as not fulfilled, so a parameter sent as null can't slip through a comparison.
create function app.require(p_fulfilled boolean, p_code text default '22023', p_message text default '')
returns void language plpgsql as $f$
begin
  if p_fulfilled is not true then perform app.fail(p_code, p_message); end if;
end $f$;

-- The signed-in learner, from the checked token alone.
create function app.user_id() returns uuid language sql stable as $f$
  select (nullif(current_setting('request.jwt.claims', true), '')::json ->> 'sub')::uuid
$f$;

-- Row policies run with the caller's rights.
grant usage on schema app to authenticated;
grant execute on function app.user_id() to authenticated;
