/** Texts by key, kept by the browser or the phone. Every call may fail. */
export interface TextStore {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
}

/** What local storage holds under the key; also nothing when the browser keeps it to itself. */
export function storedText(key: string): string | null {
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

/** The part of local storage whose keys begin with the prefix, under the rest of their keys. */
export function localTextStore(prefix = ""): TextStore {
  return {
    get: async (key) => localStorage.getItem(prefix + key),
    set: async (key, text) => localStorage.setItem(prefix + key, text),
    remove: async (key) => localStorage.removeItem(prefix + key),
    keys: async () =>
      Object.keys(localStorage)
        .filter((key) => key.startsWith(prefix))
        .map((key) => key.slice(prefix.length)),
  };
}
