-- Daily check-ins: one pays a day. They go on in a closed learning space, as XP outlive its records.

insert into app.settings values ('check-in', 'true');

create table app.check_ins (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  event_id uuid not null,
  day date not null,
  paid boolean not null,
  -- Repeated word for word: the device compares its time with the day.
  receipt jsonb not null,
  primary key (owner_id, event_id)
);
create unique index on app.check_ins (owner_id, day) where paid;

create function app.check_in_count(p_owner uuid) returns integer language sql stable as $f$
  select count(*)::integer from app.check_ins where owner_id = p_owner and paid
$f$;

create function app.checked_in_on(p_owner uuid, p_day date) returns boolean language sql stable as $f$
  select exists (select from app.check_ins where owner_id = p_owner and day = p_day and paid)
$f$;

create function public.get_learner_growth(p_expected_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.look_in(p_expected_user_id);
  now timestamptz := app.now();
  count integer := app.check_in_count(space.owner_id);
begin
  return jsonb_build_object(
    'enabled', app.switched_on('check-in'),
    'claimedToday', app.checked_in_on(space.owner_id, app.day(now)),
    'rewardDate', app.day(now),
    'serverTime', now,
    'xpTotal', app.xp_total(space.owner_id),
    'checkinCount', count,
    'nextCycleDay', count % 7 + 1,
    'nextRewardXp', 5,
    'ruleVersion', 1
  );
end $f$;
grant execute on function public.get_learner_growth to authenticated;

create function public.claim_learner_checkin(p_event_id uuid, p_expected_user_id uuid, p_expected_reward_date date)
returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_user_id);
  now timestamptz := app.now();
  answer jsonb := (select receipt from app.check_ins where owner_id = space.owner_id and event_id = p_event_id);
  claimed boolean;
  paid integer := 0;
  count integer;
begin
  if answer is not null then return answer; end if;
  perform app.require(p_event_id is not null);
  perform app.require(p_expected_reward_date = app.day(now), '40001');
  perform app.require(app.switched_on('check-in'), '55000');
  perform app.limit_daily(space.owner_id, 'check-in', 20);
  claimed := app.checked_in_on(space.owner_id, app.day(now));
  count := app.check_in_count(space.owner_id);
  if not claimed then
    count := count + 1;
    paid := app.award_xp(space.owner_id, 'check-in', app.day(now)::text, 5);
  end if;
  answer := jsonb_build_object(
    'eventId', p_event_id,
    'alreadyClaimed', claimed,
    'rewardDate', app.day(now),
    'cycleDay', (count - 1) % 7 + 1,
    'rewardXp', paid,
    'ruleVersion', 1,
    'xpTotal', app.xp_total(space.owner_id),
    'checkinCount', count,
    'serverTime', now
  );
  insert into app.check_ins values (space.owner_id, p_event_id, app.day(now), not claimed, answer);
  return answer;
end $f$;
grant execute on function public.claim_learner_checkin to authenticated;
