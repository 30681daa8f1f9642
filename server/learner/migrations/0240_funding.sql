-- Simulated dollars for lessons completed in cloud mode, as a ledger in cents. It outlives an erase, so a lesson never
-- pays twice.

insert into app.settings values ('lesson funding', 'false');

-- The newest rule is in force.
create table app.funding_rules (
  version integer primary key check (version >= 1),
  opening_cents integer not null check (opening_cents between 0 and 100000000),
  lesson_cents integer not null check (lesson_cents between 1 and 1000000),
  daily_lesson_limit integer not null check (daily_lesson_limit between 1 and 1000),
  daily_cap_cents integer not null check (daily_cap_cents between lesson_cents and 100000000),
  weekly_target integer not null check (weekly_target between 1 and 1000),
  weekly_cents integer not null check (weekly_cents between 0 and 100000000)
);
insert into app.funding_rules values (1, 120000, 2000, 5, 10000, 3, 5000);

create function app.funding_rule() returns app.funding_rules language sql stable as $f$
  select * from app.funding_rules order by version desc limit 1
$f$;

create table app.funding_entries (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  sequence integer not null check (sequence between 1 and 10000),
  kind text not null check (kind in ('opening', 'lesson', 'weekly')),
  amount_cents bigint not null check (amount_cents >= 0),
  balance_cents bigint not null,
  rule_version integer not null,
  event_id uuid not null,
  source_id text,
  course_id text,
  lesson_id text,
  created_at timestamptz not null,
  primary key (owner_id, sequence),
  unique (owner_id, source_id, course_id, lesson_id)
);

create function app.book_funding(
  p_owner uuid, p_kind text, p_cents integer, p_event_id uuid, p_source_id text default null,
  p_course_id text default null, p_lesson_id text default null
) returns void language sql as $f$
  insert into app.funding_entries
  select p_owner, coalesce(last.sequence, 0) + 1, p_kind, p_cents, coalesce(last.balance_cents, 0) + p_cents,
    (app.funding_rule()).version, p_event_id, p_source_id, p_course_id, p_lesson_id, app.now()
  from (select) always left join lateral (
    select sequence, balance_cents from app.funding_entries where owner_id = p_owner order by sequence desc limit 1
  ) last on true
$f$;

-- What was granted on this day and in this week. Lessons beyond the day's limit are booked with nothing and still count
-- for the week.
create function app.funding_of_week(
  p_owner uuid, out paid_today integer, out cents_today integer, out lessons integer, out bonus boolean
) language sql stable as $f$
  select
    count(*) filter (where kind = 'lesson' and amount_cents > 0 and app.day(created_at) = today),
    coalesce(sum(amount_cents) filter (where kind = 'lesson' and app.day(created_at) = today), 0),
    count(*) filter (where kind = 'lesson'),
    coalesce(bool_or(kind = 'weekly'), false)
  from (select app.day(app.now()) as today) clock
  left join app.funding_entries on owner_id = p_owner and app.week(app.day(created_at)) = app.week(today)
$f$;

create function app.grant_lesson_funding(
  p_owner uuid, p_event_id uuid, p_source_id text, p_course_id text, p_lesson_id text
) returns void language plpgsql as $f$
declare
  rule app.funding_rules := app.funding_rule();
  week record;
begin
  if not app.switched_on('lesson funding') or exists (
    select from app.funding_entries
    where owner_id = p_owner and source_id = p_source_id and course_id = p_course_id and lesson_id = p_lesson_id
  ) then return; end if;
  if not exists (select from app.funding_entries where owner_id = p_owner) then
    perform app.book_funding(p_owner, 'opening', rule.opening_cents, p_event_id);
  end if;
  select * into week from app.funding_of_week(p_owner);
  perform app.book_funding(p_owner, 'lesson', case
    when week.paid_today < rule.daily_lesson_limit and week.cents_today + rule.lesson_cents <= rule.daily_cap_cents
    then rule.lesson_cents else 0
  end, p_event_id, p_source_id, p_course_id, p_lesson_id);
  if week.lessons + 1 >= rule.weekly_target and not week.bonus then
    perform app.book_funding(p_owner, 'weekly', rule.weekly_cents, p_event_id);
  end if;
end $f$;

create function public.get_learner_funding(p_before_sequence integer, p_expected_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.look_in(p_expected_user_id);
  rule app.funding_rules := app.funding_rule();
  today date := app.day(app.now());
  opening bigint;
  last app.funding_entries;
  week record;
  page jsonb;
begin
  perform app.require(not space.closed, '55000');
  perform app.require(coalesce(p_before_sequence, 1) between 1 and 10001);
  select amount_cents into opening from app.funding_entries where owner_id = space.owner_id and sequence = 1;
  select * into last from app.funding_entries where owner_id = space.owner_id order by sequence desc limit 1;
  select * into week from app.funding_of_week(space.owner_id);
  select coalesce(jsonb_agg(jsonb_build_object(
    'sequence', sequence,
    'kind', kind,
    'amountCents', amount_cents,
    'balanceAfterCents', balance_cents,
    'reason', case kind when 'opening' then 'initial' when 'weekly' then 'weekly_target'
      else case amount_cents when 0 then 'daily_cap' else 'awarded' end end,
    'ruleVersion', rule_version,
    'eventId', event_id,
    'sourceId', source_id,
    'courseId', course_id,
    'lessonId', lesson_id,
    'rewardDate', app.day(created_at),
    'rewardWeek', app.week(app.day(created_at)),
    'createdAt', created_at
  ) order by sequence desc), '[]') into page
  from (
    select * from app.funding_entries
    where owner_id = space.owner_id and sequence < coalesce(p_before_sequence, 10001) order by sequence desc limit 30
  ) entries;
  return jsonb_build_object(
    'userId', space.owner_id,
    'enabled', app.switched_on('lesson funding'),
    'unit', 'SIM_USD',
    'balanceCents', last.balance_cents,
    'openingCents', opening,
    'totalGrantsCents', coalesce(last.balance_cents - opening, 0),
    'lastSequence', coalesce(last.sequence, 0),
    'rule', jsonb_build_object(
      'version', rule.version,
      'openingCents', rule.opening_cents,
      'lessonCents', rule.lesson_cents,
      'dailyLessonLimit', rule.daily_lesson_limit,
      'dailyCapCents', rule.daily_cap_cents,
      'weeklyTarget', rule.weekly_target,
      'weeklyCents', rule.weekly_cents
    ),
    'rewardDate', today,
    'rewardWeek', app.week(today),
    'dailyPaidCount', week.paid_today,
    'dailyPaidCents', week.cents_today,
    'weeklyCompleted', week.lessons,
    'weeklyPaid', week.bonus,
    'entries', page,
    'nextBeforeSequence', nullif((page -> -1 -> 'sequence')::integer, 1),
    'serverTime', app.now()
  );
end $f$;
grant execute on function public.get_learner_funding to authenticated;
