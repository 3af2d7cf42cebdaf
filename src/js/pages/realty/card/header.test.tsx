import '@/eav/fields/cards/views';
import { fireEvent, render, screen } from '@testing-library/react';
import { runInAction } from 'mobx';
import { ObjectRealtyModel } from '@/configs/object-realty';
import { ObjectRealtyCardDetailConfig } from '@/configs/object-realty/blocks';
import { ObjectRealtyCardStore } from '@/configs/object-realty/form';
import { makeCardStore } from '@/eav/cards/source';
import { EAVInitApplicationData, EavModel } from '@/eav/model';
import { type CardPageContext, EavPageModelDetailWrapperContext } from '@/eav/navigation';
import { NavigationService } from '@/services/navigation';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { aRecord, initDataOf } from '../../../../../local-platform/samples';
import { useObjectRealtyCardDetail } from './useObjectRealtyCardDetail';

/** The header of the user's own object during its moderation. */
function show({ timezone = 'Europe/Moscow', relations = [] as EavModel[] }) {
  runInAction(() => Object.assign(mainUserInfoStore, { user: { id: 1 }, timezone }));
  const model = new ObjectRealtyModel(
    aRecord('object-realty', { status_id: 3001, answerable: 1, bid: null }),
  );
  const store = makeCardStore({
    mainFormGeneratorConfig: ObjectRealtyCardDetailConfig,
    customParseStore: (props) => ObjectRealtyCardStore.create(props),
    model,
    initData: new EAVInitApplicationData(initDataOf('object-realty')),
  })!.store as ObjectRealtyCardStore;
  const card = { cardInitData: model, cardDetailStore: store };
  const Header = () => useObjectRealtyCardDetail(card).header;
  render(
    <EavPageModelDetailWrapperContext
      value={{ ...card, relationModel: { relations, answer: 'came' } } as unknown as CardPageContext}
    >
      <Header />
    </EavPageModelDetailWrapperContext>,
  );
}

test.each([
  ['Europe/Moscow', 'вт. 05 марта 2024, 22:30'],
  ['Asia/Yekaterinburg', 'ср. 06 марта 2024, 00:30'],
])('in %s the moderation is to end on %s', (timezone, end) => {
  const record = aRecord('moderation', { date_done_plan: 1 });
  const planned = record.fields.find(
    ({ external_id }: { external_id: string }) => external_id === 'date_done_plan',
  );
  planned.values[0].value.date = '2024-03-05T22:30:00+03:00';
  show({ timezone, relations: [new EavModel(record)] });
  expect(screen.getByText(`Планируем закончить до ${end}`)).toBeTruthy();
});

test('without its moderation the banner names no date and leads nowhere', () => {
  show({});
  expect(screen.getByText('Идет модерация').closest('[role=button]')).toBeNull();
  expect(screen.queryByText(/^Планируем|Подробнее/)).toBeNull();
});

test('an empty bid opens no picker: the card would never save the choice', () => {
  const opened = jest.spyOn(NavigationService, 'showModal').mockResolvedValue(undefined as never);
  show({});
  fireEvent.click(screen.getByText('Заявка'));
  expect(opened).not.toHaveBeenCalled();
});
