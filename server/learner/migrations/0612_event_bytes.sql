-- Learning events are kept for good. Their number alone would let one learner store gigabytes a day; the history of a busy
-- guest, which arrives at once, takes a few million bytes.

create function app.limit_daily(p_owner uuid, p_name text, p_limit integer, p_amount integer) returns void
language plpgsql as $f$
declare today date := app.day(app.now()); used integer;
begin
  insert into app.daily_uses as known values (p_owner, p_name, today, p_amount)
  on conflict (owner_id, name) do update
  set day = today, uses = p_amount + case known.day when today then known.uses else 0 end
  returning uses into used;
  perform app.require(used <= p_limit, '54000');
end $f$;

create or replace function app.limit_daily(p_owner uuid, p_name text, p_limit integer) returns void
language sql as $f$ select app.limit_daily(p_owner, p_name, p_limit, 1) $f$;

create function app.limit_event_bytes() returns trigger language plpgsql as $f$
begin
  perform app.limit_daily(new.owner_id, 'learning event bytes', 50000000, octet_length(new.payload::text));
  return new;
end $f$;
create trigger limit_event_bytes before insert on app.learning_events
for each row execute function app.limit_event_bytes();
