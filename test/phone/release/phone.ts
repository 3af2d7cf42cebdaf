// Runs a phone's release script, as a build packs it, without a phone. The local platform answers it, and the
// test finds and presses its views. This shows what mocks under Jest cannot: a wrong order of modules, a
// missing global or native function, and the real course of a start.
import { createPlatform } from '../../../local-platform/createPlatform';
import { CLIENTS } from '../../../local-platform/samples/clients';
import { networkModules } from '../network';
import { startEngine, type View } from './engine';
import { libraries, nativeModules } from './nativeModules';

type Name = string | RegExp;
type Journals = { crashReports?: { error?: Error }[] };

/** The number of attempts, not a time, since the machine may be busy. */
const PATIENCE = 1000;

/** The states of a gesture: it begins, is recognised and ends. */
const PRESS = [
  { oldState: 0, state: 2 },
  { oldState: 2, state: 4 },
  { oldState: 4, state: 5 },
];

const isHidden = ({ props }: View) =>
  props.accessibilityElementsHidden || props.importantForAccessibility === 'no-hide-descendants';

/** Without those of covered screens. */
const withinReach = (view: View): View[] =>
  isHidden(view) ? [] : [view, ...view.children.flatMap(withinReach)];

const textOf = ({ props, children }: View): string => String(props.text ?? children.map(textOf).join(''));

const namesOf = (view: View) =>
  [
    view.props.accessibilityLabel,
    view.props.placeholder,
    view.props.testID,
    view.name === 'RCTText' && textOf(view),
  ]
    .filter(Boolean)
    .map(String);

const isButton = ({ name, props }: View) => name === 'RNGestureHandlerButton' || props.onClick;

export function startPhone(system: 'android' | 'ios') {
  const isAndroid = system === 'android';
  const platform = createPlatform({ now: new Date() });
  const faults: string[] = [];
  const gestures = new Map<number, number>();
  const emit = (event: string, detail?: unknown) =>
    engine.call('RCTDeviceEventEmitter', 'emit', event, detail);

  const network = networkModules({
    isAndroid: () => isAndroid,
    platform,
    onUnknown: (request) => faults.push(`Unknown request: ${request}`),
    emit,
  });
  const modules = nativeModules({
    isAndroid,
    network,
    reportException: ({ message, extraData }) => faults.push(`${message}\n${extraData.rawStack}`),
    attachGestureHandler: (gesture, view) => gestures.set(view, gesture),
  });
  const settings = { ...CLIENTS.production, baseUrl: 'https://agency.test' };
  const engine = startEngine(modules, libraries(system, settings));

  const views = () => engine.views().flatMap(withinReach);
  const named = (name: Name) =>
    views().filter((view) =>
      namesOf(view).some((one) => (typeof name === 'string' ? one === name : name.test(one))),
    );
  const buttonAround = (view: View) =>
    views().findLast((around) => isButton(around) && withinReach(around).includes(view));

  function checkFaults() {
    const { crashReports = [] } = (engine.global.__JOURNALS__ ?? {}) as Journals;
    const found = [...faults, ...crashReports.flatMap(({ error }) => error?.stack ?? [])];
    if (found.length) throw new Error(found.join('\n'));
  }

  /** Waits until `look` finds something, while nothing opens or closes. */
  async function until<T>(what: string, look: () => T): Promise<NonNullable<T>> {
    for (let looks = 0; looks < PATIENCE; looks++) {
      await new Promise((resolve) => setTimeout(resolve, 30));
      checkFaults();
      const found = named('navigating').length === 0 && look();
      if (found) return found;
    }
    throw new Error(`Waited in vain for ${what}. On the screen: ${views().flatMap(namesOf).join(' | ')}`);
  }

  async function press(name: Name) {
    const button = await until(`"${name}" to press`, () => named(name).map(buttonAround).find(Boolean));
    if (button.props.onClick) return engine.tell(button, 'topClick');
    const handlerTag = gestures.get(button.tag);
    for (const change of PRESS)
      emit('onGestureHandlerStateChange', { ...change, handlerTag, pointerInside: true });
  }

  for (const event of ['uncaughtException', 'unhandledRejection'])
    process.on(event, (failure) => faults.push(failure?.stack ?? String(failure)));
  engine.run(`dist/${system}/main.js`);
  checkFaults();
  engine.call('AppRegistry', 'runApplication', 'main', { rootTag: 1, initialProps: {} });
  return {
    platform,
    /** Sends an event to the script: `url` opens a link, `appStateDidChange` can tell of the background. */
    emit,
    until,
    press,
    /** Waits for a view by its text, label, placeholder or test id. */
    see: (name: Name) => until(`"${name}"`, () => named(name)[0]),
    async fill(name: Name, text: string) {
      const input = await until(`the input "${name}"`, () => named(name)[0]);
      engine.tell(input, 'topChange', { text, eventCount: 1 });
    },
    async goBack() {
      if (!isAndroid) return press('Назад');
      await until('the screen to stand', () => true);
      emit('hardwareBackPress');
    },
  };
}
