-- Devices tell what time they have when they send something. What they told before can't show by how much their clock is wrong today:
-- a lesson learned on one evening with a clock that was behind counted for the day before, and the streak was lost.

-- How much a device's clock is behind, if it tells its time. What seems to have happened after that was learned before the clock
-- was set, and says nothing.
create function app.clock_delay(p_time timestamptz, p_now timestamptz) returns interval language sql stable as $f$
  select greatest(p_now - told_at, interval '0') from (
    select to_timestamp(substring(app.request_header('x-tarnel-device-time') from '^[0-9]{1,13}$')::bigint / 1000.0)
  ) device (told_at) where told_at >= p_time
$f$;

create or replace function app.true_time(p_owner uuid, p_device uuid, p_time timestamptz, p_now timestamptz) returns timestamptz
language sql stable as $f$
  select least(p_now, greatest(
    p_time + coalesce(
      app.clock_delay(p_time, p_now), greatest(coalesce(min(delay), p_now - p_time), interval '0')
    ),
    (
      select greatest(min(accepted_at), max(least(occurred_at, accepted_at)) filter (where kind = 'complete'))
      from app.learning_events where owner_id = p_owner and device_id = p_device
    )
  ))
  from (
    -- Completions are kept with their true time already.
    select min(accepted_at - occurred_at) as delay from app.learning_events
    where owner_id = p_owner and device_id = p_device and kind <> 'complete'
    group by app.day(accepted_at) order by app.day(accepted_at) desc limit 14
  ) told
$f$;
