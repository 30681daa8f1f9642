import { createHmac, timingSafeEqual } from "node:crypto";
import { Refusal } from "./refusal";

/** What a signed-in caller proves with each request. Times are seconds since 1970. */
export interface AccessClaims {
  sub: string;
  role: "authenticated";
  aud: "authenticated";
  email: string;
  session_id: string;
  iat: number;
  exp: number;
}

const header = encode({ alg: "HS256", typ: "JWT" });

export function signAccessToken(claims: AccessClaims, key: string): string {
  const content = `${header}.${encode(claims)}`;
  return `${content}.${signature(content, key)}`;
}

export function readAccessToken(token: string, key: string, now: number): AccessClaims {
  const end = token.lastIndexOf(".");
  const given = Buffer.from(token.slice(end + 1));
  const expected = Buffer.from(signature(token.slice(0, end), key));
  if (given.length !== expected.length || !timingSafeEqual(given, expected))
    throw badToken("PGRST301", "The access token is not valid.");
  const claims = JSON.parse(Buffer.from(token.slice(header.length + 1, end), "base64url").toString()) as AccessClaims;
  if (claims.exp * 1000 <= now) throw badToken("PGRST303", "The access token has expired.");
  return claims;
}

/** Record and sign-in clients each find their own code in it. */
function badToken(code: string, message: string): Refusal {
  return new Refusal(401, { code, error_code: "bad_jwt", message, msg: message });
}

function encode(value: object): string {
  return Buffer.from(JSON.stringify(value)).toString("base64url");
}

function signature(content: string, key: string): string {
  return createHmac("sha256", key).update(content).digest("base64url");
}
