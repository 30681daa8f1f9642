-- Tasks that learners leave to the lab service, and the pictures for them. Only the service reads and writes here, any number
-- of its instances at once. All of it goes with the learning space.

create schema lab;

create table lab.tasks (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  id uuid not null,
  -- Runs of the same input follow the first one.
  first_id uuid not null,
  attempt integer not null check (attempt between 1 and 3),
  input json not null,
  input_hash text not null,
  status text not null default 'queued'
    check (status in ('queued', 'running', 'succeeded', 'failed', 'cancelled', 'timed_out')),
  -- The last one who took it up. Whose time is over without an end may be gone, and somebody else takes it up.
  lease uuid,
  leased_until timestamptz,
  recovered integer not null default 0,
  sources json not null default '[]',
  result json,
  error text,
  created_at timestamptz not null default app.now(),
  updated_at timestamptz not null default app.now(),
  deadline_at timestamptz not null default app.now() + interval '15 minutes',
  primary key (owner_id, id),
  unique (owner_id, first_id, attempt)
);
select app.erase_with_space('lab.tasks');

create table lab.pictures (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  id uuid not null,
  width integer not null,
  height integer not null,
  size integer not null,
  sha256 text not null,
  -- Gone after a day, or when the learner deletes it. The row remains, and tells which of the two it was.
  png bytea,
  created_at timestamptz not null default app.now(),
  expires_at timestamptz not null default app.now() + interval '24 hours',
  primary key (owner_id, id)
);
create index on lab.pictures (expires_at) where png is not null;
select app.erase_with_space('lab.pictures');
