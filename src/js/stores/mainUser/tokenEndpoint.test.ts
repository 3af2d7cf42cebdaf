/** @jest-environment node */
import { EnvironmentDev, EnvironmentProd } from '@/services/environment/environments';
import { getTokenUrl, postGrant } from './tokenEndpoint';

const grant = { client_id: 3, client_secret: 'x', username: 'a@b.ru', password: 'a&b=c+d%25 е' };

test.each([
  {
    case: 'the API reads JSON, with numbers as numbers',
    environment: new EnvironmentProd({ baseUrl: 'https://api.example.ru/' }),
    url: 'https://api.example.ru/oauth/token',
    type: 'application/json',
    body: JSON.stringify(grant),
    presentsItself: true,
  },
  {
    case: 'the realm reads a form, with every character as typed',
    environment: new EnvironmentDev({
      baseUrl: 'https://dev.example.ru',
      authUrl: 'https://id.example.ru/realms/a',
    }),
    url: 'https://id.example.ru/realms/a/token',
    type: 'application/x-www-form-urlencoded',
    body: 'client_id=3&client_secret=x&username=a%40b.ru&password=a%26b%3Dc%2Bd%2525%20%D0%B5',
    presentsItself: false,
  },
  {
    case: 'a realm that the settings name signs people in in production too',
    environment: new EnvironmentProd({
      baseUrl: 'https://api.example.ru',
      authUrl: 'https://id.example.ru/realms/a/',
    }),
    url: 'https://id.example.ru/realms/a/token',
    type: 'application/x-www-form-urlencoded',
    body: 'client_id=3&client_secret=x&username=a%40b.ru&password=a%26b%3Dc%2Bd%2525%20%D0%B5',
    presentsItself: false,
  },
])('$case', async ({ environment, url, type, body, presentsItself }) => {
  const fetch = jest.fn(async (..._: unknown[]) => Response.json({}));
  globalThis.fetch = fetch as unknown as typeof globalThis.fetch;
  await postGrant(getTokenUrl(environment), grant, environment);
  const [address, { headers, ...sent }] = fetch.mock.calls[0] as [
    string,
    { headers: Record<string, string> },
  ];
  expect(address).toBe(url);
  expect(sent).toMatchObject({ method: 'POST', body });
  expect(headers['Content-Type']).toBe(type);
  expect('User-Agent' in headers).toBe(presentsItself);
});

test('the development host serves the API and the web interface on ports of their own', () => {
  expect(new EnvironmentDev({ baseUrl: 'https://dev.example.ru' })).toMatchObject({
    baseUrl: 'https://dev.example.ru:4443',
    baseWebUrl: 'https://dev.example.ru:8083',
  });
  expect(new EnvironmentDev({ baseUrl: 'http://127.0.0.1:5000' })).toMatchObject({
    baseUrl: 'http://127.0.0.1:5000',
    baseWebUrl: 'http://127.0.0.1:5000',
  });
});
