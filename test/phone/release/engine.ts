// A phone's engine has only the language itself. The globals for the script are those of React Native's
// native part (ReactInstance.cpp, TimerManager.cpp, UIManagerBinding.cpp). Views are stored, but not drawn,
// and their sizes are estimated.
import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';

export type Fields = Record<string, unknown>;

export interface View {
  tag: number;
  name: string;
  props: Fields;
  /** React's own object for the view, which receives its events. */
  handle: unknown;
  children: View[];
}

type Callable = Record<string, (...given: unknown[]) => unknown>;
type Tell = (handle: unknown, event: string, detail: unknown) => void;
type Measured = (...sizes: number[]) => void;

export const WINDOW = {
  insets: { top: 24, right: 0, bottom: 48, left: 0 },
  frame: { x: 0, y: 0, width: 360, height: 780 },
};
const LINE = 20;

/** Removes the globals that this engine has and a phone's does not. */
const LACKING = `
  for (const name of ['Atomics', 'console', 'SharedArrayBuffer', 'WebAssembly']) delete globalThis[name];
  for (const name of ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'])
    delete Intl[name];
`;

/** Children lie below each other or side by side, and scrolling views fill the window. */
function heightOf({ name, props, children }: View): number {
  if (typeof props.height === 'number') return props.height;
  if (/ScrollView$/.test(name)) return WINDOW.frame.height;
  if (/Text$/.test(name)) return LINE;
  const heights = children.filter((child) => child.props.position !== 'absolute').map(heightOf);
  return props.flexDirection === 'row' ? Math.max(0, ...heights) : heights.reduce((sum, one) => sum + one, 0);
}

const boxOf = (view: View) => ({ ...WINDOW.frame, height: heightOf(view) });
const withInner = (view: View): View[] => [view, ...view.children.flatMap(withInner)];
const withProps = (view: View, props: Fields): View => ({ ...view, props: { ...view.props, ...props } });

/**
 * An engine with these native modules and globals. It uses the clock at the time of this call: if `Date` is
 * changed only for the call, the phone has a wrong clock.
 */
export function startEngine(modules: Fields, globals: Fields) {
  const engine = createContext({});
  runInContext(LACKING, engine);
  // Objects from outside the engine have other prototypes than those of the script.
  const parse: (text: string) => object = runInContext('(text) => JSON.parse(text)', engine);
  const handOver = (detail: unknown = null) => parse(JSON.stringify(detail));
  for (const module of Object.values(modules) as { getConstants?(): unknown }[]) {
    const constants = module.getConstants?.();
    if (constants) module.getConstants = () => handOver(constants);
  }

  const callable = new Map<string, () => Callable>();
  /** The heights that were reported to the views, by their tags. */
  const told = new Map<number, number>();
  let shown: View[] = [];
  let hear: Tell = () => {};
  const tell = ({ handle, tag }: View, event: string, detail: Fields = {}) =>
    hear(handle, event, handOver({ ...detail, target: tag }));

  function layOut() {
    for (const view of shown.flatMap(withInner)) {
      const isProvider = view.name === 'RNCSafeAreaProvider';
      if (!isProvider && !view.props.onLayout) continue;
      const layout = boxOf(view);
      if (told.get(view.tag) === layout.height) continue;
      told.set(view.tag, layout.height);
      if (isProvider) tell(view, 'topInsetsChange', WINDOW);
      else tell(view, 'topLayout', { layout });
    }
  }

  const views = new WeakMap<object, View>();
  const viewOf = (node: object) => views.get(node)!;
  /** The script's object for a view. It is empty, and only this file knows its meaning. */
  function nodeOf(view: View) {
    const node = handOver({});
    views.set(node, view);
    return node;
  }
  const nativeFabricUIManager = {
    createNode: (tag: number, name: string, _root: number, props: Fields | null, handle: unknown) =>
      nodeOf({ tag, name, props: props ?? {}, handle, children: [] }),
    cloneNodeWithNewProps: (node: object, props: Fields) => nodeOf(withProps(viewOf(node), props)),
    cloneNodeWithNewChildren: (node: object) => nodeOf({ ...viewOf(node), children: [] }),
    cloneNodeWithNewChildrenAndProps: (node: object, props: Fields) =>
      nodeOf({ ...withProps(viewOf(node), props), children: [] }),
    appendChild: (node: object, child: object) => void viewOf(node).children.push(viewOf(child)),
    createChildSet: () => [],
    appendChildToSet: (set: View[], node: object) => void set.push(viewOf(node)),
    completeRoot(_root: number, set: View[]) {
      shown = set;
      setImmediate(layOut);
    },
    registerEventHandler(handler: Tell) {
      hear = handler;
    },
    configureNextLayoutAnimation() {},
    dispatchCommand() {},
    findShadowNodeByTag_DEPRECATED() {},
    setIsJSResponder() {},
  };
  const sizesOf = (node: object) => Object.values(boxOf(viewOf(node)));
  const NativeDOMCxx = {
    getBoundingClientRect: sizesOf,
    linkRootNode() {},
    measure: (node: object, answer: Measured) => answer(...sizesOf(node), 0, 0),
    measureInWindow: (node: object, answer: Measured) => answer(...sizesOf(node)),
    measureLayout: (node: object, _: object, _fail: unknown, answer: Measured) => answer(...sizesOf(node)),
  };

  Object.assign(engine, {
    Date,
    HermesInternal: {},
    TextEncoder,
    atob,
    btoa,
    cancelAnimationFrame: clearTimeout,
    clearInterval,
    clearTimeout,
    nativeFabricUIManager,
    nativeLoggingHook() {},
    nativeModuleProxy: { ...modules, NativeDOMCxx },
    nativePerformanceNow: () => performance.now(),
    requestAnimationFrame: (draw: (time: number) => void) => setTimeout(() => draw(performance.now()), 16),
    setInterval,
    setTimeout,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, make: () => Callable) => callable.set(name, make),
    __nativeComponentRegistry__hasComponent: () => true,
    ...globals,
  });

  return {
    global: engine as Fields,
    run: (file: string) => runInContext(readFileSync(file, 'utf8'), engine, { filename: file }),
    /** Calls a function of the script like the native part. */
    call: (name: string, method: string, ...given: unknown[]) =>
      callable.get(name)!()[method]!(...given.map(handOver)),
    tell,
    views: () => shown,
  };
}
