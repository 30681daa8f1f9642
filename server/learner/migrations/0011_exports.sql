-- A learner's own copy of all counted records, frozen for a day, so that an interrupted export goes on with the same data.

create table app.exports (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  request_id uuid not null,
  generation integer not null,
  data_stamp text not null,
  counts jsonb not null,
  created_at timestamptz not null,
  expires_at timestamptz not null,
  -- Cancelled or expired. The row stays, so that its request can't start again.
  emptied boolean not null default false,
  primary key (owner_id, request_id)
);
create index on app.exports (expires_at) where not emptied;

create table app.export_pages (
  owner_id uuid not null,
  request_id uuid not null,
  section text not null,
  page integer not null,
  items jsonb not null,
  primary key (owner_id, request_id, section, page),
  foreign key (owner_id, request_id) references app.exports on delete cascade
);
select app.erase_with_space('app.exports');

create function app.empty_expired_exports() returns void language sql as $f$
  with expired as (
    select owner_id, request_id from app.exports
    where expires_at <= app.now() and not emptied limit 20 for update skip locked
  ), emptied as (
    update app.exports kept set emptied = true from expired
    where (kept.owner_id, kept.request_id) = (expired.owner_id, expired.request_id)
  )
  delete from app.export_pages page using expired
  where (page.owner_id, page.request_id) = (expired.owner_id, expired.request_id)
$f$;

create function public.start_learner_export(p_request_id uuid, p_generation integer) returns jsonb
language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  export app.exports;
  source app.erasable_tables;
  now timestamptz := app.now();
begin
  perform app.check_generation(space, p_generation);
  perform app.require(p_request_id is not null);
  perform app.empty_expired_exports();
  select * into export from app.exports where owner_id = space.owner_id and request_id = p_request_id;
  if not found then
    perform app.limit_daily(space.owner_id, 'export', 5);
    perform app.require((select sum(value::integer) from jsonb_each_text(space.counts)) <= 200000, '54000');
    insert into app.exports values (
      space.owner_id, p_request_id, space.generation, app.data_stamp(space), space.counts, now, now + interval '24 hours'
    ) returning * into export;
    for source in select * from app.erasable_tables where section is not null loop
      execute format(
        'insert into app.export_pages
        select $1, $2, $3, (place - 1) / 20, jsonb_agg(item order by place)
        from (select to_jsonb(kept) as item, row_number() over (order by %s) as place from %s kept where owner_id = $1) items
        group by (place - 1) / 20', source.sorted_by, source.name
      ) using space.owner_id, p_request_id, source.section;
    end loop;
    perform app.require((
      select coalesce(sum(octet_length(items::text)), 0) <= 83886080 from app.export_pages
      where owner_id = space.owner_id and request_id = p_request_id
    ), '54000');
  end if;
  perform app.require(not export.emptied and export.expires_at > now, 'P2003');
  return jsonb_build_object(
    'schemaVersion', 1,
    'exportId', export.request_id,
    'ownerId', export.owner_id,
    'generation', export.generation,
    'dataStamp', export.data_stamp,
    'counts', export.counts,
    'createdAt', export.created_at,
    'expiresAt', export.expires_at
  );
end $f$;
grant execute on function public.start_learner_export to authenticated;

create function public.read_learner_export(p_request_id uuid, p_section text, p_after integer, p_generation integer)
returns jsonb language plpgsql stable security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.look_in();
  export app.exports;
  total integer;
  found_items jsonb;
begin
  perform app.check_generation(space, p_generation);
  select * into export from app.exports where owner_id = space.owner_id and request_id = p_request_id;
  perform app.require(found and not export.emptied and export.expires_at > app.now(), 'P2003');
  total := export.counts ->> p_section;
  perform app.require(p_after between 0 and total);
  select coalesce(jsonb_agg(item order by place), '[]') into found_items
  from app.export_pages, jsonb_array_elements(items) with ordinality as entries(item, place)
  where owner_id = space.owner_id and request_id = p_request_id and section = p_section
    and page = p_after / 20 and place > p_after % 20;
  return jsonb_build_object(
    'ownerId', space.owner_id,
    'exportId', p_request_id,
    'generation', space.generation,
    'section', p_section,
    'items', found_items,
    'cursor', p_after + jsonb_array_length(found_items),
    'total', total,
    'hasMore', p_after + jsonb_array_length(found_items) < total
  );
end $f$;
grant execute on function public.read_learner_export to authenticated;

-- Succeeds for an export that never came to be, too: the device forgets its request only after this answer.
create function public.cancel_learner_export(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $f$
declare space app.learner_spaces := app.enter();
begin
  perform app.require(p_request_id is not null);
  perform app.limit_daily(space.owner_id, 'export cancelled', 1000);
  insert into app.exports values (
    space.owner_id, p_request_id, space.generation, app.data_stamp(space), space.counts, app.now(), app.now(), true
  ) on conflict (owner_id, request_id) do update set emptied = true;
  delete from app.export_pages where owner_id = space.owner_id and request_id = p_request_id;
  return jsonb_build_object('ownerId', space.owner_id, 'exportId', p_request_id, 'cancelled', true);
end $f$;
grant execute on function public.cancel_learner_export to authenticated;
