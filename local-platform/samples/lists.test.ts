/** @jest-environment node */
import { aPlatform } from '../testing';

// Only the marketer works for the second company. All other accounts see the records of the first.
test('both companies have records in the lists of every section', async () => {
  const aliases =
    'order-lawyer order-marketing egrn insurance appraisal expertise news communications mortgage-lead sma'.split(
      ' ',
    );
  const empty: string[] = [];
  for (const email of ['agent@example.ru', 'marketer@example.ru']) {
    const { ask } = aPlatform(email);
    for (const alias of aliases) {
      const { body } = await ask('POST', `/eav/${alias}/search`, {
        type_search: 'meta',
        filter_values: { filters: [] },
      });
      if (body.meta.filtered === 0) empty.push(`${email}: ${alias}`);
    }
  }
  expect(empty).toEqual([]);
});
