import { text, where } from "./schema";

/** Nothing for a text that names no place. */
export function parsedAddress(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}

/** The origin of a service address that is a plain origin: `https`, or `http` on this machine, and nothing behind the host. */
export function plainOrigin(address: string): string | undefined {
  const url = parsedAddress(address);
  return url && isSecure(url) && url.pathname === "/" && !/[?#]/.test(address) ? url.origin : undefined;
}

/** Whether an address is a plain origin in the one spelling that browsers give it. */
export function isPlainOrigin(address: string): boolean {
  return plainOrigin(address) === address;
}

export const originText = where(text(), isPlainOrigin);

/** Where a service answers that may lie beside the page. Nothing for an address that isn't secure or holds more than a path. */
export function serviceBase(address: string, pageOrigin: string): string | undefined {
  const url = parsedAddress(address, pageOrigin);
  return url && isSecure(url) && !/[?#]/.test(url.href) ? url.href.replace(/\/$/, "") : undefined;
}

/** Nobody reads along, and the address gives no password away. */
function isSecure({ protocol, hostname, username, password }: URL): boolean {
  const isHere = hostname === "localhost" || hostname === "127.0.0.1";
  return (protocol === "https:" || (protocol === "http:" && isHere)) && username === "" && password === "";
}

/** One spelling for each project address, so that storage keys and comparisons agree. Throws for an unusable address. */
export function normalizeProjectUrl(address: string): string {
  const url = new URL(address);
  const usable =
    (url.protocol === "https:" || url.protocol === "http:") &&
    url.username === "" &&
    url.password === "" &&
    url.search === "" &&
    url.hash === "";
  if (!usable) throw new Error("课程项目地址无效。");
  return url.origin + url.pathname.replace(/\/+$/, "");
}

/** The normal form of an `https` address that carries nothing private and names one document. */
export function plainHttpsAddress(address: string): string | undefined {
  const url = parsedAddress(address);
  const plain =
    url?.protocol === "https:" && url.username === "" && url.password === "" && url.search === "" && url.hash === "";
  return plain ? url.href : undefined;
}
