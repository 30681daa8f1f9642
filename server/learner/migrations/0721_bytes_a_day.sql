-- Exports and practice results were limited in number only, so a new account could store 300 MB within seconds.

create function app.limit_practice_bytes() returns trigger language plpgsql as $f$
begin
  perform app.limit_daily(new.owner_id, 'practice result bytes', 10000000, octet_length(new.document::text));
  return new;
end $f$;
create trigger limit_practice_bytes before insert on app.practice_versions
for each row execute function app.limit_practice_bytes();

-- A day's exports may hold as much as the largest one that devices read. The size is known before anything is written: what a
-- refused request has written takes its place in the database, too.
create or replace function public.start_learner_export(p_request_id uuid, p_generation integer) returns jsonb
language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  export app.exports;
  source app.erasable_tables;
  now timestamptz := app.now();
  section_bytes bigint;
  bytes bigint := 0;
begin
  perform app.check_generation(space, p_generation);
  perform app.require(p_request_id is not null);
  perform app.empty_expired_exports();
  select * into export from app.exports where owner_id = space.owner_id and request_id = p_request_id;
  if not found then
    perform app.limit_daily(space.owner_id, 'export', 5);
    perform app.require((select sum(value::integer) from jsonb_each_text(space.counts)) <= 200000, '54000');
    for source in select * from app.erasable_tables where section is not null loop
      execute format('select sum(octet_length(to_jsonb(kept)::text)) from %s kept where owner_id = $1', source.name)
      into section_bytes using space.owner_id;
      bytes := bytes + coalesce(section_bytes, 0);
    end loop;
    perform app.limit_daily(space.owner_id, 'export bytes', 83886080, least(bytes, 1000000000)::integer);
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
