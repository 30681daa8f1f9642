import type { Query } from "../../../database";
import { signInRefusal } from "../refusal";

const period = 15 * 60_000;

/**
 * Counts a password that is about to be checked, so that many at once can't slip through, and refuses it after too many
 * failures from one network address, for one account or for all. Wrong passwords of others never lock an account's owner out.
 */
export async function countTry(query: Query, account: string, network: string, now: number): Promise<void> {
  const limits: [subject: string, limit: number][] = [[accountFrom(account, network), 10]];
  // Those who come without one have nothing in common.
  if (network) limits.push([`network ${network}`, 100]);
  for (const [subject, limit] of limits) {
    const [row] = await query<{ count: number }>(
      `insert into learner_auth.failures as known values ($1, 1, $2)
        on conflict (subject) do update set
          count = case when known.since > $3 then known.count + 1 else 1 end,
          since = case when known.since > $3 then known.since else $2 end
        returning count`,
      [subject, new Date(now), new Date(now - period)],
    );
    if (row!.count > limit)
      throw signInRefusal(429, "over_request_rate_limit", "Too many failed attempts. Try again in 15 minutes.");
  }
}

export async function forgiveTry(query: Query, account: string, network: string): Promise<void> {
  await query("delete from learner_auth.failures where subject = $1", [accountFrom(account, network)]);
  await query("update learner_auth.failures set count = count - 1 where subject = $1", [`network ${network}`]);
}

function accountFrom(account: string, network: string): string {
  return `account ${account} from ${network}`;
}
