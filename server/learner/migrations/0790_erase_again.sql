-- Devices of whoever had begun anew since the backup are in a later learning space. Led back to the erased one, the learner could only
-- begin anew once more, and lost what was learned since. So this takes the space as the old database knew it.
drop function app.erase_again(uuid[]);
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
