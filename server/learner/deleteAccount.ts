/** A project as its server functions know it. */
interface Project {
  /** Where sign-in is offered. */
  address: string;
  publishableKey: string;
  /** Opens the whole project, so it must never reach a browser. */
  secretKey: string;
}

/** Pages of any origin may ask, as only their token counts. */
const headers = {
  "access-control-allow-origin": "*",
  "access-control-allow-headers": "apikey, authorization, content-type, x-client-info",
};

/**
 * The server function `delete-learner-account`: deletes the signed-in learner, once the password proves that it is really
 * the learner who asks. All records go with the user. The file needs no other, so any host of functions can run it.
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
  const token = (request.headers.get("authorization") ?? "").replace(/^Bearer /i, "");
  const { reply: user } = await ask("GET user", publishableKey, token);
  // The first answer got lost. Without another one the device could never clean up.
  const isGone = (user.error_code ?? user.code) === "user_not_found";
  const userId = isGone ? userOf(token) : user.id;
  if (!userId) return answer(401, { message: "Nobody is signed in." });
  if (sent?.confirmation !== "DELETE" || sent.expectedUserId !== userId)
    return answer(400, { message: "The request doesn't confirm this deletion." });

  if (!isGone) {
    const credentials = { email: user.email, password: sent.password };
    const proof = await ask("POST token?grant_type=password", publishableKey, publishableKey, credentials);
    if (proof.status !== 200) return answer(proof.status, proof.reply);
    const deletion = await ask(`DELETE admin/users/${userId}`, secretKey, secretKey);
    if (deletion.status !== 200) return answer(502, { message: "The account could not be deleted." });
  }
  return answer(200, { message: "deleted", userId });
}

/** The sign-in service has checked the token. */
function userOf(token: string): string | undefined {
  const claims = token.split(".")[1]?.replaceAll("-", "+").replaceAll("_", "/") ?? "";
  return (JSON.parse(atob(claims)) as { sub?: string }).sub;
}
