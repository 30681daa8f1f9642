/** A project as its server functions know it. */
interface Project {
  /** Where sign-in is offered. */
  address: string;
  /** The one that the page is built with. */
  publishableKey: string;
  /** Opens the whole project, so it must never reach a browser. */
  secretKey: string;
}

/** Pages of any origin may ask: it takes a token and the password to change anything. */
const headers = {
  "access-control-allow-origin": "*",
  "access-control-allow-headers": "apikey, authorization, content-type, x-client-info",
};

/**
 * The server function `delete-learner-account`: deletes the signed-in learner, once the password proves that it is really
 * the learner who asks. All records go with the user. Whoever isn't signed in only hears whether the account is gone. The
 * file needs no other, so any host of functions can run it.
 */
export async function deleteAccount(
  request: Request,
  { address, publishableKey, secretKey }: Project,
  send: typeof fetch = fetch,
): Promise<Response> {
  if (request.method === "OPTIONS") return new Response(null, { headers });
  const answer = (status: number, body: object) => Response.json(body, { status, headers });
  const ask = async (operation: string, key: string, token: string, body?: object) => {
    const [method = "", path] = operation.split(" ");
    const response = await send(`${address}/auth/v1/${path}`, {
      method,
      headers: { apikey: key, authorization: `Bearer ${token}`, "content-type": "application/json" },
      ...(body && { body: JSON.stringify(body) }),
    });
    return { status: response.status, reply: (await response.json()) as Record<string, string | undefined> };
  };

  const sent = (await request.json().catch(() => null)) as Record<string, unknown> | null;
  const userId = sent?.expectedUserId;
  if (sent?.confirmation !== "DELETE" || typeof userId !== "string" || !/^[\da-f-]{36}$/.test(userId))
    return answer(400, { message: "The request doesn't confirm a deletion." });
  const token = (request.headers.get("authorization") ?? "").replace(/^Bearer /i, "");
  const { reply: user } = await ask("GET user", publishableKey, token);
  if (!user.id) {
    // Another project knows nobody who asks, and devices would forget the records of accounts that are still there.
    if (request.headers.get("apikey") !== publishableKey)
      return answer(403, { message: "The request is for another project." });
    // The first answer got lost. Without another one the device could never clean up, however long ago its session ended.
    const { status, reply } = await ask(`GET admin/users/${userId}`, secretKey, secretKey);
    const isGone = (reply.error_code ?? reply.code) === "user_not_found";
    if (!isGone && status !== 200) return answer(502, { message: "Nobody knows whether the account is there." });
    return answer(200, { message: isGone ? "deleted" : "present", userId });
  }
  if (user.id !== userId) return answer(400, { message: "The request is about somebody else's account." });

  const credentials = { email: user.email, password: sent.password };
  const proof = await ask("POST token?grant_type=password", publishableKey, publishableKey, credentials);
  if (proof.status !== 200) return answer(proof.status, proof.reply);
  const deletion = await ask(`DELETE admin/users/${userId}`, secretKey, secretKey);
  if (deletion.status !== 200) return answer(502, { message: "The account could not be deleted." });
  return answer(200, { message: "deleted", userId });
}
