-- Devices tell what time they have when they send something. What they told before can't show by how much their clock is wrong today:
-- a lesson learned on one evening with a clock that was behind counted for the day before, and the streak was lost.

-- How much a device's clock is behind, if it tells its time. What seems to have happened after that was learned before the clock
-- was set, and says nothing.
create function app.clock_delay(p_time timestamptz, p_now timestamptz) returns interval language sql stable as $f$
  select greatest(p_now - told_at, interval '0') from (
    select to_timestamp(substring(app.request_header('x-tarnel-device-time') from '^[0-9]{1,13}$')::bigint / 1000.0)
  ) device (told_at) where told_at >= p_time
$f$;

do $do$
declare
  -- What the device told before still counts for pages and apps that don't tell their time.
  guess text := $f$greatest(coalesce(min(delay), p_now - p_time), interval '0')$f$;
begin
  execute replace(
    pg_get_functiondef('app.true_time'::regproc), guess, format('coalesce(app.clock_delay(p_time, p_now), %s)', guess)
  );
end $do$;
