import type { CacheFiles, PhoneBridge, PhoneEvent, SharedContent } from "./phoneBridge";
import type { TextStore } from "./textStore";

type StoreAction = "get" | "set" | "remove" | "keys";

/** A text store whose device can break down: `fails` decides call by call. */
export class MemoryTextStore implements TextStore {
  readonly texts = new Map<string, string>();
  fails: (action: StoreAction, key: string) => boolean = () => false;

  async get(key: string) {
    this.#use("get", key);
    return this.texts.get(key) ?? null;
  }
  async set(key: string, text: string) {
    this.#use("set", key);
    this.texts.set(key, text);
  }
  async remove(key: string) {
    this.#use("remove", key);
    this.texts.delete(key);
  }
  async keys() {
    this.#use("keys", "");
    return [...this.texts.keys()];
  }
  #use(action: StoreAction, key: string) {
    if (this.fails(action, key)) throw new Error(`The phone can't ${action} ${key}`);
  }
}

/** A phone in memory, for `replacePhone`. Tests change its parts to let a phone fail. */
export function memoryPhone() {
  const files = new Map<string, string | Blob>();
  const shared: SharedContent[] = [];
  const themes: string[] = [];
  const activeChange = memoryEvent<boolean>();
  const backButton = memoryEvent<boolean>();
  const linkOpened = memoryEvent<string>();
  const cacheFiles: CacheFiles = {
    async write(path, content) {
      files.set(path, content);
      return `file:///cache/${path}`;
    },
    async remove(path) {
      if (!files.delete(path)) throw new Error("File does not exist");
    },
    async list(directory) {
      const start = directory === "" ? "" : `${directory}/`;
      const names = new Map<string, "file" | "directory">();
      for (const path of files.keys()) {
        const [name = "", ...below] = path.startsWith(start) ? path.slice(start.length).split("/") : [];
        if (name !== "") names.set(name, below.length > 0 ? "directory" : "file");
      }
      return [...names].map(([name, type]) => ({ name, type }));
    },
    async removeDirectory(path) {
      for (const file of files.keys()) if (file.startsWith(`${path}/`)) files.delete(file);
    },
  };
  const bridge = {
    preferences: new MemoryTextStore(),
    cacheFiles,
    shareSheet: {
      available: async () => true,
      open: async (content: SharedContent) => void shared.push(content),
    },
    showTheme: async (theme: string) => void themes.push(theme),
    app: {
      activeChange: activeChange.listen,
      backButton: backButton.listen,
      linkOpened: linkOpened.listen,
      launchLink: async (): Promise<string | undefined> => undefined,
      close: async () => undefined,
    },
  } satisfies PhoneBridge;
  return Object.assign(bridge, {
    files,
    shared,
    themes,
    setActive: activeChange.tell,
    pressBack: backButton.tell,
    openLink: linkOpened.tell,
  });
}

function memoryEvent<Value>() {
  const listeners = new Set<(value: Value) => void>();
  const listen: PhoneEvent<Value> = (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  return {
    listen,
    tell: (value: Value) => listeners.forEach((listener) => listener(value)),
  };
}
