-- A rank is the number of different amounts of XP above one's own. To count them took longer with every learner, so they are
-- kept here, each with the number of learners on the board who have it.
create table app.board_amounts (
  xp bigint primary key,
  learners integer not null check (learners >= 0)
) with (fillfactor = 50);

-- Whether learners take part stands with their XP: it decides who is counted, and when a learner is deleted, neither space
-- nor preference are there any more to be asked.
alter table app.xp_totals add column shown boolean not null default true;

create function app.is_on_board(p_owner uuid) returns boolean language sql stable as $f$
  select not coalesce((select closed from app.learner_spaces where owner_id = p_owner), false)
    and coalesce((select opt_in from app.board_preferences where owner_id = p_owner and board = 'total'), true)
$f$;

update app.xp_totals set shown = false where not app.is_on_board(owner_id);
insert into app.board_amounts select xp, count(*) from app.xp_totals where shown group by xp;
drop index app.xp_totals_xp_reached_at_idx;
create index on app.xp_totals (xp desc, reached_at) where shown;

create function app.show_new_total() returns trigger language plpgsql as $f$
begin
  new.shown := app.is_on_board(new.owner_id);
  return new;
end $f$;
create trigger show_new_total before insert on app.xp_totals for each row execute function app.show_new_total();

create function app.follow_board_choice() returns trigger language plpgsql as $f$
begin
  update app.xp_totals set shown = app.is_on_board(owner_id) where owner_id = new.owner_id;
  return null;
end $f$;
create trigger follow_board_choice after update of closed on app.learner_spaces
for each row when (old.closed <> new.closed) execute function app.follow_board_choice();
create trigger follow_board_choice after insert or update on app.board_preferences
for each row when (new.board = 'total') execute function app.follow_board_choice();

-- Many awards meet at the same amounts. All of them take the lower one first, so none can lock another out.
create function app.count_board_amounts() returns trigger language plpgsql as $f$
declare
  amount_before bigint := case when old.shown then old.xp end;
  amount_after bigint := case when new.shown then new.xp end;
begin
  if amount_before is not distinct from amount_after then return null; end if;
  update app.board_amounts set learners = learners - 1 where xp = amount_before;
  if amount_after is not null then
    insert into app.board_amounts as known values (amount_after, 1)
    on conflict (xp) do update set learners = known.learners + 1;
  end if;
  return null;
end $f$;
create trigger count_board_amounts after insert or update or delete on app.xp_totals
for each row execute function app.count_board_amounts();

create or replace view app.total_board as
select owner_id, xp, reached_at from app.xp_totals where shown and xp > 0;

create or replace function app.board_rank(p_xp bigint) returns bigint language sql stable as $f$
  select count(*) + 1 from app.board_amounts where xp > p_xp and learners > 0
$f$;
