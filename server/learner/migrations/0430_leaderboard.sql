-- The board of all learners' XP. Everyone with XP takes part who hasn't left it.

insert into app.settings values ('leaderboard', 'true');

create table app.board_preferences (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  board text not null check (board in ('total', 'weekly')),
  alias text not null,
  opt_in boolean not null,
  revision integer not null,
  primary key (owner_id, board)
);

-- Scalar subqueries, so that the board is always read along the index of the totals and only as far as it is shown.
create view app.total_board as
select owner_id, xp, reached_at from app.xp_totals total
where xp > 0
  and (select not closed from app.learner_spaces space where space.owner_id = total.owner_id)
  and coalesce((
    select opt_in from app.board_preferences choice where choice.owner_id = total.owner_id and board = 'total'
  ), true);

-- A name as strangers may see it. Devices refuse the whole board for a single name with a character that could deceive:
-- control and format characters, except the two that join emoji and some scripts, and the sign of addresses.
create function app.board_name(p_name text) returns text language plpgsql immutable as $f$
declare
  hidden constant text := '[@\u0001-\u001f\u007f-\u009f\u00ad\u0600-\u0605\u061c\u06dd\u070f\u0890\u0891\u08e2'
    '\u180e\u200b\u200e\u200f\u202a-\u202e\u2060-\u206f\ufeff\ufff9-\ufffb'
    '\U000110bd\U000110cd\U00013430-\U0001343f\U0001bca0-\U0001bca3\U0001d173-\U0001d17a\U000e0001\U000e0020-\U000e007f]';
  shown text := app.trimmed(regexp_replace(p_name, hidden, '', 'g'));
  visible text := translate(shown, E'\u200c\u200d', '');
begin
  return case when visible <> '' and visible = app.trimmed(visible) then shown else '学习者' end;
end $f$;

-- A photo goes out under a key of its own, which a new photo changes. Kept beside the profile, as reading a hundred photos
-- for one look at the board would take long.
create function app.board_portrait(p_portrait jsonb) returns jsonb language sql immutable as $f$
  select case p_portrait ->> 'kind'
    when 'photo' then jsonb_build_object('kind', 'photo', 'key', left(app.body_hash(p_portrait), 32))
    when 'lumo' then p_portrait
  end
$f$;
alter table public.learner_profiles
  add column board_portrait jsonb generated always as (app.board_portrait(document -> 'profilePortrait')) stored;
create index on public.learner_profiles ((board_portrait ->> 'key'));

create function app.board_row(p_owner uuid, p_xp bigint, p_rank bigint) returns jsonb language sql stable as $f$
  select jsonb_build_object(
    'rank', p_rank,
    'alias', app.board_name(display_name),
    'xp', p_xp,
    'self', p_owner = app.user_id(),
    'avatar', coalesce(avatar, 'initial'),
    'portrait', board_portrait
  )
  from (values (p_owner)) as member (owner_id) left join public.learner_profiles using (owner_id)
$f$;

-- Equal XP share a rank. Steps from each amount of XP to the next higher one, so the cost follows the number of amounts,
-- not that of learners.
create function app.board_rank(p_xp bigint) returns bigint language sql stable as $f$
  with recursive amounts (xp) as (
    select p_xp
    union all
    select (select xp from app.total_board higher where higher.xp > amounts.xp order by xp limit 1)
    from amounts where xp is not null
  )
  select count(xp) from amounts
$f$;

-- Before the first save a learner counts as taking part, though the preference says otherwise: devices know its default.
create function app.board_preference(p_owner uuid, p_board text) returns jsonb language sql stable as $f$
  select coalesce((
    select jsonb_build_object('alias', alias, 'optIn', opt_in, 'revision', revision)
    from app.board_preferences where owner_id = p_owner and board = p_board
  ), '{"alias": "学习者", "optIn": false, "revision": 0}')
$f$;

create function app.save_board_preference(
  p_owner uuid, p_board text, p_alias text, p_opt_in boolean, p_expected_revision integer
) returns void language plpgsql as $f$
begin
  perform app.require(
    p_expected_revision = (app.board_preference(p_owner, p_board) ->> 'revision')::integer, '40001'
  );
  perform app.require(
    p_opt_in is not null and char_length(p_alias) <= 32 and p_alias = translate(app.board_name(p_alias), E'\u200c\u200d', '')
  );
  insert into app.board_preferences values (p_owner, p_board, p_alias, p_opt_in, p_expected_revision + 1)
  on conflict (owner_id, board) do update
  set alias = excluded.alias, opt_in = excluded.opt_in, revision = excluded.revision;
end $f$;

create function public.get_total_xp_leaderboard_v2(p_expected_owner uuid, p_generation integer) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.look_in(p_expected_owner);
  choice jsonb := app.board_preference(space.owner_id, 'total');
  enabled boolean := app.switched_on('leaderboard');
  shown jsonb;
  is_below boolean;
begin
  perform app.check_generation(space, p_generation);
  select coalesce(jsonb_agg(app.board_row(owner_id, xp, rank) order by rank, reached_at), '[]'),
    count(*) = 100 and not bool_or(owner_id = space.owner_id)
  into shown, is_below
  from (
    select *, dense_rank() over (order by xp desc) as rank
    from (select * from app.total_board where enabled order by xp desc, reached_at limit 100) highest
  ) ranked;
  return jsonb_build_object(
    'version', 2,
    'generation', space.generation,
    'enabled', enabled,
    'optIn', choice -> 'revision' = '0' or (choice -> 'optIn')::boolean,
    'rows', shown,
    'ownRow', case when is_below then (
      select app.board_row(owner_id, xp, app.board_rank(xp)) from app.total_board where owner_id = space.owner_id
    ) end
  );
end $f$;
grant execute on function public.get_total_xp_leaderboard_v2 to authenticated;

create function public.get_total_xp_leaderboard_photo(p_photo_key text, p_expected_owner uuid, p_generation integer)
returns jsonb language plpgsql stable security definer set search_path = '' as $f$
begin
  perform app.check_generation(app.look_in(p_expected_owner), p_generation);
  return (
    select document #> '{profilePortrait, dataUrl}' from public.learner_profiles profile
    where board_portrait ->> 'key' = p_photo_key
      and exists (select from app.total_board member where member.owner_id = profile.owner_id)
    limit 1
  );
end $f$;
grant execute on function public.get_total_xp_leaderboard_photo to authenticated;

create function app.total_preference(p_space app.learner_spaces) returns jsonb language sql stable as $f$
  select app.board_preference(p_space.owner_id, 'total')
    || jsonb_build_object('version', 1, 'generation', p_space.generation)
$f$;

create function public.get_total_xp_leaderboard_preference(p_expected_owner uuid, p_generation integer) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare space app.learner_spaces := app.look_in(p_expected_owner);
begin
  perform app.check_generation(space, p_generation);
  return app.total_preference(space);
end $f$;
grant execute on function public.get_total_xp_leaderboard_preference to authenticated;

create function public.set_total_xp_leaderboard_preference(
  p_alias text, p_opt_in boolean, p_expected_revision integer, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare space app.learner_spaces := app.enter(p_expected_owner);
begin
  perform app.check_generation(space, p_generation);
  perform app.save_board_preference(space.owner_id, 'total', p_alias, p_opt_in, p_expected_revision);
  return app.total_preference(space);
end $f$;
grant execute on function public.set_total_xp_leaderboard_preference to authenticated;

-- There is no weekly board any more. Learners can still leave it.
create function app.weekly_preference(p_space app.learner_spaces) returns jsonb language sql stable as $f$
  select app.board_preference(p_space.owner_id, 'weekly') || jsonb_build_object(
    'schemaVersion', 1,
    'policyVersion', 2,
    'timezone', 'Asia/Shanghai',
    'periodStart', app.week(app.day(app.now())),
    'periodEnd', app.week(app.day(app.now())) + 7,
    'serverTime', app.now(),
    'enabled', false,
    'fundingEnabled', false,
    'generation', p_space.generation
  )
$f$;

create function public.get_learning_weekly_preference(p_expected_owner uuid, p_generation integer) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare space app.learner_spaces := app.look_in(p_expected_owner);
begin
  perform app.check_generation(space, p_generation);
  return app.weekly_preference(space);
end $f$;
grant execute on function public.get_learning_weekly_preference to authenticated;

create function public.set_learning_weekly_preference(
  p_alias text, p_opt_in boolean, p_expected_revision integer, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare space app.learner_spaces := app.enter(p_expected_owner);
begin
  perform app.check_generation(space, p_generation);
  perform app.save_board_preference(space.owner_id, 'weekly', p_alias, p_opt_in, p_expected_revision);
  return app.weekly_preference(space);
end $f$;
grant execute on function public.set_learning_weekly_preference to authenticated;
