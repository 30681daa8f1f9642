-- Practice results that learners save in their account: the computed versions of each case.

create table app.practice_cases (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  case_id uuid not null,
  newest_version integer not null,
  primary key (owner_id, case_id)
);

create table app.practice_versions (
  owner_id uuid not null,
  case_id uuid not null,
  version integer not null,
  request_id uuid not null,
  document jsonb not null,
  saved_at timestamptz not null default app.now(),
  primary key (owner_id, case_id, version),
  unique (owner_id, request_id),
  foreign key (owner_id, case_id) references app.practice_cases on delete cascade
);

-- Keeps a save request that was under way from bringing a deleted case back.
create table app.deleted_practice_cases (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  case_id uuid not null,
  primary key (owner_id, case_id)
);

select app.erase_with_space('app.practice_cases', 'practiceCases', 'case_id');
select app.erase_with_space('app.practice_versions', 'practiceVersions', 'saved_at, case_id, version');
select app.erase_with_space('app.deleted_practice_cases');

create function public.save_practice_result(
  p_document jsonb, p_expected_revision integer, p_request_id uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  saved app.practice_versions;
  replayed boolean;
  sent_case uuid := case when app.is_uuid(p_document -> 'caseId') then p_document ->> 'caseId' end;
begin
  perform app.check_generation(space, p_generation);
  select * into saved from app.practice_versions where owner_id = space.owner_id and request_id = p_request_id;
  replayed := found;
  if replayed then
    perform app.require(saved.document = p_document, '40001');
  else
    perform app.require(
      sent_case is not null and char_length(p_document::text) <= 1000000 and p_document @> jsonb_build_object(
        'schemaVersion', 1,
        'requestId', p_request_id,
        'version', p_expected_revision + 1,
        'scope', jsonb_build_object('ownerId', space.owner_id, 'generation', space.generation)
      )
    );
    perform app.require(
      not exists (select from app.deleted_practice_cases where owner_id = space.owner_id and case_id = sent_case)
        and p_expected_revision = app.newest_practice_version(space.owner_id, sent_case),
      '40001'
    );
    -- The list is read in one piece.
    perform app.require((space.counts ->> 'practiceVersions')::integer < 50, '54000');
    insert into app.practice_cases values (space.owner_id, sent_case, p_expected_revision + 1)
    on conflict (owner_id, case_id) do update set newest_version = excluded.newest_version;
    insert into app.practice_versions values (
      space.owner_id, sent_case, p_expected_revision + 1, p_request_id, p_document
    ) returning * into saved;
  end if;
  return jsonb_build_object(
    'ownerId', space.owner_id,
    'generation', space.generation,
    'caseId', saved.case_id,
    'revision', saved.version,
    'replayed', replayed,
    'document', saved.document
  );
end $f$;
grant execute on function public.save_practice_result to authenticated;

create function app.newest_practice_version(p_owner uuid, p_case_id uuid) returns integer language sql stable as $f$
  select coalesce((
    select newest_version from app.practice_cases where owner_id = p_owner and case_id = p_case_id
  ), 0)
$f$;

create function public.list_practice_results(p_generation integer) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare space app.learner_spaces := app.look_in();
begin
  perform app.check_generation(space, p_generation);
  return jsonb_build_object(
    'schemaVersion', 1,
    'ownerId', space.owner_id,
    'generation', space.generation,
    'items', (
      select coalesce(jsonb_agg(document order by saved_at desc, case_id, version desc), '[]')
      from app.practice_versions where owner_id = space.owner_id
    )
  );
end $f$;
grant execute on function public.list_practice_results to authenticated;

create function public.delete_practice_case(p_case_id uuid, p_expected_revision integer, p_generation integer)
returns jsonb language plpgsql security definer set search_path = '' as $f$
declare space app.learner_spaces := app.enter();
begin
  perform app.check_generation(space, p_generation);
  perform app.require(p_case_id is not null and p_expected_revision is not null);
  perform app.require(app.newest_practice_version(space.owner_id, p_case_id) <= p_expected_revision, '40001');
  perform app.limit_daily(space.owner_id, 'practice case deleted', 1000);
  insert into app.deleted_practice_cases values (space.owner_id, p_case_id) on conflict do nothing;
  delete from app.practice_cases where owner_id = space.owner_id and case_id = p_case_id;
  return jsonb_build_object(
    'ownerId', space.owner_id, 'generation', space.generation, 'caseId', p_case_id, 'deleted', true
  );
end $f$;
grant execute on function public.delete_practice_case to authenticated;
