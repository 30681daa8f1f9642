-- Checks of JSON values that come from outside; each answers true or false, never null and never an error.

create function app.is_integer(p_value jsonb, p_min bigint, p_max bigint) returns boolean language sql immutable as $f$
  select case
    when p_value::text ~ '^-?[0-9]{1,16}$' then p_value::text::bigint between p_min and p_max
    else false
  end
$f$;

create function app.is_text(p_value jsonb, p_min integer, p_max integer) returns boolean language sql immutable as $f$
  select case
    when jsonb_typeof(p_value) = 'string' then char_length(p_value #>> '{}') between p_min and p_max
    else false
  end
$f$;

-- Without the white space around it, as browsers count it.
create function app.trimmed(p_text text) returns text language sql immutable as $f$
  select btrim(p_text, E'\t\n\u000b\f\r \u00a0\u1680\u2000\u2001\u2002\u2003\u2004\u2005\u2006\u2007\u2008\u2009\u200a'
    '\u2028\u2029\u202f\u205f\u3000\ufeff')
$f$;

-- An object with all of the first members, maybe some of the second, and no others.
create function app.has_members(p_value jsonb, p_needed text[], p_possible text[] default '{}')
returns boolean language sql immutable as $f$
  select case
    when jsonb_typeof(p_value) = 'object' then p_value ?& p_needed and p_value - p_needed - p_possible = '{}'
    else false
  end
$f$;

-- Days and weeks are those of Shanghai, which has kept UTC+8 since 1991. A week is named by its Monday.
create function app.day(p_time timestamptz) returns date language sql immutable as $f$
  select ((p_time at time zone 'UTC') + interval '8 hours')::date
$f$;

create function app.week(p_day date) returns date language sql immutable as $f$
  select p_day - (extract(isodow from p_day)::integer - 1)
$f$;

create function app.next_midnight(p_time timestamptz, p_zone text) returns timestamptz language plpgsql stable as $f$
declare zone text := coalesce(nullif(p_zone, ''), 'Asia/Shanghai');
begin
  return ((p_time at time zone zone)::date + 1)::timestamp at time zone zone;
exception when invalid_parameter_value then
  return app.next_midnight(p_time, 'Asia/Shanghai');
end $f$;
