/** @jest-environment node */
import { navigationEvents } from './events';
import { NavigationTree } from './NavigationTree';
import { registerScreens } from './screens';
import type { ScreenModule } from './types';

const screen =
  (rest: Partial<ScreenModule> = {}) =>
  async () => ({ default: () => null, ...rest });
registerScreens({
  Home: screen({ options: { bottomTabsVisible: true } }),
  Chats: screen(),
  Card: screen(),
  Sheet: screen(),
  Toast: screen({ options: { outlivesRoot: true } }),
  Loader: screen({ options: { staysOnTop: true } }),
  Dialog: screen({ options: { backgroundColor: 'transparent', animation: 'none' } }),
});

/** Acts as the host: mounts all components of the tree. */
function draw(tree: NavigationTree) {
  for (const stack of [...tree.stacks, ...tree.modals])
    for (const component of stack.components) component.setMounted(true);
  for (const component of tree.overlays) component.setMounted(true);
}

const tabs = {
  bottomTabs: {
    children: [{ children: [{ id: 'HOME', name: 'Home' }] }, { children: [{ id: 'CHATS', name: 'Chats' }] }],
  },
};
const settle = (time = 0) => jest.advanceTimersByTimeAsync(time);

let slowScreens = 0;
/** A screen whose script loads when the test calls `arrive`. */
function slowScreen(rest?: Partial<ScreenModule>) {
  const name = `Slow${++slowScreens}`;
  let arrive = () => {};
  const script = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  registerScreens({ [name]: () => script.then(screen(rest)) });
  return { name, arrive };
}

let tree: NavigationTree;
let heard: string[];
let stop: (() => void)[];
beforeEach(async () => {
  jest.useFakeTimers();
  tree = new NavigationTree();
  await tree.setRoot(tabs);
  await settle(10);
  heard = [];
  stop = [
    navigationEvents.appeared.listen(({ componentId }) => heard.push(`+${componentId}`)),
    navigationEvents.disappeared.listen(({ componentId }) => heard.push(`-${componentId}`)),
  ];
  draw(tree);
});
afterEach(() => {
  for (const end of stop) end();
  jest.useRealTimers();
});

test('what appears and disappears is reported in order, once', async () => {
  expect(heard).toEqual(['+HOME']);
  await tree.push('HOME', { id: 'card', name: 'Card' });
  draw(tree);
  await settle(1000);
  tree.selectTab('CHATS');
  tree.selectTab('HOME');
  void tree.pop('card');
  await settle(1000);
  expect(heard).toEqual(['+HOME', '-HOME', '+card', '-card', '+CHATS', '-CHATS', '+card', '-card', '+HOME']);
});

test('back goes to the visible top component, then pops, then is left to the system', async () => {
  await tree.push('HOME', { id: 'card', name: 'Card' });
  const sheet = await tree.showOverlay({ name: 'Sheet' });
  await tree.showOverlay({ name: 'Toast' });
  const closeSheet = jest.fn(() => void tree.dismissOverlay(sheet));
  const covered = jest.fn();
  tree.back.bind(sheet, closeSheet);
  tree.back.bind('HOME', covered);

  expect(tree.handleBack()).toBe(true);
  expect(closeSheet).toHaveBeenCalledTimes(1);
  expect(tree.currentStack?.top?.id).toBe('card');

  expect(tree.handleBack()).toBe(true);
  await settle(1000);
  expect(covered).not.toHaveBeenCalled();
  expect(tree.currentStack?.top?.id).toBe('HOME');

  expect(tree.handleBack()).toBe(true);
  expect(covered).toHaveBeenCalledTimes(1);
  tree.selectTab('CHATS');
  expect(tree.handleBack()).toBe(false);
});

test('a new root closes modals and sheets but not a toast', async () => {
  await tree.showModal({ children: [{ name: 'Dialog' }] });
  await tree.showOverlay({ name: 'Sheet' });
  await tree.showOverlay({ name: 'Toast' });
  await tree.setRoot({ component: { name: 'Home' } });
  expect(tree.modals).toEqual([]);
  expect(tree.overlays.map(({ name }) => name)).toEqual(['Toast']);
});

test('modals and sheets lie in the order of their opening, under the loader and the toast', async () => {
  await tree.showOverlay({ id: 'toast', name: 'Toast' });
  await tree.showOverlay({ id: 'loader', name: 'Loader' });
  await tree.showSheet({ id: 'sheet', name: 'Sheet' });
  await tree.showModal({ children: [{ id: 'dialog', name: 'Dialog' }] });
  await tree.showSheet({ id: 'choice', name: 'Sheet' });
  expect(tree.visible.map(({ id }) => id)).toEqual(['HOME', 'sheet', 'dialog', 'choice', 'loader', 'toast']);
  expect(tree.inUse?.id).toBe('choice');

  for (const id of ['loader', 'sheet', 'choice']) tree.back.bind(id, () => void tree.dismissOverlay(id));
  const asked: string[] = [];
  stop.push(navigationEvents.buttonPressed.listen(({ componentId }) => asked.push(componentId)));
  while (tree.handleBack()) await settle();
  expect(asked).toEqual(['loader', 'choice', 'dialog', 'sheet', 'HOME']);
});

test('a loader that is dismissed before it stands never comes, and the next one does', async () => {
  const { name, arrive } = slowScreen();
  const first = tree.showOverlay({ id: 'loader', name, passProps: { nth: 1 } });
  await tree.dismissOverlay('loader');
  const second = tree.showOverlay({ id: 'loader', name, passProps: { nth: 2 } });
  arrive();
  await Promise.all([first, second]);
  expect(tree.overlays.map(({ passProps }) => passProps)).toEqual([{ nth: 2 }]);
});

test('whoever waits for an overlay goes on when it is removed before it was drawn', async () => {
  tree.drawn = true;
  const shown = tree.showOverlay({ id: 'loader', name: 'Loader' });
  await settle();
  await tree.dismissOverlay('loader');
  await expect(shown).resolves.toBe('loader');
});

test('of what still loads when the root changes, only a toast comes', async () => {
  const sheet = slowScreen();
  const toast = slowScreen({ options: { outlivesRoot: true } });
  const asked = [
    tree.showSheet({ name: sheet.name }),
    tree.showModal({ children: [{ name: sheet.name }] }),
    tree.showOverlay({ name: toast.name }),
  ];
  await tree.setRoot({ component: { name: 'Card' } });
  sheet.arrive();
  toast.arrive();
  await Promise.all(asked);
  expect(tree.visible.map(({ name }) => name)).toEqual(['Card', toast.name]);
});

test('what still loads when its opener closes does not come, and is no failure', async () => {
  const { name, arrive } = slowScreen();
  void tree.push('HOME', { id: 'card', name: 'Card' });
  await settle();
  draw(tree);
  const opening = tree.push('card', { id: 'late', name });
  void tree.pop('card');
  await settle(1000);
  arrive();
  expect(await opening).toBe('late');
  expect(tree.stacks[0]!.components.map(({ id }) => id)).toEqual(['HOME']);
});

test('an overlay that fades out is gone for everyone but the eye', async () => {
  const loader = { id: 'loader', name: 'Sheet', options: { animation: 'fade' } } as const;
  await tree.showOverlay(loader);
  tree.back.bind('loader', jest.fn());
  draw(tree);
  await tree.dismissOverlay('loader');
  expect(heard).toEqual(['+HOME', '+loader', '-loader']);
  expect(tree.handleBack()).toBe(false);
  await tree.showOverlay(loader);
  expect(tree.overlays.map(({ motion }) => motion)).toEqual(['leave', 'none']);
  await settle(1000);
  expect(tree.overlays.map(({ motion }) => motion)).toEqual(['none']);
});

test('a transparent modal leaves the screen beneath in sight', async () => {
  await tree.showModal({ children: [{ id: 'dialog', name: 'Dialog' }] });
  draw(tree);
  expect(heard).toEqual(['+HOME', '+dialog']);
});

test('a badge set before its tab is drawn is kept', async () => {
  const fresh = new NavigationTree();
  await fresh.setRoot(tabs);
  fresh.mergeOptions('CHATS', { bottomTab: { badge: '3' } });
  expect(fresh.stacks[1]?.rootOptions.bottomTab?.badge).toBe('3');
  await settle(10);
  expect(fresh.stacks[1]?.components[0]?.options.bottomTab?.badge).toBe('3');
});

test('while something opens, nothing else is pressed', async () => {
  const pushed = tree.push('HOME', { name: 'Card' });
  expect(tree.opening).toBe(1);
  await pushed;
  await settle(1000);
  expect(tree.opening).toBe(0);
  await expect(tree.push('gone', { name: 'Card' })).rejects.toThrow('gone');
  await settle(1000);
  expect(tree.opening).toBe(0);
});

test('presses are held after a press that closes something, but not after a sheet has taken its time', async () => {
  const close = async (time: number) => {
    const id = await tree.showModal({ children: [{ name: 'Dialog' }] });
    await settle(1000);
    tree.notePress();
    await settle(time);
    void tree.dismissModal(id);
    return tree.opening;
  };
  expect([await close(0), await close(200), await close(300)]).toEqual([1, 1, 0]);
  await settle(50);
});

test('presses are held from when a screen goes, however long ago the finger went down', async () => {
  const close = async (show: () => Promise<string>, hide: (id: string) => unknown) => {
    const id = await show();
    await settle(1000);
    tree.notePress();
    await settle(120);
    void hide(id);
    await settle(200);
    const { opening } = tree;
    await settle(1000);
    return opening;
  };
  const card = { name: 'Card' };
  const held = [
    await close(
      () => tree.push('HOME', card),
      (id) => tree.pop(id),
    ),
    await close(
      () => tree.showModal({ children: [card] }),
      (id) => tree.dismissModal(id),
    ),
  ];
  expect(held).toEqual([1, 1]);
});

test('a screen that goes twice, or while it still comes, takes nothing with it', async () => {
  await tree.push('HOME', { id: 'a', name: 'Card' });
  await settle(1000);
  await tree.push('a', { id: 'b', name: 'Card' });
  draw(tree);
  await settle(100);
  heard.length = 0;
  tree.notePress();
  void tree.pop('b');
  void tree.pop('b');
  expect(tree.opening).toBeGreaterThan(0);
  await settle(250);
  expect(tree.find('b')?.motion).toBe('leave');
  await settle(1000);
  expect(tree.currentStack?.components.map(({ id }) => id)).toEqual(['HOME', 'a']);
  expect(heard).toEqual(['-b', '+a']);
});

test('what could not be loaded is told of when asked for, and tried again', async () => {
  const told = jest.fn();
  stop.push(navigationEvents.notLoaded.listen(told));
  let tries = 0;
  const load = async () => {
    if (++tries < 4) throw new Error('offline');
    return screen()();
  };
  registerScreens({ Far: load });
  const children = [{ children: [{ id: 'HOME', name: 'Home' }] }, { children: [{ id: 'FAR', name: 'Far' }] }];
  await tree.setRoot({ bottomTabs: { children } });
  await settle(10);
  expect(told).not.toHaveBeenCalled();
  await expect(tree.push('HOME', { name: 'Far' })).rejects.toThrow();
  expect(told).toHaveBeenCalledTimes(1);
  tree.selectTab('FAR');
  await settle();
  expect(told).toHaveBeenCalledTimes(2);
  tree.selectTab('FAR');
  await settle();
  expect(tree.currentStack?.top?.name).toBe('Far');
});

test('hidden tabs wait while they are held or another screen is seen, but not one that is selected', async () => {
  const children = ['HOME', 'SECOND', 'THIRD'].map((id) => ({ children: [{ id, name: 'Home' }] }));
  const drawn = () => tree.stacks.map(({ top }) => top?.id);
  let release = () => {};
  await tree.setRoot({ bottomTabs: { children } });
  tree.holdHiddenTabs(new Promise<void>((resolve) => (release = resolve)));
  tree.selectTab('THIRD');
  await settle(10);
  expect(drawn()).toEqual(['HOME', undefined, 'THIRD']);
  release();
  await settle(10);
  expect(drawn()).toEqual(['HOME', undefined, 'THIRD']);
  tree.selectTab('HOME');
  await settle(10);
  expect(drawn()).toEqual(['HOME', 'SECOND', 'THIRD']);
});

test('a phone draws hidden tabs one by one, each when it has been left alone with the first in view', async () => {
  const phone = new NavigationTree(5000);
  const children = ['HOME', 'SECOND', 'THIRD'].map((id) => ({ children: [{ id, name: 'Home' }] }));
  const drawn = () => phone.stacks.filter(({ top }) => top).length;
  await phone.setRoot({ bottomTabs: { children } });
  await settle(4000);
  phone.notePress();
  await settle(4000);
  expect(drawn()).toBe(1);
  const card = await phone.push('HOME', { name: 'Card' });
  await settle(9000);
  void phone.pop(card);
  await settle(4000);
  expect(drawn()).toBe(1);
  await settle(1500);
  expect(drawn()).toBe(2);
  await settle(5100);
  expect(drawn()).toBe(3);
});

test('what opens on a tab before it is drawn lies above its first screen', async () => {
  const { name, arrive } = slowScreen();
  await tree.setRoot({
    bottomTabs: { children: [...tabs.bottomTabs.children, { children: [{ id: 'SLOW', name }] }] },
  });
  tree.selectTab('SLOW');
  tree.selectTab('SLOW');
  await tree.push('SLOW', { id: 'card', name: 'Card' });
  arrive();
  await settle(10);
  expect(tree.currentStack!.components.map(({ id }) => id)).toEqual(['SLOW', 'card']);
});

test('a root that loads slowly does not replace a newer one', async () => {
  const { name, arrive } = slowScreen();
  const slow = tree.setRoot({ component: { name } });
  await tree.setRoot({ component: { name: 'Card' } });
  arrive();
  await slow;
  expect(tree.currentStack?.top?.name).toBe('Card');
});

test.each([
  { case: 'goes once that stands', goesBack: false, left: ['HOME', 'card'] },
  { case: 'goes with it when that is left at once', goesBack: true, left: ['HOME'] },
])('a screen that closes while another one slides over it $case', async ({ goesBack, left }) => {
  const ids = () => tree.stacks[0]!.components.map(({ id }) => id);
  await tree.push('HOME', { id: 'form', name: 'Card' });
  await settle(1000);
  await tree.push('form', { id: 'card', name: 'Card' });
  void tree.pop('form');
  await settle(100);
  expect(ids()).toEqual(['HOME', 'form', 'card']);
  if (goesBack) tree.handleBack();
  await settle(1000);
  expect(ids()).toEqual(left);
});

test('a screen that is covered closes unseen, and the first of a stack stays', async () => {
  for (const id of ['form', 'card']) {
    await tree.push('HOME', { id, name: 'Card' });
    draw(tree);
  }
  await settle(1000);
  heard = [];
  await tree.pop('form');
  await tree.pop('HOME');
  expect(tree.stacks[0]!.components.map(({ id }) => id)).toEqual(['HOME', 'card']);
  expect(heard).toEqual([]);
  void tree.pop('card');
  await settle(1000);
  expect(heard).toEqual(['-card', '+HOME']);
});

test('several screens are popped at once', async () => {
  for (const id of ['a', 'b', 'c']) await tree.push('HOME', { id, name: 'Card' });
  const popped = tree.popTo('a');
  await settle(1000);
  await popped;
  expect(tree.currentStack?.components.map(({ id }) => id)).toEqual(['HOME', 'a']);
});
