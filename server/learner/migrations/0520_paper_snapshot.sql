create function app.paper_order(p_order app.paper_orders) returns jsonb language sql stable as $f$
  select to_jsonb(p_order) || case
    when p_order.state = 'preview' and p_order.expires_at <= app.now() then '{"state": "expired"}' else '{}'
  end::jsonb
$f$;

-- The whole account but for its older rows.
create function app.paper_snapshot(p_owner uuid, p_orders integer default 50, p_rows integer default 100) returns jsonb
language sql stable as $f$
  select jsonb_build_object(
    'schemaVersion', 1,
    'ownerId', p_owner,
    'account', (select to_jsonb(account) from app.paper_accounts account where owner_id = p_owner),
    'positions', (
      select coalesce(jsonb_agg(to_jsonb(held) order by symbol), '[]') from app.paper_positions held where owner_id = p_owner
    ),
    'orders', (
      select coalesce(jsonb_agg(app.paper_order(latest) order by sequence desc), '[]')
      from (select * from app.paper_orders where owner_id = p_owner order by sequence desc limit p_orders) latest
    ),
    'ledger', (
      select coalesce(jsonb_agg(to_jsonb(latest) order by sequence desc), '[]')
      from (select * from app.paper_ledger where owner_id = p_owner order by sequence desc limit p_rows) latest
    ),
    'valuations', (
      select coalesce(jsonb_agg(to_jsonb(latest) order by sequence), '[]')
      from (select * from app.paper_valuations where owner_id = p_owner order by sequence desc limit p_rows) latest
    ),
    'quotes', (
      select coalesce(jsonb_agg(jsonb_build_object(
        'symbol', symbol, 'priceCents', cents[quote_step + 1], 'source', 'synthetic-v1', 'step', quote_step, 'at', quote_at
      ) order by symbol), '[]')
      from app.paper_accounts, app.paper_prices where owner_id = p_owner
    ),
    'counts', jsonb_build_object(
      'orders', (select coalesce(max(sequence), 0) from app.paper_orders where owner_id = p_owner),
      'ledger', (select coalesce(max(sequence), 0) from app.paper_ledger where owner_id = p_owner),
      'valuations', (select coalesce(max(sequence), 0) from app.paper_valuations where owner_id = p_owner)
    ),
    'statistics', (
      select jsonb_build_object(
        'feesCents', coalesce(sum(fee_cents), 0), 'realizedCents', coalesce(sum(realized_pnl_cents), 0)
      )
      from app.paper_orders filled
      where owner_id = p_owner and state = 'filled' and not exists (
        select from app.paper_corrections where owner_id = p_owner and order_id = filled.id
      )
    )
  )
$f$;

create function public.get_tarnel_paper_account(p_expected_owner uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
begin
  return app.paper_snapshot((app.look_in(p_expected_owner)).owner_id);
end $f$;
grant execute on function public.get_tarnel_paper_account to authenticated;

create function public.export_tarnel_paper_account(p_expected_owner uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.look_in(p_expected_owner);
  corrections jsonb := app.paper_corrections(space.owner_id);
begin
  return app.paper_snapshot(space.owner_id, null, null) || jsonb_build_object(
    'format', 'tarnel-educational-paper-export',
    'source', 'synthetic-v1',
    'currency', 'USD',
    'correctionCount', jsonb_array_length(corrections),
    'corrections', corrections,
    'correctionPreviews', app.paper_correction_previews(space.owner_id),
    'learningReviews', app.paper_reviews(space.owner_id)
  );
end $f$;
grant execute on function public.export_tarnel_paper_account to authenticated;
