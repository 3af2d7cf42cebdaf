/** @jest-environment node */
import { autorun } from 'mobx';
import { SectionsStore, StackItemStore, StackSectionsItemsStore } from '.';

interface Item {
  id: number;
  title: string;
}
/**
 * The default title follows from the id, so a test can work out the expected text from ids alone.
 */
const item = (id: number, title = `№ ${id}`): Item => ({ id, title });
const getKey = ({ id }: Item) => String(id);
const getTitle = ({ title }: Item) => title;
const ids = (items: Item[]) => items.map(({ id }) => id);

/**
 * Both sections offer item 1, under different titles, so a test can tell which of the two was
 * taken.
 */
const sections = [
  { key: 'a', data: [item(1), item(2)] },
  { key: 'b', data: [item(3), item(1, 'снова первый')] },
];

describe('a choice beside sections', () => {
  // The filter value of an item is its key, so the expected filter values are the expected ids as
  // strings.
  const make = (...chosen: Item[]) =>
    new StackSectionsItemsStore<Item>({
      sections,
      selectedItems: chosen,
      getKey,
      getTitle,
      getFilterValue: getKey,
    });

  // Each row gives a name, the items chosen at first, a change and the ids expected after it. For
  // the keys 3, 1 and 7 the walk meets 1, 2, 3, 1: it takes the first 1 and the 3, skips the
  // second 1 because its key is used up, and finds no 7.
  test.each<[string, Item[], (store: StackSectionsItemsStore<Item>) => void, number[]]>([
    ['an item that no section holds', [item(9)], () => {}, [9]],
    ['set', [item(9)], (s) => s.setSelectedItems([item(3), item(2)]), [3, 2]],
    ['set to nothing', [item(9)], (s) => s.setSelectedItems([]), []],
    [
      'keys in the order of the sections, each once',
      [item(9)],
      (s) => s.setKeys(new Set(['3', '1', '7'])),
      [1, 3],
    ],
    ['pushed last', [item(1)], (s) => s.pushItems([item(5), item(4)]), [1, 5, 4]],
    ['put first', [item(1)], (s) => s.unshiftItem(item(5)), [5, 1]],
    ['a second press adds nothing', [item(1)], (s) => s.pushItem(item(1)), [1]],
    ['deleted by key', [item(1), item(2)], (s) => s.deleteItem(item(1, 'другая запись')), [2]],
    ['the last popped', [item(1), item(2)], (s) => s.popItem(), [1]],
    ['nothing to pop', [], (s) => s.popItem(), []],
    ['cleared', [item(1)], (s) => s.clear(), []],
  ])('%s', (_, chosen, change, expected) => {
    const store = make(...chosen);
    // Holds the array from before the change. A method that edited the array in place, instead of
    // creating a new one, would fail the last check.
    const before = { ...store };
    const held = ids(before.selectedItems);
    change(store);
    expect(ids(store.selectedItems)).toEqual(expected);
    expect([...store.selectedKeys]).toEqual(expected.map(String));
    expect([store.selected, store.selectedSize]).toEqual([expected.length > 0, expected.length]);
    expect(store.getFilterValues()).toEqual(expected.map(String));
    // The titles also show that `setKeys` took item 1 from the first section, since the other copy
    // has another title.
    expect(store.text).toBe(expected.length ? expected.map((id) => `№ ${id}`).join(', ') : undefined);
    // The choice must not touch the sections, and an item offered twice stays listed twice.
    expect(ids(store.getSectionAsArray())).toEqual([1, 2, 3, 1]);
    expect(ids(before.selectedItems)).toEqual(held);
  });

  test('keys take the section’s item in place of an equal one', () => {
    const store = make(item(2, 'старое имя'));
    // The chosen item 2 has an old title. `setKeys` builds the choice from the sections alone, so
    // the section's title replaces it.
    store.setKeys(new Set(['2']));
    expect(store.text).toBe('№ 2');
  });

  test('a picker chooses in its clone and hands the result back', () => {
    const field = make(item(1));
    // The clone's fields serve as options and one of them is overridden, so the picker answers
    // with an empty string for each item while the field keeps its own function.
    const picker = new StackSectionsItemsStore<Item>({ ...field.getClone(), getFilterValue: () => '' });
    picker.setSelectedItems([item(3)]);
    expect(ids(field.selectedItems)).toEqual([1]);
    field.setSelectedItems(picker.selectedItems);
    expect(field.selectedKeys).toEqual(picker.selectedKeys);
    expect([field.getFilterValues(), picker.getFilterValues()]).toEqual([['3'], ['']]);
  });

  test('an answer for the whole store is cloned with it, one for each item does not freeze', () => {
    // A function given in the options becomes the store's own property, so the spread in
    // `getClone` carries it along. Otherwise the clone would answer with the key of item 1.
    const whole = new StackSectionsItemsStore({ ...make(item(1)), getFilterValues: () => [] });
    expect(whole.getClone().getFilterValues()).toEqual([]);
    // Here a store itself is the options object, and its `getFilterValues` is inherited, not its
    // own. The new store answers from its current choice, so item 2 gives its key.
    const fromClone = new StackSectionsItemsStore(make(item(1)).getClone());
    fromClone.setSelectedItems([item(2)]);
    expect(fromClone.getFilterValues()).toEqual(['2']);
  });

  test('a row is told of its own mark only', () => {
    const store = make(item(1));
    // Taken off the store to show that it works without its object, as rows use it.
    const { isSelected } = store;
    const seen: boolean[] = [];
    // The first run records false at once. Adding item 3 and clearing leave the answer for item 2
    // as it was, so only adding item 2 causes a second run.
    const stop = autorun(() => seen.push(isSelected(item(2))));
    store.pushItem(item(3));
    store.clear();
    store.pushItem(item(2));
    stop();
    expect(seen).toEqual([false, true]);
  });
});

describe('a list with chosen items', () => {
  const make = (chosen: { selectedItems?: Item[]; selectedKeys?: Set<string> }) =>
    new StackItemStore<Item>({ items: [item(1), item(2), item(3)], getKey, ...chosen });

  // The last two columns are the ids chosen and the ids listed. Every row makes its own store, so
  // one change cannot reach another row.
  test.each<[string, StackItemStore<Item>, (store: StackItemStore<Item>) => void, number[], number[]]>([
    ['chosen by keys', make({ selectedKeys: new Set(['3', '2']) }), () => {}, [2, 3], [1, 2, 3]],
    [
      'items win over keys',
      make({ selectedItems: [item(7)], selectedKeys: new Set(['1']) }),
      () => {},
      [7],
      [1, 2, 3],
    ],
    ['clear empties both', make({ selectedItems: [item(1)] }), (s) => s.clear(), [], []],
    ['the same item twice', make({ selectedItems: [item(1)] }), (s) => s.addItem(item(1)), [1, 1], [1, 2, 3]],
    [
      'both copies go',
      make({ selectedItems: [item(1), item(2), item(1)] }),
      (s) => s.deleteItem(item(1)),
      [2],
      [1, 2, 3],
    ],
    [
      'only new ones',
      make({ selectedItems: [item(2)] }),
      (s) => s.pushItemsToSelectedItems([item(2), item(5), item(4), item(5)]),
      [2, 5, 4],
      [1, 2, 3],
    ],
    [
      'out of both lists',
      make({ selectedItems: [item(2)] }),
      (s) => s.deleteItemFromItems(item(2)),
      [],
      [1, 3],
    ],
    ['new items, old choice', make({ selectedItems: [item(2)] }), (s) => s.setItems([item(8)]), [2], [8]],
  ])('%s', (_, store, change, chosen, listed) => {
    change(store);
    expect([ids(store.selectedItems), ids(store.items)]).toEqual([chosen, listed]);
    // A set holds a key once, so the row with item 1 chosen twice expects a single key.
    expect(store.selectedKeys).toEqual(new Set(chosen.map(String)));
  });
});

test('the choice sheet’s store titles its items in the order of the sections and clones apart', () => {
  // The keys are given as 3, 2, so the text shows that the order comes from the sections.
  const chosen = new Set(['3', '2']);
  const store = new SectionsStore<Item>({
    sections,
    selectedKeys: chosen,
    getKey,
    getTitle,
    getFilterValue: getKey,
  });
  expect([store.text, store.getFilterValues()]).toEqual(['№ 2, № 3', ['2', '3']]);
  const clone = store.getClone();
  clone.clear();
  clone.addItem(item(1));
  // The clone was emptied and given one item. The store and the set passed to it must both still
  // hold two keys.
  expect([store.selectedSize, clone.selectedSize, chosen.size]).toEqual([2, 1, 2]);
  store.clear();
  expect([store.selected, store.text, store.getFilterValues()]).toEqual([false, undefined, []]);
});
