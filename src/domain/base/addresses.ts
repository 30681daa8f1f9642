/** The origin of a service address that is a plain origin: `https`, or `http` on this machine, and nothing behind the host. */
export function plainOrigin(address: string): string | undefined {
  if (!URL.canParse(address)) return undefined;
  const url = new URL(address);
  const local = url.hostname === "localhost" || url.hostname === "127.0.0.1";
  const plain =
    (url.protocol === "https:" || (url.protocol === "http:" && local)) &&
    url.username === "" &&
    url.password === "" &&
    url.pathname === "/" &&
    !/[?#]/.test(address);
  return plain ? url.origin : undefined;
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
  if (!URL.canParse(address)) return undefined;
  const url = new URL(address);
  const plain =
    url.protocol === "https:" && url.username === "" && url.password === "" && url.search === "" && url.hash === "";
  return plain ? url.href : undefined;
}
