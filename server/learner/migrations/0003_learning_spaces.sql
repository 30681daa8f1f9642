-- A learner's cloud records form one learning space. It can be erased, which closes it, and opened again; each step gives
-- it a new generation, by which devices notice that their records belong to an older one.

create function app.no_records() returns jsonb language sql immutable as $f$
  select '{"profile": 0, "preferences": 0, "heads": 0, "events": 0, "receipts": 0, "practiceCases": 0,
    "practiceVersions": 0, "paperReviews": 0, "paperReviewRequests": 0}'::jsonb
$f$;

create table app.learner_spaces (
  owner_id uuid primary key,
  generation integer not null default 0 check (generation between 0 and 999999999),
  closed boolean not null default false,
  last_sequence bigint not null default 0,
  data_revision bigint not null default 0,
  counts jsonb not null default app.no_records()
) with (fillfactor = 60);

-- A deleted learner's token stays valid until it expires; these rows keep it from bringing the learner back.
create table app.deleted_learners (
  user_id uuid primary key,
  deleted_at timestamptz not null default app.now()
);

-- The start of every write: checks the caller and locks the space, so that a learner has one writer at a time. Functions
-- without an owner parameter leave the argument out.
create function app.enter(p_owner uuid default app.user_id()) returns app.learner_spaces language plpgsql as $f$
declare space app.learner_spaces;
begin
  perform app.require(p_owner = app.user_id(), '42501');
  select * into space from app.learner_spaces where owner_id = p_owner for update;
  if not found then
    insert into app.learner_spaces (owner_id) values (p_owner) on conflict do nothing;
    select * into space from app.learner_spaces where owner_id = p_owner for update;
  end if;
  -- Only after the lock: the wait may have been for this learner's deletion.
  perform app.require(not exists (select from app.deleted_learners where user_id = p_owner), '42501');
  return space;
end $f$;

-- The start of every read: the same checks without lock or trace. A learner never seen has an open, empty space.
create function app.look_in(p_owner uuid default app.user_id()) returns app.learner_spaces language plpgsql stable as $f$
declare space app.learner_spaces;
begin
  perform app.require(p_owner = app.user_id(), '42501');
  perform app.require(not exists (select from app.deleted_learners where user_id = p_owner), '42501');
  select * into space from app.learner_spaces where owner_id = p_owner;
  if not found then space := row(p_owner, 0, false, 0, 0, app.no_records()); end if;
  return space;
end $f$;

create function app.check_generation(p_space app.learner_spaces, p_generation integer) returns void language plpgsql as $f$
begin
  perform app.require(not p_space.closed, 'P2001');
  perform app.require(p_generation = p_space.generation, 'P2002');
end $f$;

-- The tables that an erase empties. Those with a section are also counted, exported and part of the data stamp.
create table app.erasable_tables (
  name text primary key,
  section text unique,
  sorted_by text
);

create function app.count_changes() returns trigger language plpgsql security definer set search_path = '' as $f$
declare sign integer := case tg_op when 'INSERT' then 1 when 'DELETE' then -1 else 0 end;
begin
  update app.learner_spaces space set
    data_revision = data_revision + 1,
    counts = jsonb_set(counts, tg_argv, to_jsonb((counts #>> tg_argv)::integer + sign * change.size))
  from (select owner_id, count(*)::integer as size from changed group by owner_id) change
  where space.owner_id = change.owner_id;
  return null;
end $f$;

create function app.erase_with_space(p_table text, p_section text default null, p_sorted_by text default null)
returns void language plpgsql as $f$
declare event text;
begin
  insert into app.erasable_tables values (p_table, p_section, p_sorted_by);
  if p_section is null then return; end if;
  foreach event in array array['insert', 'update', 'delete'] loop
    execute format(
      'create trigger count_%s after %1$s on %s referencing %s table as changed for each statement execute function app.count_changes(%L)',
      event, p_table, case event when 'delete' then 'old' else 'new' end, p_section
    );
  end loop;
end $f$;

-- Requests answered before. A repeat gets the same revision and changes nothing.
create table app.write_receipts (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  procedure text not null,
  request_id uuid not null,
  accepted_revision bigint not null,
  body_hash text not null,
  created_at timestamptz not null default app.now(),
  primary key (owner_id, procedure, request_id)
);
select app.erase_with_space('app.write_receipts', 'receipts', 'created_at, procedure, request_id');

create function app.body_hash(p_body jsonb) returns text language sql immutable as $f$
  select encode(sha256(convert_to(p_body::text, 'UTF8')), 'hex')
$f$;

-- The revision that an earlier request with this id made, or null for a new one. An id that comes back with another body
-- is refused.
create function app.replayed_revision(
  p_owner uuid, p_procedure text, p_request_id uuid, p_body jsonb, p_code text default '22023'
) returns bigint language plpgsql stable as $f$
declare receipt app.write_receipts;
begin
  perform app.require(p_request_id is not null);
  select * into receipt from app.write_receipts
  where owner_id = p_owner and procedure = p_procedure and request_id = p_request_id;
  if found then perform app.require(receipt.body_hash = app.body_hash(p_body), p_code); end if;
  return receipt.accepted_revision;
end $f$;

create function app.keep_receipt(p_owner uuid, p_procedure text, p_request_id uuid, p_body jsonb, p_revision bigint)
returns void language sql as $f$
  insert into app.write_receipts (owner_id, procedure, request_id, accepted_revision, body_hash)
  values (p_owner, p_procedure, p_request_id, p_revision, app.body_hash(p_body))
$f$;

-- How often a learner did something today, for limits that only runaway clients meet.
create table app.daily_uses (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  name text not null,
  day date not null,
  uses integer not null,
  primary key (owner_id, name)
);

create function app.limit_daily(p_owner uuid, p_name text, p_limit integer) returns void language plpgsql as $f$
declare today date := app.day(app.now()); used integer;
begin
  insert into app.daily_uses as known values (p_owner, p_name, today, 1)
  on conflict (owner_id, name) do update
  set day = today, uses = case known.day when today then known.uses + 1 else 1 end
  returning uses into used;
  perform app.require(used <= p_limit, '54000');
end $f$;

-- Switches of the service, such as awards that are paused for a while.
create table app.settings (name text primary key, value jsonb not null);

create function app.switched_on(p_name text) returns boolean language sql stable as $f$
  select coalesce((select value = 'true' from app.settings where name = p_name), false)
$f$;
