export interface Broadcast {
  /** Reaches the other pages of the application, never this one. */
  post(message: unknown): void;
  /** Gives the function that ends the subscription. */
  subscribe(listener: (message: unknown) => void): () => void;
}

/** One channel per name and page: a second one in the same page would hear the first. */
export function broadcast(name: string): Broadcast {
  let opened: BroadcastChannel | MessagePort | undefined;
  const channel = () => (opened ??= openChannel(name));
  return {
    // oxlint-disable-next-line unicorn/require-post-message-target-origin -- channels stay within their origin
    post: (message) => channel().postMessage(message),
    subscribe(listener) {
      const hear = (event: Event) => listener((event as MessageEvent).data);
      channel().addEventListener("message", hear);
      return () => channel().removeEventListener("message", hear);
    },
  };
}

function openChannel(name: string): BroadcastChannel | MessagePort {
  try {
    return new BroadcastChannel(name);
  } catch {
    // Firefox refuses when all cookies are blocked. Pages without storage have nothing to tell each other.
    return new MessageChannel().port1;
  }
}
