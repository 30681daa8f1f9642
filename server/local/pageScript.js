// Runs in the page that the local server delivers, ahead of the application, which knows nothing of it.
(() => {
  const { services = "{}", editions = "{}" } = /** @type {HTMLScriptElement} */ (document.currentScript).dataset;
  /** Paths of this server by the origins that the application knows. @type {Record<string, string | undefined>} */
  const paths = JSON.parse(services);

  /** @param {string | URL} address */
  function localAddress(address) {
    const { origin, pathname, search, hash } = new URL(address, document.baseURI);
    const path = paths[origin];
    return path && location.origin + path.slice(0, -1) + pathname + search + hash;
  }

  const fetchAsBefore = window.fetch.bind(window);
  window.fetch = async (input, init) => {
    const address = localAddress(input instanceof Request ? input.url : input);
    if (!address) return fetchAsBefore(input, init);
    if (!(input instanceof Request)) return fetchAsBefore(address, init);
    // Without HTTP/2 a body can't be passed on while it is read.
    const body = await input.blob();
    const { method, headers, signal, cache, redirect, keepalive } = input;
    return fetchAsBefore(address, {
      method,
      headers,
      signal,
      cache,
      redirect,
      keepalive,
      body: body.size > 0 ? body : null,
      ...init,
    });
  };

  // Devices refuse older courses and texts than they have. Here, authors take changes back, or all is forgotten.
  for (const [origin, edition] of Object.entries(JSON.parse(editions))) {
    const key = `local-edition:${origin}`;
    try {
      const last = localStorage.getItem(key);
      if (last === edition) continue;
      const kept = Object.keys(localStorage).filter((name) => name.endsWith(`:${encodeURIComponent(origin)}`));
      if (last !== null) for (const name of kept) localStorage.removeItem(name);
      localStorage.setItem(key, edition);
    } catch {
      // Browsers that keep nothing have nothing to forget.
    }
  }

  const followLink = (/** @type {Event} */ { target }) => {
    const link = target instanceof Element && target.closest("a");
    const address = link && localAddress(link.href);
    if (address) link.href = address;
  };
  addEventListener("click", followLink, true);

  addEventListener("DOMContentLoaded", () => {
    const strip = document.createElement("aside");
    const link = (/** @type {string} */ path, /** @type {string} */ text) =>
      `<a href="${path}" target="_blank" style="color: inherit">${text}</a>`;
    strip.innerHTML = `<style>html[lang="en"] aside > .zh, html:not([lang="en"]) aside > .en { display: none }</style>
      <span class="zh">本地演示 · ${link("/market-data/", "行情为合成数据")} · ${link("/mail/", "本地邮箱")}</span>
      <span class="en">Local demonstration · ${link("/market-data/", "made-up prices")} · ${link("/mail/", "mail box")}</span>`;
    strip.style.cssText = `position: fixed; inset: auto 0 0; z-index: 20; font: 12px/24px sans-serif;
      background: #17153b; color: #fff; text-align: center`;
    document.body.append(strip);
    // The application keeps clear of what covers the window's lower edge.
    document.documentElement.style.setProperty("--window-foot", "24px");
    document.body.style.paddingBottom = "24px";
  });
})();
