import { knownScheme } from './schemes';

test.each([
  ['https://agency.test/bid/1', 'https'],
  ['TEL:+7999', 'tel'],
  ['viber://chat?number=1', 'viber'],
  ['javascript:alert(1)', undefined],
  [' javascript:alert(1)', undefined],
  ['java\nscript:alert(1)', undefined],
  ['file:///etc/hosts', undefined],
  ['data:text/html,<script>', undefined],
  ['agency.test/bid/1', undefined],
  ['', undefined],
])('%j', (url, scheme) => {
  if (scheme) expect(knownScheme(url)).toBe(scheme);
  else expect(() => knownScheme(url)).toThrow('Неизвестный вид ссылки');
});
