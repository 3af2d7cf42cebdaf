import { TextInput } from 'react-native';
import { ConnectionError } from '@/platform/http';
import { DeviceInfoService } from '@/services/device';
import { CurrentEnvironment } from '@/services/environment';
import { setPreviewRoot } from '@/services/navigation';
import { NetworkService } from '@/services/network';
import { device } from '../device';
import { openFromMenu, pause, platform, see, until, views } from '../phone';
import { system } from '../setup/notifications';

const url = `${CurrentEnvironment.baseUrl}/api/eav/bid/15`;
const never = () => new Promise<never>(() => {});

/** Sends a request for which the platform gives this answer. */
async function askAndWait(network: NetworkService, answer: () => Promise<Partial<Response>>) {
  const { request } = platform;
  const stalled = jest
    .spyOn(platform, 'request')
    .mockImplementation(async (asked, init) =>
      asked === url ? ((await answer()) as Response) : request(asked, init),
    );
  const outcome = network.fetch({ url }).catch((failure) => failure);
  await until('the request to leave', () => stalled.mock.calls.some(([asked]) => asked === url));
  return { outcome, stalled };
}

test.each([
  { case: 'before its answer', answer: never },
  {
    case: 'in the middle of its body',
    answer: async () => ({ status: 200, headers: new Headers(), arrayBuffer: never }),
  },
])('a request that is replaced $case is aborted, not lost', async ({ answer }) => {
  const network = new NetworkService();
  const { outcome: replaced, stalled } = await askAndWait(network, answer);
  // Requests within a short time do not abort each other.
  await pause(300);
  stalled.mockRestore();
  await network.fetch({ url });
  expect(await replaced).toEqual({ aborted: true });
});

test('a request without an answer counts as a lost connection after a minute', async () => {
  const minute = new AbortController();
  const limit = jest.spyOn(AbortSignal, 'timeout').mockReturnValue(minute.signal);
  const { outcome, stalled } = await askAndWait(new NetworkService(), never);
  expect(limit).toHaveBeenCalledWith(60_000);
  minute.abort();
  expect(await outcome).toEqual(new ConnectionError());
  stalled.mockRestore();
  limit.mockRestore();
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

test.each([
  { access: 'limited', questions: 0 },
  { access: 'none', questions: 1 },
] as const)('a start with $access access to the photos asks for it $questions times', async (given) => {
  Object.assign(device, { photoAccess: given.access, questions: 0 });
  await setPreviewRoot();
  await see('Мои сделки');
  expect(device.questions).toBe(given.questions);
  device.photoAccess = 'all';
});
