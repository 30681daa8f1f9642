import { App } from "@capacitor/app";
import { Capacitor, type PluginListenerHandle, SystemBars, SystemBarsStyle, registerPlugin } from "@capacitor/core";
import { Directory, Encoding, Filesystem } from "@capacitor/filesystem";
import { LocalNotifications } from "@capacitor/local-notifications";
import { Preferences } from "@capacitor/preferences";
import { Share } from "@capacitor/share";
import { base64Of } from "./base64Of";
import type { PhoneBridge, PhoneEvent, PhoneNotifications, TouchStyle } from "./phoneBridge";

const directory = Directory.Cache;

const notifications: PhoneNotifications = {
  permission: async () => (await LocalNotifications.checkPermissions()).display,
  requestPermission: async () => (await LocalNotifications.requestPermissions()).display,
  async scheduleDaily({ id, title, body, hour, minute }) {
    const schedule = { on: { hour, minute }, repeats: true };
    // Where it isn't allowed yet, asking for it would send the learner into the system's settings.
    const { exact_alarm } = await LocalNotifications.checkExactNotificationSetting();
    const isExactNotification = exact_alarm === "granted";
    await LocalNotifications.schedule({ notifications: [{ id, title, body, schedule, isExactNotification }] });
  },
  cancel: (id) => LocalNotifications.cancel({ notifications: [{ id }] }),
  async removeDelivered(id) {
    const delivered = await LocalNotifications.getDeliveredNotifications();
    const own = delivered.notifications.filter((notification) => notification.id === id);
    if (own.length > 0) await LocalNotifications.removeDeliveredNotifications({ notifications: own });
  },
};

const touchFeedback = registerPlugin<{ perform(options: { style: TouchStyle }): Promise<{ performed: boolean }> }>(
  "TarnelTouchFeedback",
);

export const capacitorPhone: PhoneBridge = {
  preferences: {
    get: async (key) => (await Preferences.get({ key })).value,
    set: (key, value) => Preferences.set({ key, value }),
    remove: (key) => Preferences.remove({ key }),
    keys: async () => (await Preferences.keys()).keys,
  },
  cacheFiles: {
    async write(path, content) {
      const file =
        // Without an encoding, the phone takes a text for bytes written like this.
        typeof content === "string" ? { data: content, encoding: Encoding.UTF8 } : { data: await base64Of(content) };
      return (await Filesystem.writeFile({ directory, path, recursive: true, ...file })).uri;
    },
    remove: (path) => Filesystem.deleteFile({ directory, path }),
    list: async (path) => (await Filesystem.readdir({ directory, path })).files,
    removeDirectory: (path) => Filesystem.rmdir({ directory, path, recursive: true }),
  },
  shareSheet: {
    available: async () => (await Share.canShare()).value,
    async open(content) {
      await Share.share(content);
    },
  },
  showTheme: (theme) => SystemBars.setStyle({ style: theme === "dark" ? SystemBarsStyle.Dark : SystemBarsStyle.Light }),
  app: {
    activeChange: phoneEvent((tell) => App.addListener("appStateChange", ({ isActive }) => tell(isActive))),
    backButton: phoneEvent((tell) => App.addListener("backButton", ({ canGoBack }) => tell(canGoBack))),
    linkOpened: phoneEvent((tell) => App.addListener("appUrlOpen", ({ url }) => tell(url))),
    launchLink: async () => (await App.getLaunchUrl())?.url,
    close: () => App.exitApp(),
  },
  notifications: Capacitor.isPluginAvailable("LocalNotifications") ? notifications : undefined,
  touchFeedback: Capacitor.isPluginAvailable("TarnelTouchFeedback")
    ? { perform: async (style) => (await touchFeedback.perform({ style })).performed }
    : undefined,
};

function phoneEvent<Value>(
  register: (tell: (value: Value) => void) => Promise<PluginListenerHandle>,
): PhoneEvent<Value> {
  return (listener, failed = reportError) => {
    let listening = true;
    const registered = register((value) => {
      if (listening) listener(value);
    });
    registered.catch((error: unknown) => {
      if (listening) failed(error);
    });
    return () => {
      listening = false;
      // Nothing is heard any more either way.
      registered.then((handle) => handle.remove()).catch(() => undefined);
    };
  };
}
