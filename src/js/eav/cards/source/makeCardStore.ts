import { comparer } from 'mobx';
import {
  type AbstractCompositionCustomForm,
  type AbstractFilterFormController,
  BlockForFormsStore,
  cardConvertToSectionsFormController,
  type FieldConfigItem,
  type FormGeneratorConfig,
  type FormListRef,
} from '@/eav/forms';
import type { EAVInitApplicationData, EavModel } from '@/eav/model';
import { reportFault } from '@/services/analytics';
import { type CardDetailStore, type CardDetailStoreProps, GroupsBlocksFieldsStore } from './CardDetailStore';

type Sections = Parameters<typeof cardConvertToSectionsFormController>[0];

/** The configuration of an application's cards. */
export interface CardStoreConfig {
  mainFormGeneratorConfig: FormGeneratorConfig;
  /** A block before those of the configuration. */
  headerFields?: readonly FieldConfigItem[];
  additionalFieldControllers?: readonly AbstractFilterFormController[];
  customParseStore?: (props: CardDetailStoreProps) => CardDetailStore;
  /** Makes the controllers of banners, when the configuration names any. */
  makeBanner?: Sections['makeBanner'];
}

interface Card extends CardStoreConfig {
  model: EavModel;
  initData: EAVInitApplicationData;
  /** The list that scrolls to the first field in error. */
  listRef?: FormListRef;
}

export interface CardFields {
  store: CardDetailStore;
  /** Fields that the card does not show, in groups. */
  service_controllers: AbstractCompositionCustomForm[];
}

/** Arrays are compared by their members: a screen may pass them as inline literals. */
export const isSameForm = (a: CardStoreConfig, b: CardStoreConfig) =>
  a.mainFormGeneratorConfig === b.mainFormGeneratorConfig &&
  a.customParseStore === b.customParseStore &&
  comparer.shallow(a.headerFields, b.headerFields) &&
  comparer.shallow(a.additionalFieldControllers, b.additionalFieldControllers);

const makeDefaultStore = (props: CardDetailStoreProps): CardDetailStore => new GroupsBlocksFieldsStore(props);

/** The store with a record's fields. Undefined if the record does not fit the configuration. */
export function makeCardStore(card: Card): CardFields | undefined {
  const { model, initData, listRef, headerFields = [], customParseStore = makeDefaultStore } = card;
  const config = card.mainFormGeneratorConfig;
  try {
    const { main_controllers, service_controllers } = cardConvertToSectionsFormController({
      cardInitData: model,
      initData,
      config: headerFields.length > 0 ? { ...config, fields: [[...headerFields], ...config.fields] } : config,
      needToExcludeNotMentionFields: true,
      additionalFieldControllers: card.additionalFieldControllers,
      makeBanner: card.makeBanner,
    });
    const store = customParseStore({
      blocks: main_controllers.map((forms, index) => ({
        key: String(index),
        blocks: new BlockForFormsStore(forms),
      })),
      multiple_templates: Boolean(initData.templates),
      multiple_config: config.multipleConfig,
      templatesGroups: config.templatesGroups,
      dontCheckRequired: true,
      initApplication: initData,
      model,
      ref: listRef,
    });
    return { store, service_controllers };
  } catch (error) {
    reportFault(`The card of ${model.application.alias} has no fields`, error);
    return undefined;
  }
}
