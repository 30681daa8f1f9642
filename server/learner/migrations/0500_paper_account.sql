-- A teaching account in simulated dollars, apart from the one on the device. All amounts are cents. The account outlives an
-- erase of the learning space; only the reviews belong to that.

-- Prices of the three teaching scenarios, which follow each other in a circle.
create table app.paper_prices (symbol text primary key, cents integer[] not null check (cardinality(cents) = 3));
insert into app.paper_prices values
  ('AAPL', '{20000, 21000, 19000}'),
  ('MSFT', '{40000, 41200, 38800}'),
  ('NVDA', '{12000, 13800, 10200}'),
  ('SPY', '{50000, 51000, 48500}');

create table app.paper_accounts (
  owner_id uuid primary key references app.learner_spaces on delete cascade,
  id uuid not null default gen_random_uuid(),
  -- Rises with every fill, scenario and correction. An offer holds for the revision that it was made for.
  revision integer not null default 1,
  cash_cents bigint not null default 0 check (cash_cents >= 0),
  contributed_cents bigint not null,
  quote_step integer not null default 0 check (quote_step between 0 and 2),
  quote_at timestamptz not null default app.now(),
  opened_at timestamptz not null default app.now()
);

create table app.paper_positions (
  owner_id uuid not null references app.paper_accounts on delete cascade,
  symbol text not null references app.paper_prices,
  quantity integer not null check (quantity > 0),
  cost_cents bigint not null check (cost_cents >= 0),
  primary key (owner_id, symbol)
);

create table app.paper_orders (
  owner_id uuid not null references app.paper_accounts on delete cascade,
  sequence integer not null,
  id uuid not null default gen_random_uuid(),
  request_id uuid not null,
  side text not null check (side in ('buy', 'sell')),
  symbol text not null references app.paper_prices,
  quantity integer not null check (quantity between 1 and 1000),
  state text not null default 'preview' check (state in ('preview', 'filled', 'expired', 'rejected', 'canceled')),
  account_revision integer not null,
  quote_step integer not null,
  quote_at timestamptz not null,
  created_at timestamptz not null default app.now(),
  expires_at timestamptz not null default app.now() + interval '2 minutes',
  filled_at timestamptz,
  reference_price_cents integer not null,
  execution_price_cents integer not null,
  notional_cents integer not null,
  fee_cents integer not null,
  cash_delta_cents integer not null,
  realized_pnl_cents bigint,
  reason text,
  primary key (owner_id, sequence),
  unique (owner_id, id),
  unique (owner_id, request_id)
);
create index on app.paper_orders (owner_id) where state = 'preview';

create table app.paper_ledger (
  owner_id uuid not null references app.paper_accounts on delete cascade,
  sequence integer not null,
  -- Nothing is booked twice.
  unique_key text not null,
  kind text not null check (kind in ('opening', 'trade', 'fee')),
  amount_cents bigint not null,
  external_flow_cents bigint not null,
  balance_cents bigint not null,
  created_at timestamptz not null default app.now(),
  source text not null default 'synthetic-v1',
  order_id uuid,
  reversal_of_sequence integer,
  primary key (owner_id, sequence),
  unique (owner_id, unique_key)
);

create table app.paper_valuations (
  owner_id uuid not null references app.paper_accounts on delete cascade,
  sequence integer not null,
  revision integer not null,
  cash_cents bigint not null,
  positions_cents bigint not null,
  equity_cents bigint not null generated always as (cash_cents + positions_cents) stored,
  contributed_cents bigint not null,
  external_flow_cents bigint not null,
  -- Growth since the opening, as if no money had come from outside.
  performance_index double precision not null,
  valued_at timestamptz not null default app.now(),
  reason text not null check (reason in ('opening', 'trade', 'scenario', 'correction')),
  quote_step integer not null,
  primary key (owner_id, sequence)
);

-- Numbers the rows of each account without gaps, up to what an export can hold.
create function app.number_paper_row() returns trigger language plpgsql as $f$
begin
  execute format('select coalesce(max(sequence), 0) + 1 from %s where owner_id = $1', tg_relid::regclass)
  into new.sequence using new.owner_id;
  perform app.require(new.sequence <= 20000, '54000');
  return new;
end $f$;
create trigger number before insert on app.paper_orders for each row execute function app.number_paper_row();
create trigger number before insert on app.paper_ledger for each row execute function app.number_paper_row();
create trigger number before insert on app.paper_valuations for each row execute function app.number_paper_row();

create function app.paper_account(p_owner uuid) returns app.paper_accounts language plpgsql stable as $f$
declare account app.paper_accounts;
begin
  select * into account from app.paper_accounts where owner_id = p_owner;
  perform app.require(found, 'P3001');
  return account;
end $f$;

create function app.book_paper_money(
  p_owner uuid, p_kind text, p_cents bigint, p_order_id uuid default null, p_reversed integer default null
) returns void language sql as $f$
  with account as (
    update app.paper_accounts set cash_cents = cash_cents + p_cents where owner_id = p_owner returning cash_cents
  )
  insert into app.paper_ledger (
    owner_id, unique_key, kind, amount_cents, external_flow_cents, balance_cents, order_id, reversal_of_sequence
  )
  select p_owner, concat_ws(':', p_kind, p_order_id, p_reversed), p_kind, p_cents,
    case p_kind when 'opening' then p_cents else 0 end, cash_cents, p_order_id, p_reversed
  from account
$f$;

create function app.hold_paper_position(p_owner uuid, p_symbol text, p_quantity integer, p_cost bigint) returns void
language sql as $f$
  delete from app.paper_positions where owner_id = p_owner and symbol = p_symbol;
  insert into app.paper_positions select p_owner, p_symbol, p_quantity, p_cost where p_quantity > 0
$f$;

create function app.value_paper_account(p_owner uuid, p_reason text) returns void language sql as $f$
  with account as (
    select *, (
      select coalesce(sum(quantity * cents[quote_step + 1]), 0)
      from app.paper_positions join app.paper_prices using (symbol) where owner_id = p_owner
    ) as positions_cents
    from app.paper_accounts where owner_id = p_owner
  ), earlier as (
    select * from app.paper_valuations where owner_id = p_owner order by sequence desc limit 1
  )
  insert into app.paper_valuations (
    owner_id, revision, cash_cents, positions_cents, contributed_cents, external_flow_cents, performance_index, reason,
    quote_step
  )
  select p_owner, account.revision, account.cash_cents, account.positions_cents, account.contributed_cents,
    account.contributed_cents - coalesce(earlier.contributed_cents, 0),
    coalesce(
      earlier.performance_index
        * (account.cash_cents + account.positions_cents - account.contributed_cents + earlier.contributed_cents)
        / earlier.equity_cents,
      1
    ),
    p_reason, account.quote_step
  from account left join earlier on true
$f$;

-- Ends every change: offers made for the account as it was are void, and the new state gets its value.
create function app.finish_paper_change(p_owner uuid, p_reason text) returns void language sql as $f$
  update app.paper_accounts set revision = revision + 1 where owner_id = p_owner;
  update app.paper_orders set
    state = case when expires_at > app.now() then 'rejected' else 'expired' end,
    reason = case when expires_at > app.now() then 'account-changed' end
  where owner_id = p_owner and state = 'preview';
  select app.value_paper_account(p_owner, p_reason)
$f$;

create function public.open_tarnel_paper_account(
  p_independent boolean, p_request_id uuid, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter(p_expected_owner);
  opening_cents constant integer := 120000;
begin
  perform app.check_generation(space, p_generation);
  perform app.require(p_independent and p_request_id is not null);
  if not exists (select from app.paper_accounts where owner_id = space.owner_id) then
    insert into app.paper_accounts (owner_id, contributed_cents) values (space.owner_id, opening_cents);
    perform app.book_paper_money(space.owner_id, 'opening', opening_cents);
    perform app.value_paper_account(space.owner_id, 'opening');
  end if;
  return app.paper_snapshot(space.owner_id);
end $f$;
grant execute on function public.open_tarnel_paper_account to authenticated;

create table app.paper_scenario_requests (
  owner_id uuid not null references app.paper_accounts on delete cascade,
  request_id uuid not null,
  primary key (owner_id, request_id)
);

create function public.advance_tarnel_paper_scenario(
  p_expected_revision integer, p_request_id uuid, p_expected_owner uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare space app.learner_spaces := app.enter(p_expected_owner);
begin
  perform app.check_generation(space, p_generation);
  perform app.require(p_request_id is not null);
  if not exists (
    select from app.paper_scenario_requests where owner_id = space.owner_id and request_id = p_request_id
  ) then
    perform app.require((app.paper_account(space.owner_id)).revision = p_expected_revision, '40001');
    insert into app.paper_scenario_requests values (space.owner_id, p_request_id);
    update app.paper_accounts set quote_step = (quote_step + 1) % 3, quote_at = app.now() where owner_id = space.owner_id;
    perform app.finish_paper_change(space.owner_id, 'scenario');
  end if;
  return app.paper_snapshot(space.owner_id);
end $f$;
grant execute on function public.advance_tarnel_paper_scenario to authenticated;
