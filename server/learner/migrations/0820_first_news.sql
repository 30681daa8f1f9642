-- No device learned anything before its first news. One whose first news was a completion could name any day for it: with a new
-- device for each lesson, a year's streak was made within a minute, and no lesson waited for the next day.

do $do$
begin
  execute replace(
    pg_get_functiondef('app.true_time'::regproc),
    'greatest(min(accepted_at),',
    'greatest(coalesce(min(accepted_at), p_now),'
  );
end $do$;
