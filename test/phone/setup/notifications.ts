// Imitates the native part of expo-notifications, after its sources. The library's real script runs on top.
import { AppState, Platform } from 'react-native';
import { expo } from '../../../app.json';

type Fields = Record<string, unknown>;

interface Notification {
  date: number;
  request: { identifier: string; content: Fields; trigger: Fields | null };
}

interface Shown {
  notification: Notification;
  /** The notification that a press on it reports. */
  pressed: Notification;
}

interface Push {
  notification?: { title?: string; body?: string };
  data?: Record<string, string>;
}

const isIos = () => Platform.OS === 'ios';
const isOpen = () => AppState.currentState !== 'background';

/** Registers a native module under this name. Returns its events. */
function provide(name: string, functions: Record<string, (...given: never[]) => unknown>) {
  const events = new globalThis.expo.EventEmitter<Record<string, (detail: unknown) => void>>();
  globalThis.expo.modules[name] = {
    __expo_module_name__: name,
    addListener: events.addListener.bind(events),
    emit: events.emit.bind(events),
    ...functions,
  };
  return events;
}

export const PUSH_TOKEN = 'a-phone';

let ids = 0;
const tray = new Map<string, Shown>();
const channels = new Map<string, Fields>();
const tasks = new Set<string>();
const undecided = new Map<string, Notification>();
let icon = 0;
let last: Fields | null = null;
/** Android keeps the intent that opened the app, and sends it again when it restores the window. */
let intent: Fields | null = null;

const build = (identifier: string, content: Fields, trigger: Fields | null): Notification => ({
  date: ++ids,
  request: { identifier, content, trigger },
});

const show = (notification: Notification, pressed = notification) =>
  void tray.set(notification.request.identifier, { notification, pressed });

const emitter = provide('ExpoNotificationsEmitter', {
  getLastNotificationResponse: () => last,
  clearLastNotificationResponse() {
    last = null;
  },
});

const handler = provide('ExpoNotificationsHandlerModule', {
  async handleNotificationAsync(
    id: string,
    behavior: { shouldShowBanner: boolean; shouldShowList: boolean },
  ) {
    const notification = undecided.get(id);
    undecided.delete(id);
    if (notification && (behavior.shouldShowBanner || behavior.shouldShowList)) show(notification);
  },
});

/** An open app gets an event, and shows a notification only if its handler says so. */
function arrive(notification: Notification, isSilent = false) {
  emitter.emit('onDidReceiveNotification', notification);
  if (isSilent) return;
  const id = notification.request.identifier;
  undecided.set(id, notification);
  handler.emit('onHandleNotification', { id, notification });
}

provide('ExpoNotificationScheduler', {
  async scheduleNotificationAsync(identifier: string, { data, ...content }: Fields, trigger: Fields | null) {
    const notification = isIos()
      ? build(identifier, { ...content, data }, null)
      : build(
          identifier,
          { ...content, dataString: JSON.stringify(data ?? null) },
          { channelId: trigger?.channelId },
        );
    if (isOpen()) arrive(notification);
    else show(notification);
    return identifier;
  },
});

provide('ExpoNotificationPresenter', {
  getPresentedNotificationsAsync: async () => [...tray.values()].map(({ notification }) => notification),
  dismissNotificationAsync: async (id: string) => void tray.delete(id),
  dismissAllNotificationsAsync: async () => tray.clear(),
});

/** Lost when the process ends, as in BadgeHelper.kt. */
let counted = 0;
provide('ExpoBadgeModule', {
  getBadgeCountAsync: async () => (isIos() ? icon : counted),
  async setBadgeCountAsync(count: number) {
    if (count === 0 && !isIos()) tray.clear();
    counted = count;
    icon = count;
    return true;
  },
});

const backgroundModes = expo.plugins.flatMap((plugin) =>
  plugin[0] === 'expo-notifications' && (plugin[1] as Fields).enableBackgroundRemoteNotifications
    ? ['remote-notification']
    : [],
);
provide('ExpoBackgroundNotificationTasksModule', {
  async registerTaskAsync(name: string) {
    if (isIos() && !backgroundModes.length) throw new Error('E_BACKGROUND_REMOTE_NOTIFICATIONS_DISABLED');
    tasks.add(name);
  },
});

const executions = provide('ExpoTaskManager', { notifyTaskFinishedAsync: async () => {} });
Object.assign(globalThis.expo.modules.ExpoTaskManager, { EVENT_NAME: 'executeTask' });

const runTasks = (data: Fields) => {
  for (const taskName of tasks)
    executions.emit('executeTask', {
      data,
      error: null,
      executionInfo: { eventId: String(++ids), taskName },
    });
};

let hasPushService = true;

/** An iPhone's request to Apple. Runs until an answer or a newer request (PushTokenModule.swift). */
let asked: { isOver?: boolean; resolve(token: string): void; reject(reason: Error): void } | undefined;

function hearApple() {
  if (!asked || asked.isOver || !hasPushService) return;
  system.isReached = true;
  asked.resolve(PUSH_TOKEN);
  asked = undefined;
}

/** It was observed that iOS does not answer a registration right after an unregistration. */
let isUnregistering = false;

/** Without the push service Android cannot delete its token (PushTokenModule.kt), but an iPhone can. */
provide('ExpoPushTokenManager', {
  getDevicePushTokenAsync: () =>
    new Promise((resolve, reject) => {
      if (isIos()) {
        asked?.reject(new Error('E_PROMISE_REPLACED'));
        asked = { isOver: isUnregistering, resolve, reject };
        hearApple();
      } else if (hasPushService) {
        system.isReached = true;
        resolve(PUSH_TOKEN);
      } else reject(new Error('SERVICE_NOT_AVAILABLE'));
    }),
  async unregisterForNotificationsAsync() {
    if (!hasPushService && !isIos()) throw new Error('SERVICE_NOT_AVAILABLE');
    system.isReached = false;
    if (asked) asked.isOver = true;
    isUnregistering = true;
    setTimeout(() => {
      isUnregistering = false;
    }, 10);
  },
});

const granted = async () => ({ granted: true, canAskAgain: true, status: 'granted' });
provide('ExpoNotificationPermissionsModule', {
  getPermissionsAsync: granted,
  requestPermissionsAsync: granted,
});
provide('ExpoNotificationChannelGroupManager', {});
provide('ExpoNotificationChannelManager', {
  async setNotificationChannelAsync(id: string, channel: Fields) {
    if (!isIos()) channels.set(id, channel);
    return { id, ...channel };
  },
});

/** Receives a push like FirebaseMessagingDelegate.kt. */
function receiveOnAndroid({ notification, data = {} }: Push) {
  const messageId = `message-${++ids}`;
  const { title = null, body = null } = notification ?? {};
  if (notification && !isOpen()) {
    // The push service shows it without the app, which gets the data only after a press.
    const identifier = `expo-notifications://foreign_notifications?tag=${encodeURIComponent(data.tag ?? messageId)}&id=0`;
    const extras = { ...data, 'google.message_id': messageId, 'google.sent_time': ids };
    show(
      build(identifier, { title, body, dataString: JSON.stringify({ 'android.title': title }) }, null),
      build(messageId, { title: null, data: extras }, { type: 'push', channelId: null }),
    );
    return;
  }
  const remoteMessage = {
    messageId,
    data: { dataString: data.body ?? null, ...data },
    notification: notification ? { title, body } : null,
  };
  // The task also runs while the app is open, and before the event.
  runTasks(remoteMessage);
  const arrived = build(data.tag ?? messageId, { title, body, data }, { type: 'push', remoteMessage });
  if (isOpen()) arrive(arrived, !notification);
}

/** Receives a push like NotificationRecords.swift and BackgroundEventTransformer.swift. */
function receiveOnIos({ notification, data = {} }: Push) {
  const aps = { alert: notification, 'content-available': 1 };
  const { title = null, body = null } = notification ?? {};
  const trigger = { class: 'UNPushNotificationTrigger', type: 'push', payload: { ...data, aps } };
  // A push without a visible notification is passed only to the task.
  if (notification) {
    const arrived = build(`push-${++ids}`, { title, body, data: null }, trigger);
    if (isOpen()) arrive(arrived);
    else show(arrived);
  }
  runTasks({ data, notification: notification ?? null, aps });
}

function respond(response: Fields | null) {
  last = response;
  emitter.emit('onDidReceiveNotificationResponse', response);
}

/** The actions of the user and the platform on the phone, and what the user sees of it. */
export const system = {
  get hasPushService() {
    return hasPushService;
  },
  set hasPushService(isThere) {
    hasPushService = isThere;
    hearApple();
  },
  /** Whether pushes come to this phone. */
  isReached: false,
  channels,
  get icon() {
    return icon;
  },
  get tray() {
    return [...tray.values()].map(({ notification }) => String(notification.request.content.title));
  },
  receive: (push: Push) => (isIos() ? receiveOnIos(push) : receiveOnAndroid(push)),
  press(title: string) {
    const [id, { pressed }] = [...tray].find(
      ([, { notification }]) => notification.request.content.title === title,
    )!;
    tray.delete(id);
    const response = {
      actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
      notification: pressed,
    };
    if (pressed.request.trigger?.type === 'push' && !isIos()) intent = response;
    respond(response);
  },
  /** Restores a window that Android has ended (ExpoNotificationLifecycleListener.kt). */
  restoreWindow: () => intent && respond(intent),
  /** Ends the app. The tray and the badge on the icon stay. */
  endApp() {
    last = null;
    counted = 0;
  },
  reset() {
    system.endApp();
    intent = null;
    icon = 0;
    for (const store of [tray, channels, tasks, undecided]) store.clear();
  },
};
