-- What a learner's devices read directly. A single row that breaks these bounds would make a device refuse the whole
-- answer, so the tables hold the line even against a fault in the functions that write them.

create table public.learner_profiles (
  owner_id uuid primary key references app.learner_spaces on delete cascade,
  revision bigint not null check (revision between 1 and 9007199254740991),
  display_name text not null check (char_length(display_name) <= 32 and display_name ~ '\S'),
  avatar text not null check (avatar in ('initial', 'chart', 'plant', 'target', 'brain', 'rocket')),
  language text not null check (language in ('zh-CN', 'en-US')),
  time_zone text not null check (char_length(time_zone) between 1 and 100),
  study_notifications boolean not null,
  reward_notifications boolean not null,
  created_at timestamptz not null default app.now(),
  updated_at timestamptz not null default app.now(),
  document jsonb not null check (jsonb_typeof(document) = 'object')
);

create table public.learner_preferences (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  kind text not null check (kind in ('entry', 'challenge')),
  revision integer not null check (revision between 1 and 999999999),
  value jsonb not null,
  updated_at timestamptz not null default app.now(),
  primary key (owner_id, kind)
);

create table public.learner_learning_heads (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  course_id text not null check (char_length(course_id) between 1 and 200),
  lesson_id text not null check (char_length(lesson_id) between 1 and 300),
  content_version text not null check (content_version ~ '^(managed:[1-9][0-9]{0,8}|bundled:[a-f0-9]{64})$'),
  revision integer not null check (revision >= 1),
  last_sequence bigint not null check (last_sequence >= 1),
  progress jsonb not null,
  attempts jsonb not null,
  completion_source text not null check (completion_source in ('none', 'validated', 'imported')),
  completed_at timestamptz,
  updated_at timestamptz not null default app.now(),
  primary key (owner_id, course_id, lesson_id, content_version),
  unique (owner_id, last_sequence),
  check ((progress ->> 'completed')::boolean = (completion_source <> 'none')),
  check (completion_source <> 'validated' or completed_at is not null),
  check (completion_source <> 'none' or completed_at is null)
);

do $do$
declare name text;
begin
  foreach name in array array['learner_profiles', 'learner_preferences', 'learner_learning_heads'] loop
    execute format('alter table public.%I enable row level security', name);
    execute format(
      'create policy own_rows on public.%I for select to authenticated using (owner_id = (select app.user_id()))', name
    );
    execute format('grant select on public.%I to authenticated', name);
  end loop;
end $do$;

create table app.learning_events (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  id uuid not null,
  device_id uuid not null,
  sequence integer not null,
  course_id text not null,
  lesson_id text not null,
  content_version text not null,
  kind text not null,
  payload jsonb not null,
  expected_revision integer not null,
  accepted_revision integer not null,
  correct boolean,
  occurred_at timestamptz not null,
  accepted_at timestamptz not null default app.now(),
  primary key (owner_id, id)
);

select app.erase_with_space('public.learner_profiles', 'profile', 'owner_id');
select app.erase_with_space('public.learner_preferences', 'preferences', 'kind');
select app.erase_with_space('public.learner_learning_heads', 'heads', 'last_sequence');
select app.erase_with_space('app.learning_events', 'events', 'accepted_at, id');
