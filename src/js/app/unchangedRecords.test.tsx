/** @jest-environment node */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import { runInAction } from 'mobx';
import type { ComponentType } from 'react';
import { act, create, type ReactTestRenderer } from 'react-test-renderer';
import type { CardDetailStore } from '@/eav/cards/source';
import { makeEditPageModel } from '@/eav/editing';
import { type AbstractFilterFormController, getChangedFields } from '@/eav/forms';
import { EAVInitApplicationData, EavInitService, type EavModel } from '@/eav/model';
import { type CardPageInputs, hasGenericCard } from '@/eav/navigation';
import { EavModelEditNetworkLayer } from '@/eav/requests';
import { BidSuccessfulCloseModalizeModel } from '@/pages/bids/closing/BidSuccessfulCloseModalizeModel';
import * as entityCards from '@/pages/entities/cards';
import { AbstractFieldDocumentPluginFormController } from '@/pages/expertise/checklist/AbstractFieldDocumentPluginFormController';
import { CHECKLIST_FIELDS } from '@/pages/expertise/checklist/documents';
import { ObjectRealtyEditModel } from '@/pages/realty/forms/ObjectRealtyEditModel';
import { copyToFillIn } from '@/pages/realty/moderation/getControllers';
import { AppRoutesDictionary, NAVIGATION_COMPONENTS } from '@/services/navigation';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import type { Platform } from '../../../local-platform/createPlatform';
import type { Row } from '../../../local-platform/engine/row';
import { editableRecords, fillRecords } from '../../../test/unit/fullRecords';
import { signedInPlatform, signIn } from '../../../test/unit/platform';
import { until } from '../../../test/unit/until';

/*
 * Whoever corrects one field must not change another. So each form of each application is opened over a record in which
 * no field is empty, all its fields are sent as if they had been changed, and the record must stay as it was.
 */

/** Fields that may change, by "template, form, field", and why. */
const exceptions: [where: RegExp, why: string][] = [
  [/ result_last_contact$/, 'Each save adds a result: the sheet of the next contact asks for its text.'],
  [/ finish_date$/, 'The platform sets it whenever it gets the state of a task.'],
  [/^realty-object-(?!flat-sale).* view_object$/, 'Only flats for sale have a view.'],
  [/Закрыть с успехом, \w+_reject$/, 'A bid that ends well is no longer rejected.'],
];

interface Card {
  store: CardDetailStore;
  model: EavModel;
  initData: EAVInitApplicationData;
}

/** The forms that open with a record's values, besides its cards and its edit page. */
const otherForms: Record<string, (card: Card) => Record<string, CardDetailStore | undefined>> = {
  bid: ({ model: cardInitData, initData }) => {
    const cardModel = { cardInitData, initData, onNewCard() {}, refresh: async () => {} };
    const props = { cardModel, componentId: 'closing' };
    return { 'Закрыть с успехом': new BidSuccessfulCloseModalizeModel(props).store };
  },
  'object-realty': ({ store, model: cardInitData, initData }) => {
    const props = { cardInitData, initData, onNewCardInitData() {}, close() {} };
    return {
      'the page with all fields': new ObjectRealtyEditModel(props).store,
      'the sheet of a refused moderation': copyToFillIn(store),
    };
  },
};

/** What a card's screen hands to the view that all cards share. */
let shown: {
  cardDetailStore?: CardDetailStore;
  cardInitData?: EavModel;
  initData?: EAVInitApplicationData;
  loading?: boolean;
  failureText?: string;
} = {};
jest.mock('@/eav/cards/shell', () => ({
  EavPageModelDetailWrapper(props: typeof shown) {
    shown = props;
    return null;
  },
}));
// There is no window here in which somebody could type.
jest.mock('@/platform/keyboard', () => ({
  ...jest.requireActual('@/platform/keyboard'),
  isTyping: () => false,
  finishTyping: async () => {},
}));

const filesIn = (folder: string) =>
  readdirSync(join(__dirname, folder), { recursive: true, encoding: 'utf8' }).map((file) =>
    join(__dirname, folder, file),
  );
const pages = filesIn('../pages');

/** Most cards are in a file with the name of their screen. */
function screenOf(name: string): ComponentType<CardPageInputs & { componentId: string }> {
  const file = pages.find((one) => /(\w+)\.tsx$/.exec(one)?.[1] === name);
  return file
    ? require(file).default
    : new Map(Object.entries<typeof entityCards.DealsModelDetail>(entityCards)).get(name)!;
}

async function openCard(name: string, cardProps: CardPageInputs['cardProps']): Promise<Card> {
  const Screen = screenOf(name);
  shown = {};
  let screen: ReactTestRenderer | undefined;
  await act(async () => {
    screen = create(<Screen componentId="card" cardProps={cardProps} />);
  });
  await act(() => until(() => shown.failureText || (shown.cardDetailStore && !shown.loading)));
  const { cardDetailStore: store, cardInitData: model, initData, failureText } = shown;
  await act(async () => screen?.unmount());
  if (!store || !model || !initData) throw new Error(`${name} does not open: ${failureText}`);
  return { store, model, initData };
}

/** Sends all fields of a form that the record fills. Returns what has gone wrong by the names of the fields. */
async function faultsOf(form: CardDetailStore, model: EavModel, row: Row) {
  const all = [...new Set(form.mapFields.values())];
  const own = model.fields.filter(({ config, values }) => values?.length && !config?.is_system_attribute);
  const fields = all.filter((field) => own.some(({ external_id }) => field.hasExternalId(external_id)));
  const faults = new Map<string, string>();
  for (const field of all)
    if (field.checkDidChange()) faults.set(field.fieldOptions.external_id, 'counts as changed');

  // A checklist sends only what was changed in it.
  for (const field of fields)
    if (field instanceof AbstractFieldDocumentPluginFormController)
      field.store.changedFields.replace(CHECKLIST_FIELDS);
  const isSent = (field: AbstractFilterFormController) => fields.includes(field);
  const entity = getChangedFields({ fields, mainUserId: 1, isSent });
  const { alias } = model.application;
  const before: Row = JSON.parse(JSON.stringify(row));
  await new EavModelEditNetworkLayer({ alias, cardId: String(model.id) })
    .updateCard({ entity: { ...entity, ...form.getSpecificEntities() } })
    .catch((failure) => faults.set('all', `refused ${JSON.stringify(failure)}`));
  if (!fields.length) faults.set('all', 'not shown');
  if (row.template !== before.template) faults.set('template', `became ${row.template}`);
  for (const { external_id: id } of own) {
    const [was, is] = [before.values[id], row.values[id]];
    if (!isDeepStrictEqual(is, was))
      faults.set(id, `was ${JSON.stringify(was)} and became ${JSON.stringify(is)}`);
  }
  return faults;
}

const getWorld = fillRecords();
let platform: Platform;

/** The platform has more options than the app knows: the last one of each choice. */
function hideLastOptions() {
  const { fetch: ask } = globalThis;
  const withoutLast = (key: string, value: unknown) =>
    key === 'options' && Array.isArray(value) && value.length > 2 ? value.slice(0, -1) : value;
  globalThis.fetch = async (...request) => {
    const reply = await ask(...request);
    return new Response(JSON.stringify(JSON.parse(await reply.text(), withoutLast)), reply);
  };
}

beforeAll(async () => {
  for (const file of filesIn('../configs'))
    if (/[\\/](models|list|card|sections|edit)\.ts$/.test(file)) require(file);
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  // The renderer says at each use that it is deprecated.
  jest.spyOn(console, 'error').mockReturnValue();
  platform = await signedInPlatform();
  hideLastOptions();
});

const cards = [...AppRoutesDictionary].flatMap(([alias, { cardDetail }]) => {
  const generic = hasGenericCard(alias) ? [NAVIGATION_COMPONENTS.EavModelDetailPage.name] : [];
  return cardDetail ? { alias, screens: new Set([cardDetail.componentName, ...generic]) } : [];
});

test.each(cards)('$alias: what is sent as it has opened stays as it was', async ({ alias, screens }) => {
  const records = editableRecords(getWorld(), alias);
  expect(records).not.toEqual([]);
  const initData = new EAVInitApplicationData(await new EavInitService(alias).fetchEavInit());
  const faults: string[] = [];
  for (const { row, user, template } of records) {
    await signIn(platform, user.email);
    runInAction(() =>
      Object.assign(mainUserInfoStore, { user: { id: user.id, abilities: ['deal_contact_view'] } }),
    );
    for (const screen of screens) {
      const card = await openCard(screen, { alias, initData, card: { id: row.id } });
      const { store, model: cardModel } = card;
      const edit = makeEditPageModel({ cardModel, initData })?.store;
      const forms = { [screen]: store, 'the edit page': edit, ...otherForms[alias]?.(card) };
      for (const [name, form] of Object.entries(forms)) {
        if (!form) continue;
        for (const [field, fault] of await faultsOf(form, cardModel, row)) {
          const where = `${template.alias}, ${name}, ${field}`;
          if (!exceptions.some(([known]) => known.test(where))) faults.push(`${where}: ${fault}`);
        }
      }
    }
  }
  expect(faults).toEqual([]);
});
