import { DeeplinkingService } from './DeeplinkingService';

/** A phone that was started by `launchUrl` and hands further links over with `send`. */
const phone = (launchUrl: string | null = null) => {
  const listeners = new Set<(url: string) => void>();
  return {
    launchUrl: async () => launchUrl,
    onUrl(listener: (url: string) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    send(url: string) {
      for (const listener of listeners) listener(url);
    },
  };
};

const make = (source = phone()) => {
  const opened: string[] = [];
  const service = new DeeplinkingService(source, {
    handleEavAlias: ({ facade_alias, modelId }) => void opened.push(`${facade_alias} ${modelId}`),
  });
  return { service, source, opened };
};

test.each([
  { link: 'https://agency.test/bid/15', opens: 'bid 15' },
  { link: 'agent://any:8080/object-realty/7/comments/3', opens: 'object-realty 7' },
  { link: 'https://agency.test/bid/15/', opens: 'bid 15' },
  { link: 'https://agency.test/bid' },
  { link: 'https://agency.test/bid/new' },
  { link: 'https://agency.test/bid/15?utm_source=mail&next=/deal/3', opens: 'bid 15' },
  { link: 'https://agency.test/bid/15/#comments', opens: 'bid 15' },
  { link: 'https://agency.test/?bid/15' },
  { link: 'https://agency.test/' },
  { link: 'https://agency.test/../15' },
  { link: 'https://agency.test/./15' },
  { link: 'bid' },
])('$link opens $opens', ({ link, opens }) => {
  const { service, source, opened } = make();
  service.init();
  source.send(link);
  expect(opened).toEqual(opens ? [opens] : []);
});

test('the link that launched the app opens once, whoever signs in later', async () => {
  const { service, opened } = make(phone('https://agency.test/deal/3'));
  service.init();
  service.init();
  await service.getInitialUrl();
  service.clear();
  service.init();
  await service.getInitialUrl();
  expect(opened).toEqual(['deal 3']);
  expect(service.wasInitApp).toBe(true);
});

test('a link opens one card after the root was set anew, and none after a sign-out', () => {
  const { service, source, opened } = make();
  service.init();
  service.init();
  source.send('https://agency.test/bid/1');
  service.clear();
  source.send('https://agency.test/bid/2');
  expect(opened).toEqual(['bid 1']);
});

test('a launch link that cannot be read is an ordinary launch', async () => {
  const { service, opened } = make({ ...phone(), launchUrl: () => Promise.reject(new Error('no answer')) });
  await service.getInitialUrl();
  expect(service.wasInitApp).toBe(true);
  expect(opened).toEqual([]);
});
