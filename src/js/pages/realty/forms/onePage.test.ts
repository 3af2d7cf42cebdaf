/** @jest-environment node */
import { Keyboard } from 'react-native';
import { ObjectRealtyBlockFieldsStore, ObjectRealtyCreationConfig } from '@/configs/object-realty/onePage';
import { OnePageCreation } from '@/eav/creation/onePage';
import type { AbstractFieldNumberFormController, SelectionFormController } from '@/eav/forms';
import { getMarkersForFilter } from '@/eav/model';
import { EavCardDataNetworkLayer } from '@/eav/requests';
import { localNotifyService } from '@/services/toasts';
import { initDataOf } from '../../../../../local-platform/samples';
import { signedInPlatform } from '../../../../../test/unit/platform';
import { ObjectRealtyEditModel } from './ObjectRealtyEditModel';

jest.spyOn(Keyboard, 'dismiss').mockReturnValue();
const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
const lastToast = () => toast.mock.lastCall?.[0].text;

const initData = initDataOf('object-realty');

test('the form shows the fields of the chosen pair, and an active object needs more than a draft', () => {
  const { store } = new OnePageCreation(
    {
      formGeneratorConfig: ObjectRealtyCreationConfig,
      customStore: (props) => new ObjectRealtyBlockFieldsStore(props),
    },
    { initData },
  );
  const choose = (id: string, key: string) =>
    (store.mapFields.get(id) as SelectionFormController<unknown, unknown>).store.setKeys([key]);
  const shown = () => store.shownFields.map(({ key }) => key);
  const shownOf = (...ids: string[]) => ids.filter((id) => shown().includes(id));
  const templateId = () => store.getEntityToCreate(1, true).template_id;

  choose('type_deal', '2');
  expect([shown(), templateId()]).toEqual([['answerable', 'bid', 'category_realty', 'type_deal'], undefined]);
  choose('category_realty', '5');
  const telling = ['price', 'pledge_owner', 'sq_plot', 'rooms', 'type_exchange'];
  expect([shownOf(...telling), templateId()]).toEqual([['price', 'pledge_owner', 'sq_plot'], 210]);
  choose('type_deal', '1');
  choose('category_realty', '1');
  expect([shownOf(...telling), templateId()]).toEqual([['price', 'rooms', 'type_exchange'], 121]);

  const required = () => ['price', 'description'].map((id) => store.mapFields.get(id)!.required);
  expect(required()).toEqual([true, true]);
  choose('activation', 'false');
  expect(required()).toEqual([true, false]);
});

describe('the edit page', () => {
  const PATH = '/api/eav/object-realty/1';

  async function open() {
    const { control } = await signedInPlatform();
    const { data } = await new EavCardDataNetworkLayer().fetchModel({ alias: 'object-realty', id: 1 });
    const [close, onNewCardInitData] = [jest.fn(), jest.fn()];
    const page = new ObjectRealtyEditModel({ initData, cardInitData: data, onNewCardInitData, close });
    const { markerModel } = page.header;
    return {
      page,
      control,
      close,
      onNewCardInitData,
      markerModel,
      type: (id: string, text: string) =>
        (page.store.mapFields.get(id) as AbstractFieldNumberFormController).store.setValue(text),
      mark(index: number) {
        const marker = getMarkersForFilter()[index]!;
        markerModel.setCurrentMarker(marker);
        return markerModel.saveMarker(marker, page.saveMarker);
      },
    };
  }

  test('sends what was changed since the last discard, once, and closes', async () => {
    const { page, control, type, close, onNewCardInitData } = await open();
    type('loggias', '3');
    await page.discard();
    expect(page.didChange).toBe(false);
    type('total_area', '0,5');
    await Promise.all([page.save(), page.save()]);
    expect(control.requests(PATH, 'POST').map(({ body }) => body)).toEqual([
      { total_area: 0.5, template_id: 121 },
    ]);
    expect([close.mock.calls.length, onNewCardInitData.mock.calls.length]).toEqual([1, 1]);
  });

  test.each([
    [{ status: 422, body: { errors: { loggias: ['Слишком много'] } } }, 'Не удалось обновить объект'],
    [{ status: 200, body: {} }, 'Не удалось обновить модель'],
  ])('keeps its changes after %j', async (answer, text) => {
    const { page, control, type, close } = await open();
    type('loggias', '3');
    control.answer(`POST ${PATH}`, answer);
    await page.save();
    expect([lastToast(), page.didChange, close.mock.calls.length]).toEqual([text, true, 0]);
  });

  test('shows only a marker that was saved, and closes after it unless edits are unsent', async () => {
    const { page, control, type, mark, markerModel, close } = await open();
    type('loggias', '3');
    await mark(1);
    expect(close).not.toHaveBeenCalled();

    control.answer(`POST ${PATH}/marker`, 'offline');
    await mark(2);
    expect(markerModel.currentMarker?.id).toBe(2);

    await page.discard();
    await mark(3);
    expect(control.requests(`${PATH}/marker`).at(-1)?.body).toEqual({ marker_id: '4' });
    expect(close).toHaveBeenCalledTimes(1);
  });
});
