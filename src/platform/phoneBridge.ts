import type { TextStore } from "./textStore";

/** What the phone app gives beyond a browser. */
export interface PhoneBridge {
  readonly preferences: TextStore;
  readonly cacheFiles: CacheFiles;
  readonly shareSheet: {
    available(): Promise<boolean>;
    open(content: SharedContent): Promise<void>;
  };
  /** Writes the clock and what stands beside it so that it can be read on a page of this theme. */
  showTheme(theme: "light" | "dark"): Promise<void>;
  readonly app: {
    readonly activeChange: PhoneEvent<boolean>;
    /** Tells whether the page's history can go back. While someone listens, the phone does nothing itself. */
    readonly backButton: PhoneEvent<boolean>;
    readonly linkOpened: PhoneEvent<string>;
    /** The link that started the app. */
    launchLink(): Promise<string | undefined>;
    close(): Promise<void>;
  };
  /** Missing when the app was built without notifications. */
  readonly notifications?: PhoneNotifications | undefined;
  /** Missing where the phone can't be felt. */
  readonly touchFeedback?: { perform(style: TouchStyle): Promise<boolean> } | undefined;
}

/** Files that the phone may delete when it needs room. Paths are relative, with slashes. */
export interface CacheFiles {
  /** Creates missing directories and gives the file's address. */
  write(path: string, content: string | Blob): Promise<string>;
  remove(path: string): Promise<void>;
  list(directory: string): Promise<{ name: string; type: "file" | "directory" }[]>;
  removeDirectory(path: string): Promise<void>;
}

export interface SharedContent {
  readonly title: string;
  readonly text?: string;
  /** Address of a written cache file. */
  readonly url?: string;
  readonly dialogTitle?: string;
}

export interface PhoneNotifications {
  permission(): Promise<string>;
  requestPermission(): Promise<string>;
  scheduleDaily(notification: { id: number; title: string; body: string; hour: number; minute: number }): Promise<void>;
  cancel(id: number): Promise<void>;
  removeDelivered(id: number): Promise<void>;
}

export type TouchStyle = "selection" | "acknowledgement" | "completion";

/** Starts to listen and gives the function that ends it. Nothing arrives after that, even while the phone still registers. */
export type PhoneEvent<Value> = (listener: (value: Value) => void, failed?: (error: unknown) => void) => () => void;
