-- Devices are told when each course's latest lesson was learned. Until now they guessed it from their own clock and from the days with
-- a lesson: after a clock that was behind, the path offered tomorrow's lesson, whose page was closed.

-- What is two days old keeps no lesson closed, in whatever time zone.
create function app.latest_lessons(p_owner uuid) returns jsonb language sql stable as $f$
  select coalesce(jsonb_agg(jsonb_build_object('courseId', course_id, 'completedAt', completed_at)), '[]') from (
    select course_id, max(completed_at) as completed_at from app.paced_completions
    where owner_id = p_owner and completed_at > app.now() - interval '2 days'
    group by course_id order by course_id
  ) latest
$f$;

do $do$
declare uses text := $f$'uses', uses,$f$;
begin
  execute replace(
    pg_get_functiondef('app.card_wallet'::regproc),
    uses, concat(uses, ' ', $f$'latestLessons', app.latest_lessons(p_space.owner_id),$f$)
  );
end $do$;
