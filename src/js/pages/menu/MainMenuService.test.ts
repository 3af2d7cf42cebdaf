import { MainMenuService } from './MainMenuService';
import { MENU_ITEMS } from './menuItems';

let time = 0;
const make = () => {
  const service = new MainMenuService(() => ++time);
  service.setMenuItems(MENU_ITEMS);
  return service;
};
const titles = (service: MainMenuService) => service.menuItems.map(({ title }) => title);

beforeEach(() => localStorage.clear());

test('favourites come first, in the order in which they were made, and outlive a restart', () => {
  const service = make();
  service.makeFavorite('deal');
  service.makeFavorite('bid');
  const order = ['Сделки', 'Заявки', 'Объекты', 'Задачи', 'Заказ юристам', 'Контакты'];
  expect(titles(service).slice(0, 6)).toEqual(order);
  expect(titles(make()).slice(0, 6)).toEqual(order);

  service.removeFromFavorites('deal');
  expect(titles(service).slice(0, 6)).toEqual([
    'Заявки',
    'Объекты',
    'Задачи',
    'Заказ юристам',
    'Сделки',
    'Контакты',
  ]);
});

test.each([
  { text: 'заяв', found: ['Заявки', 'Заявки на ипотеку'] },
  { text: 'сма', found: ['Подборы / СМА'] },
  { text: 'заявки ', found: ['Заявки на ипотеку'] },
  { text: 'яхты', found: [] },
])('the search for "$text"', ({ text, found }) => {
  const service = make();
  service.setSearchText(text);
  expect(titles(service)).toEqual(found);
  expect(service.additionalMenuItems.map(({ title }) => title)).toEqual(['Избранное', 'Новости']);
});
