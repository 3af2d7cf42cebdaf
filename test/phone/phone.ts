import { format } from 'node:util';
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';
import { create, type ReactTestInstance, type ReactTestRenderer } from 'react-test-renderer';
import { crashReports } from '@/platform/crashReports';
import { navigationTree } from '@/platform/navigation';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import type { Platform as LocalPlatform } from '../../local-platform/createPlatform';
import { device } from './device';
import { faultsOf, isNative, type NativeView, textOf } from './misdrawn';
import { networkModules } from './network';

export const { localPlatform: platform } = globalThis as unknown as { localPlatform: LocalPlatform };

type Name = string | RegExp;

/** The number of polls, not a time: between two polls a screen may be compiled for the first time. */
const PATIENCE = 400;

let app: ReactTestRenderer;
const faults = new Set<string>();

/** Starts the app by its real entry. Returns a disposer. */
export function launch() {
  // The app uses its own timers, as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  console.error = (...parts) => void faults.add(`Console error: ${format(...parts)}`);
  crashReports.recordError = (error, domain) =>
    void faults.add(`Reported (${domain}): ${error?.stack ?? error}`);
  // Warnings that only developers see would hide the report of the walk.
  console.warn = () => {};
  const timers = [jest.spyOn(globalThis, 'setTimeout'), jest.spyOn(globalThis, 'setInterval')];
  const network = networkModules({
    isAndroid: () => Platform.OS === 'android',
    platform,
    onUnknown: (request) => faults.add(`Unknown request: ${request}`),
    emit: (event, detail) => DeviceEventEmitter.emit(event, detail),
  });
  for (const [name, functions] of Object.entries(network)) Object.assign(NativeModules[name], functions);
  device.splash.hide = () => {
    if (views().length > 0) device.splash.isHeld = false;
  };
  require('../../index');
  const [App] = jest.mocked(registerRootComponent).mock.calls[0]!;
  if (!device.splash.isHeld) faults.add('The first picture goes before there is a second');
  app = create(createElement(App), { unstable_isConcurrent: true } as never);
  return async () => {
    app.unmount();
    await pause(100);
    for (const { value } of timers.flatMap(({ mock }) => mock.results)) clearTimeout(value);
  };
}

const isHidden = ({ props }: ReactTestInstance) =>
  props['aria-hidden'] || props.importantForAccessibility === 'no-hide-descendants';

/** The views that the user can reach, without those of covered screens or beneath a sheet. */
export function views(node = app.root): NativeView[] {
  if (isNative(node) && isHidden(node)) return [];
  const inside = node.children.flatMap((child) => (typeof child === 'string' ? [] : views(child)));
  return isNative(node) ? [node, ...inside] : inside;
}

const namesOf = ({ props, type, children }: NativeView): string[] =>
  [
    props['aria-label'] ?? props.accessibilityLabel,
    props.placeholder,
    props.testID,
    type === 'Text' && children.map(textOf).join(''),
  ].filter(Boolean);

const named = (name: Name) =>
  views().filter((view) =>
    namesOf(view).some((one) => (typeof name === 'string' ? one === name : name.test(one))),
  );

/** Checks the tree like a phone: a text outside `<Text>` is drawn by a browser, but throws on a phone. */
function findMisdrawn(node: ReactTestInstance, parent = '') {
  for (const fault of isNative(node) ? faultsOf(node) : []) faults.add(fault);
  const holder = isNative(node) ? node.type : parent;
  for (const child of node.children) {
    if (typeof child !== 'string') findMisdrawn(child, holder);
    else if (!/Text|TSpan/.test(holder)) faults.add(`Text outside <Text>: "${child}" in <${holder}>`);
  }
}

/** The faults since the last call. They include the error screen, by its crash report. */
export function takeFaults(): string[] {
  findMisdrawn(app.root);
  if (device.splash.isHeld) faults.add('The first picture still covers the app');
  const found = [...faults];
  faults.clear();
  return found;
}

export const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** A closing screen is still drawn, but cannot be pressed. */
const isClosing = () =>
  [...navigationTree.stacks, ...navigationTree.modals].some(({ components }) =>
    components.some(({ motion }) => motion === 'leave'),
  );

/** Waits until `look` finds something and no screen is opening or closing. */
export async function until<T>(what: string, look: () => T): Promise<NonNullable<T>> {
  for (let looks = 0; looks < PATIENCE; looks++) {
    await pause(20);
    findMisdrawn(app.root);
    const found = navigationTree.opening === 0 && !isClosing() && look();
    if (found) return found;
  }
  throw new Error(`Waited in vain for ${what}. On the screen: ${views().flatMap(namesOf).join(' | ')}`);
}

export const isSeen = (name: Name) => named(name).length > 0;

/** Waits for a view by its text, label, placeholder or test id. */
export const see = (name: Name) => until(`"${name}"`, () => named(name)[0]);

export const gone = (name: Name) => until(`"${name}" to go`, () => !isSeen(name));

function pressableAround(view: ReactTestInstance | null): ReactTestInstance | undefined {
  if (!view) return undefined;
  if (!isNative(view) || !(view.props.onClick ?? view.props.onPress)) return pressableAround(view.parent);
  return view.props.accessibilityState?.disabled ? undefined : view;
}

/** Presses the first view with this name that can be pressed. */
export async function press(name: Name, role?: string) {
  const { props } = await until(`"${name}" to press`, () =>
    named(name)
      .map(pressableAround)
      .find((view) => view && (!role || view.props.role === role || view.props.accessibilityRole === role)),
  );
  (props.onClick ?? props.onPress)({ nativeEvent: {}, stopPropagation() {}, preventDefault() {} });
}

export async function fill(name: Name, text: string) {
  const { props } = await until(`the input "${name}"`, () =>
    named(name).find(({ type }) => type === 'TextInput'),
  );
  props.onChangeText(text);
}

/** Presses Android's Back button. */
export async function back() {
  await until('the screen to stand', () => true);
  DeviceEventEmitter.emit('hardwareBackPress');
}

/** A tab's name gets its badge at any time: "Задачи" becomes "Задачи, 3 / 12". */
export const openTab = (label: string) => press(new RegExp(`^${label}(, .+)?$`), 'tab');

export async function openFromMenu(entry: Name) {
  await openTab('Меню');
  await press(entry);
}

/** Opens a record's card like a link. */
export function openCard(alias: string, id: number) {
  ApplicationRouteNavigationService.handleEavAlias({ facade_alias: alias, modelId: id });
}
