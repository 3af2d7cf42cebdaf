import { toAddressPickModalize, toDefaultMapValueViewPage } from '@/eav/addresses';
import { EBottomTabId } from '@/services/navigation';
import { back, openCard, openFromMenu, openTab, platform, press, see, until, views } from '../phone';

test('the map searches without its drawing, and the sheet lists what it finds', async () => {
  await openFromMenu('Объекты');
  await see(/^Найден.? [1-9]/);
  expect(platform.control.requests('/object-realty/search').map(({ body }) => body)).toContainEqual(
    expect.objectContaining({ type_search: 'cluster' }),
  );
  await back();
});

test('a new building opens from its list', async () => {
  await openFromMenu('Новостройки');
  await press(/^ЖК «/);
  await see('card_detail_new-buildings');
  await back();
  await back();
});

test('a listing offers to become an object', async () => {
  openCard('external-object', 1);
  await press('Еще');
  await press('Создать объект');
  await see(/^Дата следующего контакта/);
});

test('a map learns its place and its markers though it still loads', async () => {
  const mapAt = (lat: number) =>
    until(`a map at ${lat}`, () =>
      views().find(({ type, props }) => type === 'WebView' && props.camera.lat === lat),
    );
  await openTab('Меню');
  const coordinate = { lat: 59.94, lng: 30.31 };
  void toDefaultMapValueViewPage(EBottomTabId.MENU, { headerTitle: { text: 'Объект на карте' }, coordinate });
  const { props } = await mapAt(59.94);
  expect(props.markers).toMatchObject([{ point: coordinate }]);

  const coordinates = { lat: 55.75, lng: 37.59 };
  void toAddressPickModalize({
    address: { geo_id: 1, geo_type: 'house', text: 'Арбат, 5', has_metro: false, coordinates },
  });
  await mapAt(55.75);
});
