-- Learners' records name a lesson by the ids of course and lesson with a hyphen between. Where two courses come to the same
-- name, devices would open the one lesson and complete the other, so such a catalogue can't be written.
create function app.refuse_shared_lesson_ids() returns trigger language plpgsql as $f$
declare shared text;
begin
  select lesson_id into shared
  from app.published_courses course,
    json_array_elements(entry #> '{document, lessons}') lesson,
    concat(course.id, '-', lesson ->> 'id') lesson_id
  group by lesson_id having count(*) > 1 limit 1;
  if found then raise unique_violation using message = format('Two lessons would be known as %s.', shared); end if;
  return null;
end $f$;
create trigger refuse_shared_lesson_ids after insert or update on app.published_courses
for each statement execute function app.refuse_shared_lesson_ids();
