-- XP and study days. They outlive an erase, so a lesson never pays twice.

create table app.xp_entries (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  source text not null check (source in ('lesson', 'week', 'check-in')),
  source_key text not null,
  day date not null,
  xp integer not null check (xp >= 0),
  created_at timestamptz not null default app.now(),
  primary key (owner_id, source, source_key)
);
create index on app.xp_entries (owner_id, day);

create table app.xp_totals (
  owner_id uuid primary key references app.learner_spaces on delete cascade,
  xp bigint not null check (xp >= 0),
  reached_at timestamptz not null
);
create index on app.xp_totals (xp desc, reached_at);

-- Books an award and answers what the day's allowance of 150 left of it. The key says what was paid for; paying for the
-- same thing again is the caller's fault and fails.
create function app.award_xp(p_owner uuid, p_source text, p_key text, p_xp integer) returns integer language plpgsql as $f$
declare
  today date := app.day(app.now());
  earned integer := (select coalesce(sum(xp), 0) from app.xp_entries where owner_id = p_owner and day = today);
  paid integer := greatest(0, least(p_xp, 150 - earned));
begin
  insert into app.xp_entries (owner_id, source, source_key, day, xp) values (p_owner, p_source, p_key, today, paid);
  if paid > 0 then
    insert into app.xp_totals as total values (p_owner, paid, app.now())
    on conflict (owner_id) do update set xp = total.xp + paid, reached_at = app.now();
  end if;
  return paid;
end $f$;

create function app.xp_total(p_owner uuid) returns bigint language sql stable as $f$
  select coalesce((select xp from app.xp_totals where owner_id = p_owner), 0)
$f$;

-- Days on which the server accepted a completed lesson.
create table app.study_days (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  day date not null,
  primary key (owner_id, day)
);
