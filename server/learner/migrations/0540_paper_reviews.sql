-- What learners write about their account to learn from it.

create table app.paper_reviews (
  owner_id uuid not null references app.learner_spaces on delete cascade,
  id uuid not null,
  generation integer not null,
  revision integer not null,
  order_id uuid,
  valuation_sequence integer not null,
  note text not null,
  created_at timestamptz not null default app.now(),
  updated_at timestamptz not null default app.now(),
  primary key (owner_id, id)
);
select app.erase_with_space('app.paper_reviews', 'paperReviews', 'created_at, id');

-- A review with the state of the account that it speaks of.
create function app.paper_review(p_review app.paper_reviews) returns jsonb language sql stable as $f$
  select to_jsonb(p_review) || jsonb_build_object(
    'context', jsonb_build_object('source', 'synthetic-v1', 'valuation', to_jsonb(valuation))
  )
  from app.paper_valuations valuation
  where owner_id = p_review.owner_id and sequence = p_review.valuation_sequence
$f$;

create function app.paper_reviews(p_owner uuid) returns jsonb language sql stable as $f$
  select coalesce(jsonb_agg(app.paper_review(review) order by created_at desc, id), '[]')
  from app.paper_reviews review where owner_id = p_owner
$f$;

create function public.save_tarnel_paper_review(
  p_review_id uuid, p_expected_revision integer, p_order_id uuid, p_valuation_sequence integer, p_note text,
  p_request_id uuid, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_owner);
  body jsonb := jsonb_build_array(p_review_id, p_order_id, p_valuation_sequence, p_note);
  accepted bigint;
begin
  perform app.check_generation(space, p_generation);
  accepted := app.replayed_revision(space.owner_id, 'save_tarnel_paper_review', p_request_id, body);
  if accepted is null then
    perform app.paper_account(space.owner_id);
    accepted := p_expected_revision + 1;
    perform app.require(p_expected_revision = coalesce((
      select revision from app.paper_reviews where owner_id = space.owner_id and id = p_review_id
    ), 0), '40001');
    perform app.require(
      p_review_id is not null and app.trimmed(p_note) <> '' and char_length(p_note) <= 2000
      and exists (select from app.paper_valuations where owner_id = space.owner_id and sequence = p_valuation_sequence)
      and (p_order_id is null or exists (select from app.paper_orders where owner_id = space.owner_id and id = p_order_id))
    );
    perform app.require(accepted > 1 or (space.counts ->> 'paperReviews')::integer < 1000, '54000');
    insert into app.paper_reviews (owner_id, id, generation, revision, order_id, valuation_sequence, note)
    values (space.owner_id, p_review_id, space.generation, accepted, p_order_id, p_valuation_sequence, p_note)
    on conflict (owner_id, id) do update set
      revision = excluded.revision,
      order_id = excluded.order_id,
      valuation_sequence = excluded.valuation_sequence,
      note = excluded.note,
      updated_at = app.now();
    perform app.keep_receipt(space.owner_id, 'save_tarnel_paper_review', p_request_id, body, accepted);
  end if;
  return jsonb_build_object(
    'snapshot', app.paper_snapshot(space.owner_id),
    'review', (
      select app.paper_review(review) from app.paper_reviews review where owner_id = space.owner_id and id = p_review_id
    ),
    'acceptedRevision', accepted
  );
end $f$;
grant execute on function public.save_tarnel_paper_review to authenticated;

create function public.get_tarnel_paper_learning(p_expected_owner uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare space app.learner_spaces := app.look_in(p_expected_owner);
begin
  return jsonb_build_object(
    'schemaVersion', 1,
    'ownerId', space.owner_id,
    'generation', space.generation,
    'learningClosed', space.closed,
    'reviews', app.paper_reviews(space.owner_id),
    'previews', app.paper_correction_previews(space.owner_id, 20),
    'corrections', app.paper_corrections(space.owner_id, 50),
    'availability', (
      select coalesce(jsonb_agg(app.correction_plan(latest) order by sequence desc), '[]')
      from (
        select * from app.paper_orders where owner_id = space.owner_id and state = 'filled' order by sequence desc limit 50
      ) latest
    )
  );
end $f$;
grant execute on function public.get_tarnel_paper_learning to authenticated;
