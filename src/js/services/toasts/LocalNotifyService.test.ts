/** @jest-environment node */
import { session } from '@/stores/mainUser';
import { LocalNotifyService } from './LocalNotifyService';

/** The toasts on the screen. Each appears when the test lets it. */
function screen() {
  const shown = new Map<string, string>();
  const arriving: (() => void)[] = [];
  const navigation = {
    showOverlay: ({ passProps }: { passProps?: object }) =>
      new Promise<string>((resolve) => {
        const { text } = passProps as { text: string };
        arriving.push(() => {
          shown.set(text, text);
          resolve(text);
        });
      }),
    dismissOverlay: async (id: string) => {
      if (!shown.delete(id)) throw new Error('gone');
    },
  };
  const service = new LocalNotifyService(navigation);
  const appear = async () => {
    for (const show of arriving.splice(0)) show();
    await jest.advanceTimersByTimeAsync(0);
  };
  return { service, appear, texts: () => [...shown.keys()] };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a toast replaces the one before it and stays its full time', async () => {
  const { service, appear, texts } = screen();
  void service.showError('first');
  await appear();
  await jest.advanceTimersByTimeAsync(2000);
  void service.showSuccess('second');
  expect(texts()).toEqual([]);
  await appear();
  await jest.advanceTimersByTimeAsync(2900);
  expect(texts()).toEqual(['second']);
  await jest.advanceTimersByTimeAsync(200);
  expect(texts()).toEqual([]);
});

test('of several asked for at once only the last is seen', async () => {
  const { service, appear, texts } = screen();
  for (const text of ['one', 'two', 'three']) void service.showError(text);
  await appear();
  expect(texts()).toEqual(['three']);
});

test('news waits until the answer to a press has stood its full time', async () => {
  const { service, appear, texts } = screen();
  void service.showError('failed');
  await appear();
  void service.showNews('a message');
  void service.showNews('another one');
  await appear();
  await jest.advanceTimersByTimeAsync(2900);
  expect(texts()).toEqual(['failed']);
  await jest.advanceTimersByTimeAsync(200);
  await appear();
  expect(texts()).toEqual(['another one']);
  void service.showError('failed again');
  await appear();
  expect(texts()).toEqual(['failed again']);
  void service.showNews('a message to somebody who then signs out');
  session.suspend();
  await jest.advanceTimersByTimeAsync(4000);
  await appear();
  expect(texts()).toEqual([]);
});

test('a success can be read before a failure takes its place', async () => {
  const { service, appear, texts } = screen();
  void service.showSuccess('created');
  await appear();
  for (const _ of 'twice') void service.showError('no connection');
  await jest.advanceTimersByTimeAsync(1400);
  await appear();
  expect(texts()).toEqual(['created']);
  await jest.advanceTimersByTimeAsync(200);
  await appear();
  expect(texts()).toEqual(['no connection']);
});

test('a failure that waits is neither lost behind another success, nor behind an older failure', async () => {
  const { service, appear, texts } = screen();
  void service.showSuccess('created');
  await appear();
  void service.showError('not loaded');
  void service.showError('not saved');
  await jest.advanceTimersByTimeAsync(1000);
  void service.showSuccess('done');
  await appear();
  await jest.advanceTimersByTimeAsync(1000);
  await appear();
  expect(texts()).toEqual(['done']);
  await jest.advanceTimersByTimeAsync(600);
  await appear();
  expect(texts()).toEqual(['not saved']);
});

test('a failure that is taken back while it waits leaves the success', async () => {
  const { service, appear, texts } = screen();
  void service.showSuccess('created');
  await appear();
  void service.showError('no connection');
  service.dismissLastNotify();
  await jest.advanceTimersByTimeAsync(2000);
  await appear();
  expect(texts()).toEqual(['created']);
});

test('a toast can be taken back', async () => {
  const { service, appear, texts } = screen();
  void service.showInfo('text');
  await appear();
  const { dismissLastNotify } = service;
  dismissLastNotify();
  expect(texts()).toEqual([]);
});

test('a toast that is dismissed while it loads is not left on the screen', async () => {
  const { service, appear, texts } = screen();
  void service.showError('failed');
  service.dismissLastNotify();
  await appear();
  expect(texts()).toEqual([]);
});
