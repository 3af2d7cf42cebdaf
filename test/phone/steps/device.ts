import { TextInput } from 'react-native';
import { DeviceInfoService } from '@/services/device';
import { CurrentEnvironment } from '@/services/environment';
import { NetworkService } from '@/services/network';
import { openFromMenu, pause, platform, see, until, views } from '../phone';
import { system } from '../setup/notifications';

test.each([
  { case: 'before its answer', answer: () => new Promise<Response>(() => {}) },
  { case: 'in the middle of its body', answer: async () => new Response(new ReadableStream()) },
])('a request that is replaced $case is aborted, not lost', async ({ answer }) => {
  const network = new NetworkService();
  const url = `${CurrentEnvironment.baseUrl}/api/eav/bid/15`;
  const ask = () => network.fetch({ url });
  const { request } = platform;
  const stalled = jest
    .spyOn(platform, 'request')
    .mockImplementation((asked, init) => (asked === url ? answer() : request(asked, init)));
  const replaced = ask().catch((failure) => failure);
  await until('the request to leave', () => stalled.mock.calls.some(([asked]) => asked === url));
  // Requests that are sent together do not replace each other.
  await pause(300);
  stalled.mockRestore();
  await ask();
  expect(await replaced).toEqual({ aborted: true });
});

test("texts keep their size whatever the system's font setting", async () => {
  await openFromMenu('Заявки');
  await see('Позвонить');
  const texts = views().filter(({ type }) => type === 'Text');
  expect(new Set(texts.map(({ props }) => props.allowFontScaling))).toEqual(new Set([false]));
  expect(TextInput.State.currentlyFocusedInput).toBeDefined();
});

test('a phone has Google services when it can get a push token', async () => {
  expect(await DeviceInfoService.hasGms()).toBe(true);
  system.hasPushService = false;
  expect(await DeviceInfoService.hasGms()).toBe(false);
  system.hasPushService = true;
});
