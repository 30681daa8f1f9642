-- Taking back the latest fill, as an exercise. Nothing is erased: the same amounts are booked the other way round.

create table app.paper_correction_previews (
  owner_id uuid not null references app.paper_accounts on delete cascade,
  id uuid not null default gen_random_uuid(),
  order_id uuid not null,
  request_id uuid not null,
  generation integer not null,
  reason text not null,
  created_at timestamptz not null default app.now(),
  expires_at timestamptz not null default app.now() + interval '2 minutes',
  plan jsonb not null,
  primary key (owner_id, id),
  unique (owner_id, request_id)
);

create table app.paper_corrections (
  owner_id uuid not null references app.paper_accounts on delete cascade,
  id uuid not null default gen_random_uuid(),
  order_id uuid not null,
  preview_id uuid not null,
  request_id uuid not null,
  generation integer not null,
  account_revision integer not null,
  reason text not null,
  created_at timestamptz not null default app.now(),
  plan jsonb not null,
  primary key (owner_id, order_id),
  unique (owner_id, preview_id)
);

-- The effect of taking back a fill, or why that can't be done. Only the latest change of an account can be taken back.
create function app.correction_plan(p_order app.paper_orders) returns jsonb language plpgsql stable as $f$
declare
  account app.paper_accounts := app.paper_account(p_order.owner_id);
  held app.paper_positions;
  refusal text := case
    when p_order.state <> 'filled' then 'not-filled'
    when exists (
      select from app.paper_corrections where owner_id = p_order.owner_id and order_id = p_order.id
    ) then 'already-corrected'
    when account.revision <> p_order.account_revision + 1 then 'later-account-events'
  end;
  realized bigint := coalesce(p_order.realized_pnl_cents, 0);
  cost_change bigint := p_order.cash_delta_cents - realized;
  quantity_change integer := case p_order.side when 'buy' then -p_order.quantity else p_order.quantity end;
begin
  if refusal is not null then
    return jsonb_build_object('orderId', p_order.id, 'eligible', false, 'reason', refusal);
  end if;
  select * into held from app.paper_positions where owner_id = p_order.owner_id and symbol = p_order.symbol;
  return jsonb_build_object(
    'orderId', p_order.id,
    'eligible', true,
    'accountRevision', account.revision,
    'symbol', p_order.symbol,
    'cashDeltaCents', -p_order.cash_delta_cents,
    'notionalDeltaCents', -p_order.cash_delta_cents - p_order.fee_cents,
    'feeDeltaCents', p_order.fee_cents,
    'costDeltaCents', cost_change,
    'realizedDeltaCents', -realized,
    'quantityDelta', quantity_change,
    'quantityAfter', coalesce(held.quantity, 0) + quantity_change,
    'costAfterCents', coalesce(held.cost_cents, 0) + cost_change,
    'originalTradeSequence', app.ledger_sequence(p_order, 'trade'),
    'originalFeeSequence', app.ledger_sequence(p_order, 'fee'),
    'quoteStep', account.quote_step
  );
end $f$;

create function app.ledger_sequence(p_order app.paper_orders, p_kind text) returns integer language sql stable as $f$
  select sequence from app.paper_ledger where owner_id = p_order.owner_id and unique_key = concat_ws(':', p_kind, p_order.id)
$f$;

create function app.paper_corrections(p_owner uuid, p_limit integer default null) returns jsonb language sql stable as $f$
  select coalesce(jsonb_agg(to_jsonb(latest) order by account_revision desc), '[]')
  from (
    select * from app.paper_corrections where owner_id = p_owner order by account_revision desc limit p_limit
  ) latest
$f$;

create function app.paper_correction_previews(p_owner uuid, p_limit integer default null) returns jsonb
language sql stable as $f$
  select coalesce(jsonb_agg(to_jsonb(latest) order by created_at desc), '[]')
  from (
    select * from app.paper_correction_previews where owner_id = p_owner order by created_at desc limit p_limit
  ) latest
$f$;

create function public.preview_tarnel_paper_correction(
  p_order_id uuid, p_reason text, p_request_id uuid, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_owner);
  preview app.paper_correction_previews;
  corrected app.paper_orders;
  plan jsonb;
begin
  perform app.check_generation(space, p_generation);
  select * into preview from app.paper_correction_previews where owner_id = space.owner_id and request_id = p_request_id;
  if found then
    perform app.require((preview.order_id, preview.reason) = (p_order_id, p_reason));
  else
    perform app.paper_account(space.owner_id);
    select * into corrected from app.paper_orders where owner_id = space.owner_id and id = p_order_id;
    perform app.require(
      found and p_request_id is not null and char_length(app.trimmed(p_reason)) >= 5 and char_length(p_reason) <= 500
    );
    plan := app.correction_plan(corrected);
    perform app.require(plan -> 'eligible' = 'true', 'P4001', plan ->> 'reason');
    perform app.limit_daily(space.owner_id, 'paper correction preview', 100);
    insert into app.paper_correction_previews (owner_id, order_id, request_id, generation, reason, plan)
    values (space.owner_id, p_order_id, p_request_id, space.generation, p_reason, plan) returning * into preview;
  end if;
  return jsonb_build_object('snapshot', app.paper_snapshot(space.owner_id), 'preview', to_jsonb(preview));
end $f$;
grant execute on function public.preview_tarnel_paper_correction to authenticated;

create function public.confirm_tarnel_paper_correction(
  p_preview_id uuid, p_confirm boolean, p_request_id uuid, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_owner);
  correction app.paper_corrections;
  preview app.paper_correction_previews;
  corrected app.paper_orders;
  plan jsonb;
begin
  perform app.check_generation(space, p_generation);
  perform app.require(p_confirm and p_request_id is not null);
  select * into correction from app.paper_corrections where owner_id = space.owner_id and preview_id = p_preview_id;
  if not found then
    perform app.paper_account(space.owner_id);
    select * into preview from app.paper_correction_previews where owner_id = space.owner_id and id = p_preview_id;
    perform app.require(found);
    select * into corrected from app.paper_orders where owner_id = space.owner_id and id = preview.order_id;
    plan := preview.plan;
    perform app.require(preview.expires_at > app.now(), 'P4001', 'correction-preview-expired');
    perform app.require(
      preview.generation = space.generation and app.correction_plan(corrected) = plan, 'P4001', 'correction-account-changed'
    );
    -- The fee comes back first: cash may have been lower than it before a sale.
    perform app.book_paper_money(
      space.owner_id, 'fee', corrected.fee_cents, corrected.id, (plan ->> 'originalFeeSequence')::integer
    );
    perform app.book_paper_money(
      space.owner_id, 'trade', (plan ->> 'notionalDeltaCents')::bigint, corrected.id,
      (plan ->> 'originalTradeSequence')::integer
    );
    perform app.hold_paper_position(
      space.owner_id, corrected.symbol, (plan ->> 'quantityAfter')::integer, (plan ->> 'costAfterCents')::bigint
    );
    perform app.finish_paper_change(space.owner_id, 'correction');
    insert into app.paper_corrections (
      owner_id, order_id, preview_id, request_id, generation, account_revision, reason, plan
    ) values (
      space.owner_id, corrected.id, preview.id, p_request_id, space.generation, (plan ->> 'accountRevision')::integer + 1,
      preview.reason, plan
    ) returning * into correction;
  end if;
  return jsonb_build_object('snapshot', app.paper_snapshot(space.owner_id), 'correction', to_jsonb(correction));
end $f$;
grant execute on function public.confirm_tarnel_paper_correction to authenticated;
