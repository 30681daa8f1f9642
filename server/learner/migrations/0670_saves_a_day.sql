-- Each save leaves a receipt for good. A device that saved its profile in a loop would fill the database, and after 200,000
-- receipts its learner could no longer export anything.
create or replace function app.keep_receipt(
  p_owner uuid, p_procedure text, p_request_id uuid, p_body jsonb, p_revision bigint
) returns void language sql as $f$
  select app.limit_daily(p_owner, 'save', 1000);
  insert into app.write_receipts (owner_id, procedure, request_id, accepted_revision, body_hash)
  values (p_owner, p_procedure, p_request_id, p_revision, app.body_hash(p_body))
$f$;
