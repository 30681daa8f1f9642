-- The account's XP with its latest entries.
create function public.get_growth_status(p_expected_owner uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare space app.learner_spaces := app.look_in(p_expected_owner);
begin
  return jsonb_build_object(
    'ownerId', space.owner_id,
    'xp', app.xp_total(space.owner_id),
    'history', (
      select coalesce(jsonb_agg(jsonb_build_object('source', source, 'day', day, 'xp', xp)), '[]')
      from (
        select * from app.xp_entries where owner_id = space.owner_id order by day desc, created_at desc limit 50
      ) latest
    )
  );
end $f$;
grant execute on function public.get_growth_status to authenticated;
