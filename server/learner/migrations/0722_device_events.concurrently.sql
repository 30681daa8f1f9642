-- Each completion looks at all that its device has told so far, to find out by how much the clock is wrong: after a year of
-- study 24,000 pages, without this.
drop index concurrently if exists app.device_events;
create index concurrently device_events on app.learning_events (owner_id, device_id, accepted_at)
include (occurred_at, kind);
