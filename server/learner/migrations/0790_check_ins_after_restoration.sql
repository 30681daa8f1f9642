-- Answers may overtake each other, so devices refuse whatever knows of fewer check-ins than they do. After a restored backup,
-- counting goes on from where no device has been. That is a multiple of seven, and the rounds go on as they were.
insert into app.settings values ('check-ins before', '0');

create or replace function app.check_in_count(p_owner uuid) returns integer language sql stable as $f$
  select (select value::integer from app.settings where name = 'check-ins before') + count(*)::integer
  from app.check_ins where owner_id = p_owner and paid
$f$;
