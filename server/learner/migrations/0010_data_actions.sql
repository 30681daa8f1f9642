-- What learners do with their cloud records as a whole: look at them, erase them, start anew, leave for good.

create table app.data_actions (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  operation text not null check (operation in ('erase', 'reopen')),
  request_id uuid not null,
  accepted_generation integer not null,
  completed_at timestamptz not null,
  primary key (owner_id, operation, request_id)
);

-- Changes with every change of a counted record, so an erase can be tied to what the learner saw.
create function app.data_stamp(p_space app.learner_spaces) returns text language sql immutable as $f$
  select encode(sha256(convert_to(
    concat_ws(':', p_space.owner_id, p_space.generation, p_space.closed, p_space.data_revision), 'UTF8'
  )), 'hex')
$f$;

create function app.data_status(p_space app.learner_spaces) returns jsonb language sql stable as $f$
  select jsonb_build_object(
    'schemaVersion', 1,
    'ownerId', p_space.owner_id,
    'generation', p_space.generation,
    'closed', p_space.closed,
    'dataStamp', app.data_stamp(p_space),
    'counts', p_space.counts,
    'retainedActions', (select count(*) from app.data_actions where owner_id = p_space.owner_id),
    'serverTime', app.now()
  )
$f$;

create function public.get_learner_data_status() returns jsonb
language sql stable security definer set search_path = '' as $f$ select app.data_status(app.look_in()) $f$;
grant execute on function public.get_learner_data_status to authenticated;

-- The answer to a request that this space has already carried out, with the state as it is now.
create function app.replayed_data_action(p_space app.learner_spaces, p_operation text, p_request_id uuid)
returns jsonb language plpgsql stable as $f$
declare action app.data_actions;
begin
  perform app.require(p_request_id is not null);
  select * into action from app.data_actions
  where owner_id = p_space.owner_id and operation = p_operation and request_id = p_request_id;
  return case when found then app.data_action_receipt(action, p_space, true) end;
end $f$;

create function app.data_action_receipt(p_action app.data_actions, p_space app.learner_spaces, p_replayed boolean)
returns jsonb language sql stable as $f$
  select jsonb_build_object(
    'ownerId', p_action.owner_id,
    'requestId', p_action.request_id,
    'operation', p_action.operation,
    'acceptedGeneration', p_action.accepted_generation,
    'completedAt', p_action.completed_at,
    'replayed', p_replayed,
    'state', app.data_status(p_space)
  )
$f$;

create function app.start_generation(p_owner uuid, p_operation text, p_request_id uuid) returns jsonb
language plpgsql as $f$
declare space app.learner_spaces; action app.data_actions;
begin
  perform app.limit_daily(p_owner, 'data action', 200);
  update app.learner_spaces set generation = generation + 1, closed = p_operation = 'erase'
  where owner_id = p_owner returning * into space;
  insert into app.data_actions values (p_owner, p_operation, p_request_id, space.generation, app.now())
  returning * into action;
  return app.data_action_receipt(action, space, false);
end $f$;

-- Both actions look for their request before any other check: when the first answer was lost, the generation has already
-- risen, and a refusal would leave the device with half an action.
create function public.erase_learner_data(p_request_id uuid, p_expected_stamp text, p_generation integer) returns jsonb
language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  replayed jsonb := app.replayed_data_action(space, 'erase', p_request_id);
  erasable text;
begin
  if replayed is not null then return replayed; end if;
  perform app.check_generation(space, p_generation);
  perform app.require(p_expected_stamp = app.data_stamp(space), '40001');
  for erasable in select name from app.erasable_tables loop
    execute format('delete from %s where owner_id = $1', erasable) using space.owner_id;
  end loop;
  return app.start_generation(space.owner_id, 'erase', p_request_id);
end $f$;
grant execute on function public.erase_learner_data to authenticated;

create function public.reopen_learner_data(p_request_id uuid, p_generation integer) returns jsonb
language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  replayed jsonb := app.replayed_data_action(space, 'reopen', p_request_id);
begin
  if replayed is not null then return replayed; end if;
  perform app.require(space.closed, '40001');
  perform app.require(p_generation = space.generation, 'P2002');
  return app.start_generation(space.owner_id, 'reopen', p_request_id);
end $f$;
grant execute on function public.reopen_learner_data to authenticated;

-- The row is made first if need be, so that a first call that is just creating it can't slip past.
create function app.delete_learner(p_user uuid) returns void language plpgsql as $f$
begin
  insert into app.learner_spaces (owner_id) values (p_user) on conflict do nothing;
  perform from app.learner_spaces where owner_id = p_user for update;
  insert into app.deleted_learners (user_id) values (p_user) on conflict do nothing;
  delete from app.learner_spaces where owner_id = p_user;
end $f$;

create function app.delete_learner_of_user() returns trigger language plpgsql security definer set search_path = '' as $f$
begin
  perform app.delete_learner(old.id);
  return null;
end $f$;

-- Ties learners to the users of a sign-in service: from then on both are deleted, or neither, whoever deletes the user.
create function app.follow_users(p_users regclass) returns void language plpgsql as $f$
begin
  execute format(
    'create or replace trigger delete_learner after delete on %s for each row execute function app.delete_learner_of_user()',
    p_users
  );
end $f$;
