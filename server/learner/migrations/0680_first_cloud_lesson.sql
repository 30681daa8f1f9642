-- A course must have been seen before a completion in cloud mode counts, too. Otherwise whoever first asked for its lessons
-- afterwards found the next one open for good.
create function app.see_course_of_event() returns trigger language plpgsql as $f$
begin
  perform app.see_course(new.owner_id, new.reply ->> 'courseId');
  return new;
end $f$;
create trigger see_course before insert on app.cloud_events
for each row when (new.reply -> 'firstCompletion' = 'true') execute function app.see_course_of_event();
