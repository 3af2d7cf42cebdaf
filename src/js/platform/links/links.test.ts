import { files } from '../files';
import { links } from '.';

/** Safari opens a page only during the press, when it is not yet known what the page will show. */
test.each([
  {
    what: 'a document that has gone',
    open: () => files.open({ path: 'blob:gone', mime: 'application/pdf' }),
  },
  { what: 'a link that must not open', open: () => links.openLater(Promise.resolve('javascript:alert(1)')) },
])('$what leaves no empty page behind', async ({ open }) => {
  globalThis.fetch = () => Promise.reject(new TypeError('It has gone'));
  const page = { close: jest.fn(), location: {} };
  jest.spyOn(window, 'open').mockReturnValue(page as unknown as Window);
  await expect(open()).rejects.toThrow();
  expect([page.location, page.close.mock.calls.length]).toEqual([{}, 1]);
});
