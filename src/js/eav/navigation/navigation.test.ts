/** @jest-environment node */

import { EavModel, type RelationValue } from '@/eav/model';
import { SpecialItems } from '@/eav/relations';
import { navigationTree } from '@/platform/navigation';
import { AnalyticsService } from '@/services/analytics';
import { PhoneService } from '@/services/device';
import { NavigationService, type ScreenInputs } from '@/services/navigation';
import * as sheets from '@/services/sheets';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import { localNotifyService } from '@/services/toasts';
import { PLURAL_FORMS } from '@/utils/plural';
import { chats } from './chats';
import type { EditPageInputs } from './editInputs';
import { eavNavigation } from './useEavNavigation';
import { ERelationTypes, relationRoute } from './useRelationRoute';

jest.mock('@/services/sheets', () => ({ toActionSheetModalize: jest.fn() }));

const push = jest.spyOn(NavigationService, 'push').mockResolvedValue('');
const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
const logged = jest.spyOn(AnalyticsService, 'logEavActionEvent').mockImplementation();
const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
afterEach(() => jest.clearAllMocks());

const application = (alias: string) => ({ alias, title: alias, id: 1 });
const model = (alias: string) =>
  new EavModel({ id: 47, alias, title: '', application: application(alias), fields: [] });
const opened = () => [
  ...push.mock.calls.map(([from, { name }]) => [from, name]),
  ...showModal.mock.calls.map(([{ name }]) => name),
];

describe('generic pages', () => {
  test.each([
    { alias: 'bid', screen: 'EavModelDetailPage' },
    { alias: 'deal', screen: 'DealsModelDetail' },
  ])('a card of $alias is $screen', ({ alias, screen }) => {
    const passProps = { cardProps: { card: { id: 1 }, applicationInfo: application(alias) } };
    void eavNavigation('list').toCardDetail({ componentName: 'DealsModelDetail', passProps });
    void eavNavigation(undefined).toCardDetail({ componentName: 'DealsModelDetail', passProps });
    void eavNavigation(undefined).toCardDetail({ componentName: 'x', passProps, customComponentId: 'tab' });
    expect(opened()).toEqual([
      ['list', screen],
      ['tab', alias === 'bid' ? screen : 'x'],
    ]);
  });

  test('a card by alias needs a route', () => {
    eavNavigation('list').toCardDetailByAlias({ alias: 'unknown', cardId: 5 });
    expect(opened()).toEqual([]);
    eavNavigation('list').toCardDetailByAlias({
      alias: 'deal',
      cardId: 5,
      componentName: 'DealsModelDetail',
    });
    expect(push).toHaveBeenCalledWith('list', {
      name: 'DealsModelDetail',
      passProps: {
        rootComponentId: 'list',
        cardProps: { card: { id: 5 }, applicationInfo: { alias: 'deal', title: 'Сделки' } },
      },
    });
  });

  test.each([
    { alias: 'bid', screens: ['EavStepCreationPage'] },
    { alias: 'deal', screens: [['list', 'DealsPageCreation']] },
  ])('$alias is created in $screens', ({ alias, screens }) => {
    eavNavigation('list').toCreation({
      componentName: 'DealsPageCreation',
      passProps: { applicationInfo: application(alias), cardDetailConfig: { componentName: '' } },
    });
    expect(opened()).toEqual(screens);
    expect(logged.mock.calls).toEqual([[{ action: 'create_start', route_alias: alias }]]);
  });

  test.each([
    { from: 'card', openType: 'push', screens: [['card', 'EavModelEditPage']], errors: 0 },
    { from: undefined, openType: 'push', screens: [], errors: 1 },
    { from: undefined, openType: 'showModal', screens: ['EavModelEditPage'], errors: 0 },
  ] as const)('editing from $from by $openType', ({ from, openType, screens, errors }) => {
    eavNavigation(from).toEditModel({
      cardModel: model('bid'),
      navigationProps: { openType },
    } as EditPageInputs);
    expect(opened()).toEqual(screens);
    expect(logged).toHaveBeenCalledTimes(1);
    expect(toast).toHaveBeenCalledTimes(errors);
  });
});

test('the filter screen is opened with its own inputs alone', () => {
  const passProps: ScreenInputs['EavFilterPageWrapper'] = {
    application: application('deal'),
    filterStore: {} as never,
    onApply() {},
    applyTitlePluralForms: PLURAL_FORMS.GENITIVE_DEALS,
  };
  const { toFilter } = eavNavigation('list');
  toFilter(passProps);
  expect(push).toHaveBeenCalledWith('list', { name: 'EavFilterPageWrapper', passProps });
  // @ts-expect-error It is called `haveMeta`.
  toFilter({ ...passProps, haveMetta: false });
  // @ts-expect-error The other inputs are missing.
  void NavigationService.push('list', { name: 'EavFilterPageWrapper', passProps: { haveMeta: false } });
});

describe('a related record', () => {
  const actionSheet = sheets.toActionSheetModalize as jest.Mock;
  const related = (alias: string, phone?: string): RelationValue => ({
    value: { id: 12, title: 'Анна', app: { alias } },
    relationship_badge: {
      fields: phone
        ? [{ external_id: 'phone', field_id: 1, type: 'string', label: '', values: [{ value: phone }] }]
        : [],
    },
  });
  const onChange = jest.fn();
  const onOpenNewScreen = jest.fn();
  const card = jest.spyOn(ApplicationRouteNavigationService, 'handleEavAlias').mockImplementation();
  const press = (
    item: RelationValue | typeof SpecialItems.myself,
    couldEdit: boolean,
    page: 'view' | 'edit' = 'view',
  ) =>
    relationRoute({ page, cardAlias: 'bid', onOpenNewScreen }).checkRelationItem({
      item,
      onChange,
      couldEdit,
    });
  const rows = () =>
    actionSheet.mock.calls[0]?.[0].sections.map(({ data }: { data: { key: string }[] }) =>
      data.map(({ key }) => key).join(),
    );
  const choose = (key: string) => actionSheet.mock.calls[0][0].onKeySelected(key);

  test.each([
    {
      alias: 'users',
      couldEdit: true,
      offered: ['CALL,COPY,WRITE,OPEN_PROFILE,CHANGE', 'WHATSUP,VIBER,TELEGRAM'],
      type: 'USER',
    },
    {
      alias: 'contact',
      couldEdit: false,
      offered: ['CALL,COPY,OPEN_PROFILE', 'WHATSUP,VIBER,TELEGRAM'],
      type: 'USER',
    },
    { alias: 'deal', couldEdit: true, offered: ['SHOW,CHANGE'], type: 'EMPTY' },
    { alias: 'deal', couldEdit: false, offered: undefined, type: 'CARD', opens: 'deal' },
    { alias: 'unknown', couldEdit: false, offered: undefined, type: 'EMPTY' },
    { alias: 'unknown', couldEdit: true, offered: undefined, type: 'EMPTY', changes: true },
  ])('$alias, editable: $couldEdit', ({ alias, couldEdit, offered, type, opens, changes = false }) => {
    press(related(alias), couldEdit);
    expect(rows()).toEqual(offered);
    expect(card.mock.calls).toEqual(opens ? [[{ facade_alias: opens, modelId: 12 }]] : []);
    expect(onChange).toHaveBeenCalledTimes(changes ? 1 : 0);
    expect(relationRoute({ page: 'view' }).getType({ item: related(alias), couldEdit })).toBe(type);
  });

  test('on an edit page every press changes the field, as for a special value anywhere', () => {
    press(related('users'), true, 'edit');
    press(SpecialItems.myself, true);
    expect(onChange).toHaveBeenCalledTimes(2);
    expect(actionSheet).not.toHaveBeenCalled();
    expect(relationRoute({ page: 'edit' }).getType({ item: related('users'), couldEdit: true })).toBe(
      ERelationTypes.edit,
    );
  });

  test('is called by its number, and counted also without one', () => {
    const call = jest.spyOn(PhoneService, 'callPhone').mockResolvedValue();
    const events = jest.spyOn(AnalyticsService, 'logEvent').mockImplementation();
    press(related('contact', '9161234567'), false);
    events.mockClear();
    choose('CALL');
    expect(call).toHaveBeenCalledWith('+79161234567');
    expect(events).toHaveBeenCalledTimes(3);

    actionSheet.mockClear();
    press(related('contact'), false);
    events.mockClear();
    choose('CALL');
    expect(toast).toHaveBeenCalledWith({ text: 'Нет телефона', type: 'warning' });
    expect(events).toHaveBeenCalledTimes(1);
  });

  test('is written to in the known dialog, else in a new one', async () => {
    const conference = { isOpenOn: () => false };
    const open = jest.spyOn(ApplicationRouteNavigationService, 'handleOpenConference').mockImplementation();
    const getUserConference = jest.fn().mockReturnValueOnce(conference);
    const createDialog = jest.fn().mockResolvedValueOnce(conference).mockRejectedValueOnce({ status: 500 });
    chats.fill({ getUserConference, createDialog });
    press(related('users'), false);

    choose('WRITE');
    expect([open.mock.calls.length, createDialog.mock.calls.length]).toEqual([1, 0]);
    choose('WRITE');
    expect(toast).toHaveBeenCalledWith({ text: 'Дождитесь создания диалога', type: 'info' });
    await Promise.resolve();
    await Promise.resolve();
    expect(createDialog).toHaveBeenCalledWith({ userId: 12, title: 'Анна' });
    choose('WRITE');
    await new Promise((resolve) => setTimeout(resolve));
    expect([open.mock.calls.length, onOpenNewScreen.mock.calls.length]).toEqual([2, 2]);
  });

  test('takes nobody from another screen into the new dialog', async () => {
    const open = jest.spyOn(ApplicationRouteNavigationService, 'handleOpenConference').mockReset();
    const settle = () => new Promise((resolve) => setTimeout(resolve));
    const createDialog = () => settle().then(() => ({ isOpenOn: () => false }));
    chats.fill({ getUserConference: () => undefined, createDialog } as never);
    press(related('users'), false);
    for (const isElsewhere of [false, true]) {
      choose('WRITE');
      await Promise.resolve().then(() => {});
      const inUse = jest.spyOn(navigationTree, 'inUse', 'get');
      if (isElsewhere) inUse.mockReturnValue({ id: 'another' } as never);
      await settle();
      await settle();
      inUse.mockRestore();
    }
    expect(open).toHaveBeenCalledTimes(1);
  });
});
