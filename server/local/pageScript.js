// Runs in the page that the local server delivers, ahead of the application, which knows nothing of it.
(() => {
  const { services = "{}" } = /** @type {HTMLScriptElement} */ (document.currentScript).dataset;
  /** Paths of this server by the origin that the application knows. @type {Record<string, string | undefined>} */
  const paths = JSON.parse(services);

  /** @param {string} address */
  const localAddress = (address) => {
    const { origin, pathname, search, hash } = new URL(address, document.baseURI);
    const path = paths[origin];
    return path && location.origin + path.slice(0, -1) + pathname + search + hash;
  };

  const fetchAsBefore = window.fetch.bind(window);
  window.fetch = async (input, init) => {
    if (!(input instanceof Request)) return fetchAsBefore(localAddress(String(input)) ?? input, init);
    const address = localAddress(input.url);
    return fetchAsBefore(address ? new Request(address, input) : input, init);
  };

  addEventListener(
    "click",
    ({ target }) => {
      const link = target instanceof Element && target.closest("a");
      if (link) link.href = localAddress(link.href) ?? link.href;
    },
    true,
  );

  addEventListener("DOMContentLoaded", () => {
    const strip = document.createElement("aside");
    strip.innerHTML = `本地演示 · 行情为合成数据 · <a href="/mail/" target="_blank" style="color:inherit">本地邮箱</a>`;
    strip.style.cssText = `position:fixed;inset:auto 0 0;height:24px;z-index:60;background:#17153b;color:#fff;font:12px/24px sans-serif;text-align:center`;
    document.body.append(strip);
  });
})();
