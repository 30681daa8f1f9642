-- Completions from before the true time was kept have the time of the device's clock. One that ran ahead would keep the next
-- lesson closed until then.
create or replace view app.paced_completions as
  select owner_id, course_id, lesson_id, min(least(occurred_at, accepted_at)) as completed_at from app.learning_events
  where kind = 'complete' and content_version like 'managed:%'
  group by owner_id, course_id, lesson_id, content_version
  union all
  select owner_id, reply ->> 'courseId', concat(reply ->> 'courseId', '-', reply ->> 'lessonId'),
    (reply ->> 'serverTime')::timestamptz
  from app.cloud_events where reply -> 'firstCompletion' = 'true';
