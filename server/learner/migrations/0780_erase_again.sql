-- A restored backup brings back what learners have erased since it was made. Operators erase it again, learner by learner. Devices of
-- whoever has begun anew since are in a later learning space, so this takes the space as the old database knew it.
create procedure app.erase_again(p_learner uuid, p_generation integer, p_closed boolean) language plpgsql as $f$
declare erasable text;
begin
  insert into app.learner_spaces (owner_id) values (p_learner) on conflict do nothing;
  perform from app.learner_spaces where owner_id = p_learner and generation < p_generation for update;
  if not found then return; end if;
  for erasable in select name from app.erasable_tables loop
    execute format('delete from %s where owner_id = $1', erasable) using p_learner;
  end loop;
  update app.learner_spaces set generation = p_generation, closed = p_closed where owner_id = p_learner;
end $f$;
