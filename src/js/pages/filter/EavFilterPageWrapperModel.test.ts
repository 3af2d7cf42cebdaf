/** @jest-environment node */

import type { StackSectionsItemsStore } from '@/components/selection';
import type { AbstractFilterFieldAddressFormController } from '@/eav/filters/address/AbstractFilterFieldAddressFormController';
import type { FilterPageInputs } from '@/eav/filters/screen';
import type { GeocodedAddress } from '@/eav/filters/store';
import type { AbstractFilterFormController } from '@/eav/forms';
import { localNotifyService } from '@/services/toasts';
import { PLURAL_FORMS } from '@/utils/plural';
import type { Platform } from '../../../../local-platform/createPlatform';
import { openFilter } from '../../../../test/unit/openFilter';
import { signedInPlatform } from '../../../../test/unit/platform';
import { EavFilterPageWrapperModel } from './EavFilterPageWrapperModel';

let platform: Platform;
beforeAll(async () => {
  platform = await signedInPlatform('company@example.ru');
});
beforeEach(() => {
  jest.useFakeTimers();
  platform.control.reset();
});
afterEach(() => jest.useRealTimers());

async function openPage(alias: string, inputs: Partial<FilterPageInputs> = {}) {
  const filterStore = await openFilter(alias);
  const model = new EavFilterPageWrapperModel({
    application: { alias, title: '' },
    filterStore,
    onApply: () => {},
    applyTitlePluralForms: PLURAL_FORMS.GENITIVE_LEADS,
    ...inputs,
  });
  const leave = model.init();
  const choose = (external_id: string, ...keys: string[]) => {
    const field = model.fields_map.get(external_id) as AbstractFilterFormController<
      StackSectionsItemsStore<unknown>
    >;
    field.store.setKeys(keys);
    model.onUpdate({ external_id });
  };
  return { model, filterStore, leave, choose };
}

const pass = (time: number) => jest.advanceTimersByTimeAsync(time);
const shown = ({ currentSections }: EavFilterPageWrapperModel) =>
  currentSections.flatMap(({ data }) => data.map(({ key }) => key));
const counts = () => platform.control.requests('/search').map(({ body }) => body);

test('opens step by step, then counts what would be found', async () => {
  const { model } = await openPage('bid');
  expect([model.footerModel.rightText, shown(model)]).toEqual(['Показать заявки', []]);
  await pass(250);
  expect([shown(model).length, counts().length]).toEqual([model.fields_map.size, 0]);
  await pass(300);
  expect(counts()).toEqual([{ type_search: 'meta', filter_values: { filters: [] } }]);
  expect(model.footerModel.rightText).toMatch(/^Показать \d+ заяв(ку|ки|ок)$/);
});

test('changes that follow each other are counted once, and stay in the copy', async () => {
  const { model, filterStore, choose } = await openPage('bid');
  await pass(1000);
  const all = model.footerModel.rightText;
  choose('status_id', '605');
  await pass(400);
  choose('like_mortgage', 'true');
  await pass(400);
  choose('marker_id', '1');
  await pass(400);
  expect(counts().length).toBe(1);
  await pass(400);
  expect(counts().length).toBe(2);
  expect(model.footerModel.rightText).not.toBe(all);
  expect([filterStore.selectedSize, model.topBarModel.countSize]).toEqual([0, 3]);

  model.topBarModel.setActiveTab(1);
  expect(shown(model)).toEqual(['status_id', 'like_mortgage', 'marker_id']);
  choose('like_mortgage');
  expect(shown(model)).toEqual(['status_id', 'marker_id']);

  model.clearFilters();
  await pass(1000);
  expect([shown(model), counts().length, model.footerModel.rightText]).toEqual([[], 3, all]);
});

test('counts what will be shown, not the records picked on a map', async () => {
  const filterStore = await openFilter('object-realty');
  filterStore.setSelectedIds([1]);
  const { model } = await openPage('object-realty', { filterStore });
  await pass(1000);
  expect(model.footerModel.rightText).toMatch(/^Показать \d{3} /);
});

test('a late count of an older filter is dropped, a failed one leaves the last', async () => {
  const { model, choose } = await openPage('bid');
  platform.control.answer('/search', { delay: 3000 });
  void model.fetchMeta();
  await pass(50);
  choose('status_id', '605');
  void model.fetchMeta();
  await pass(200);
  const newer = model.footerModel.rightText;
  expect(newer).toMatch(/\d/);
  await pass(5000);
  expect([counts().length, model.footerModel.rightText]).toEqual([4, newer]);
  platform.control.answer('/search', 500);
  choose('status_id');
  await pass(1000);
  expect([counts().length, model.footerModel.rightText]).toEqual([5, newer]);
});

test('a count that is lost with the connection says so', async () => {
  const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
  await openPage('bid');
  platform.control.answer('/search', 'offline');
  await pass(1000);
  expect(JSON.stringify(toast.mock.calls)).toContain('Нет соединения');
});

test('a list that has no count never asks for one', async () => {
  const { model, choose } = await openPage('bid', { haveMeta: false });
  choose('status_id', '605');
  await pass(2000);
  expect([counts(), model.footerModel.rightText]).toEqual([[], 'Показать заявки']);
});

test('finds fields by a part of their name, on either tab', async () => {
  const { model, choose } = await openPage('bid');
  await pass(300);
  choose('status_id', '605');
  model.topBarModel.setIsSearchable(true);
  model.topBarModel.inputModel.onChangeText('СТАТ');
  expect(shown(model).length).toBe(model.fields_map.size);
  await pass(600);
  expect(shown(model)).toEqual(['status_id']);
  model.topBarModel.inputModel.onChangeText('клиент');
  await pass(600);
  expect(shown(model)).toEqual(expect.arrayContaining(['client', 'type_client']));
  model.topBarModel.setActiveTab(1);
  expect(model.currentSections).toEqual([]);
});

describe('an address that is still being looked up', () => {
  const found: GeocodedAddress = {
    text: 'Тверская',
    details: [{ id: 5, geoType: 'street' }],
    geo: { lat: 1, lng: 1 },
  };
  const lookUp = async (answer: Promise<GeocodedAddress>) => {
    const { model } = await openPage('object-realty');
    const address = model.fields_map.get('address') as AbstractFilterFieldAddressFormController;
    address.chooseFound(answer).catch(() => {});
    return { model, address };
  };
  const later = (act: (resolve: (address: GeocodedAddress) => void, reject: () => void) => void) =>
    new Promise<GeocodedAddress>((resolve, reject) => setTimeout(() => act(resolve, reject), 1000));

  test('is waited for before the filter is applied, once', async () => {
    const { model, address } = await lookUp(later((resolve) => resolve(found)));
    const finished = [model.finish(), model.finish()];
    await pass(900);
    expect([address.selected, model.footerModel.loading]).toEqual([false, true]);
    await pass(200);
    expect([await Promise.all(finished), address.text]).toEqual([[true, false], 'Тверская']);
  });

  test('keeps the user on the screen when it is not found', async () => {
    const { model } = await lookUp(later((_, reject) => reject()));
    const finished = model.finish();
    await pass(1100);
    expect([await finished, model.footerModel.loading, await model.finish()]).toEqual([false, false, true]);
  });

  test('does not come back after everything was cleared', async () => {
    const { model, address } = await lookUp(later((resolve) => resolve(found)));
    model.clearFilters();
    await pass(1100);
    expect(address.selected).toBe(false);
  });
});
