/** @jest-environment node */
import { runInAction } from 'mobx';
import { Keyboard } from 'react-native';
import { BidCreationConfig } from '@/configs/bid/BidCreationConfig';
import { ofApplication } from '@/eav/applications';
import { type OnePageConfig, OnePageCreation } from '@/eav/creation/onePage';
import { CreationPageModel } from '@/eav/creation/steps';
import { EavInitService, EavModel } from '@/eav/model';
import { BidCreationStore } from '@/pages/bids/creation/BidCreationStore';
import * as entities from '@/pages/entities/creations';
import newBuilding from '@/pages/newBuildings/NewBuildingPageCreation';
import objectRealty from '@/pages/realty/forms/ObjectRealtyCreation';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { aRecord } from '../../../local-platform/samples';
import { signedInPlatform } from '../../../test/unit/platform';
import '@/configs/bid/creation';
import '@/configs/contact/creation';
import '@/configs/egrn/creation';
import '@/configs/object-realty/creation';
import '@/configs/order-development/creation';
import '@/configs/order-lawyer/creation';
import '@/configs/order-marketing/creation';
import '@/configs/task/creation';
import '@/configs/user/creation';

jest.mock('@/pages/entities/creationScreen', () => ({ creationScreen: (config: unknown) => config }));
jest.spyOn(Keyboard, 'dismiss').mockReturnValue();

const onOnePage: Record<string, unknown> = {
  deal: entities.DealsPageCreation,
  contract: entities.ContractPageCreation,
  insurance: entities.InsurancePageCreation,
  appraisal: entities.AppraisalPageCreation,
  'mortgage-lead': entities.MortageLeadPageCreation,
  communications: entities.CommunicationsPageCreation,
  news: entities.NewsPageCreation,
  expertise: entities.ExpertisePageCreation,
  contact: entities.ContactPageCreation,
  'order-development': entities.OrderDevelopmentModelCreation,
  'new-buildings': newBuilding,
  'object-realty': objectRealty,
  bid: {
    formGeneratorConfig: BidCreationConfig,
    customStore: (props: ConstructorParameters<typeof BidCreationStore>[0]) => new BidCreationStore(props),
  },
};

/** The record of the card from which a form is opened. It fills one of the fields. */
const fromEavModel = new EavModel(aRecord('bid', { id: 7 }));

beforeEach(async () => {
  await signedInPlatform();
  runInAction(() => Object.assign(mainUserInfoStore, { user: { id: 1 } }));
});

test.each(Object.entries(onOnePage))(
  'whoever opens a new %s on one page has entered nothing yet',
  async (alias, config) => {
    const initData = await new EavInitService(alias).fetchEavInit();
    const { store } = new OnePageCreation(config as OnePageConfig, { initData, fromEavModel });
    expect(store.didChange).toBe(false);
  },
);

test.each([
  'bid',
  'contact',
  'egrn',
  'object-realty',
  'order-development',
  'order-lawyer',
  'order-marketing',
  'task',
  'user',
])('whoever opens the steps of a new %s has entered nothing yet', async (alias) => {
  const model = new CreationPageModel(ofApplication(alias, 'stepCreation')!, {
    componentId: 'steps',
    applicationInfo: { alias, title: alias },
    fromEavModel,
    onNewModel() {},
  });
  await model.init();
  expect(model.store?.didChange).toBe(false);
});
