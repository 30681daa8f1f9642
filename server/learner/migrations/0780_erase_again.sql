-- A restored backup brings back what learners have erased since it was made. Operators erase it again, for all of them at once.
-- Those who have no open learning space any more are left out.
create function app.erase_again(p_learners uuid[]) returns integer language plpgsql as $f$
declare
  space app.learner_spaces;
  erased integer := 0;
begin
  for space in select * from app.learner_spaces where owner_id = any (p_learners) and not closed loop
    perform set_config('request.jwt.claims', json_build_object('sub', space.owner_id)::text, true);
    perform public.erase_learner_data(gen_random_uuid(), app.data_stamp(space), space.generation);
    erased := erased + 1;
  end loop;
  perform set_config('request.jwt.claims', '', true);
  return erased;
end $f$;
