-- Orders are offered first and filled when the learner confirms. A request that comes again finds its order as it is.

create function app.paper_order_reply(p_owner uuid, p_order_id uuid) returns jsonb language sql stable as $f$
  select jsonb_build_object('snapshot', app.paper_snapshot(p_owner), 'order', app.paper_order(asked))
  from app.paper_orders asked where owner_id = p_owner and id = p_order_id
$f$;

create function public.preview_tarnel_paper_order(
  p_symbol text, p_side text, p_quantity integer, p_request_id uuid, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_owner);
  account app.paper_accounts;
  known app.paper_orders;
  reference integer;
  price integer;
  notional integer;
  fee integer;
  order_id uuid;
begin
  perform app.check_generation(space, p_generation);
  select * into known from app.paper_orders where owner_id = space.owner_id and request_id = p_request_id;
  if found then
    perform app.require((known.symbol, known.side, known.quantity) = (p_symbol, p_side, p_quantity));
    return app.paper_order_reply(space.owner_id, known.id);
  end if;
  account := app.paper_account(space.owner_id);
  perform app.require(p_request_id is not null and p_side in ('buy', 'sell') and p_quantity between 1 and 1000);
  reference := (select cents[account.quote_step + 1] from app.paper_prices where symbol = p_symbol);
  perform app.require(reference is not null);
  -- Slippage and fee always count against the learner, to the next cent.
  price := case p_side when 'buy' then ceil(reference * 1.0005) else floor(reference * 0.9995) end;
  notional := price * p_quantity;
  fee := greatest(25, ceil(notional * 0.001));
  perform app.require(case p_side
    when 'buy' then notional + fee <= account.cash_cents
    else p_quantity <= (select quantity from app.paper_positions where owner_id = space.owner_id and symbol = p_symbol)
  end, '23514');
  insert into app.paper_orders (
    owner_id, request_id, side, symbol, quantity, account_revision, quote_step, quote_at, reference_price_cents,
    execution_price_cents, notional_cents, fee_cents, cash_delta_cents
  ) values (
    space.owner_id, p_request_id, p_side, p_symbol, p_quantity, account.revision, account.quote_step, account.quote_at,
    reference, price, notional, fee, case p_side when 'buy' then -notional else notional end - fee
  ) returning id into order_id;
  return app.paper_order_reply(space.owner_id, order_id);
end $f$;
grant execute on function public.preview_tarnel_paper_order to authenticated;

create function public.confirm_tarnel_paper_order(
  p_order_id uuid, p_request_id uuid, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_owner);
  offer app.paper_orders;
  held app.paper_positions;
  sold_cost bigint;
begin
  perform app.check_generation(space, p_generation);
  perform app.paper_account(space.owner_id);
  select * into offer from app.paper_orders where owner_id = space.owner_id and id = p_order_id;
  perform app.require(found and p_request_id is not null);
  -- An offer still open is for the account as it is, so cash and shares were checked.
  if offer.state = 'preview' and offer.expires_at > app.now() then
    select * into held from app.paper_positions where owner_id = space.owner_id and symbol = offer.symbol;
    if offer.side = 'buy' then
      perform app.hold_paper_position(
        space.owner_id, offer.symbol, coalesce(held.quantity, 0) + offer.quantity,
        coalesce(held.cost_cents, 0) - offer.cash_delta_cents
      );
    else
      sold_cost := round(held.cost_cents::numeric * offer.quantity / held.quantity);
      perform app.hold_paper_position(
        space.owner_id, offer.symbol, held.quantity - offer.quantity, held.cost_cents - sold_cost
      );
    end if;
    update app.paper_orders
    set state = 'filled', filled_at = app.now(), realized_pnl_cents = offer.cash_delta_cents - sold_cost
    where owner_id = space.owner_id and id = offer.id;
    perform app.book_paper_money(space.owner_id, 'trade', offer.cash_delta_cents + offer.fee_cents, offer.id);
    perform app.book_paper_money(space.owner_id, 'fee', -offer.fee_cents, offer.id);
    perform app.finish_paper_change(space.owner_id, 'trade');
  end if;
  return app.paper_order_reply(space.owner_id, offer.id);
end $f$;
grant execute on function public.confirm_tarnel_paper_order to authenticated;

-- Moves no money, so it counts whatever has become of the learning space since.
create function public.cancel_tarnel_paper_order(
  p_order_id uuid, p_request_id uuid, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare space app.learner_spaces := app.enter(p_expected_owner);
begin
  perform app.paper_account(space.owner_id);
  perform app.require(exists (select from app.paper_orders where owner_id = space.owner_id and id = p_order_id));
  update app.paper_orders set state = 'canceled'
  where owner_id = space.owner_id and id = p_order_id and state = 'preview' and expires_at > app.now();
  return app.paper_order_reply(space.owner_id, p_order_id);
end $f$;
grant execute on function public.cancel_tarnel_paper_order to authenticated;
