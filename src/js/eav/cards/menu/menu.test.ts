/** @jest-environment node */
import { NavigationService } from '@/services/navigation';
import { AbstractModelPageTab, CardMenuModel, ETabs, getChipsPropByKeys } from '.';
import { counterText } from './Counter';

const push = jest.spyOn(NavigationService, 'push').mockResolvedValue('');

const counted: string[] = [];
class Section extends AbstractModelPageTab {
  constructor(key: string) {
    super({ key, title: key, iconName: 'File', countAppearanceType: 'neutral', Component: 'EavModelDocs' });
  }
  override init() {
    counted.push(this.key);
  }
}

test('a menu counts its sections in their order and opens the one that is asked for', () => {
  const items = ['TASKS', 'DOCS'].map((key) => new Section(key));
  const menu = new CardMenuModel({ items });
  expect(counted).toEqual(['TASKS', 'DOCS']);
  menu.selectTab('COMMENTS', 'card');
  expect(push).not.toHaveBeenCalled();
  menu.selectTab('DOCS', 'card');
  expect(push).toHaveBeenCalledWith('card', { name: 'EavModelDocs', passProps: { model: items[1] } });
});

test.each([
  [undefined, undefined],
  [0, undefined],
  [5, '5'],
  [99, '99'],
  [100, '99+'],
])('a count of %p reads %p', (count, text) => expect(counterText(count)).toBe(text));

test('chips come in the order in which they are asked for', () => {
  const titles = getChipsPropByKeys([ETabs.DOCS, ETabs.MAIN, 'other' as ETabs]).map((chip) => chip?.title);
  expect(titles).toEqual(['Файлы', 'Основное', undefined]);
  expect(getChipsPropByKeys()).toHaveLength(5);
});
