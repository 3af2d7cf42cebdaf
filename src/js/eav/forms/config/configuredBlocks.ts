import type { EavRecord, FieldRecord, InitData } from '@/eav/model';
import { AbstractCompositionCustomForm } from '../controllers/AbstractCompositionCustomForm';
import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import type { FieldViewName } from '../fieldViews';
import { getDefaultValuesFromField } from './defaultValues';
import { isOfferedOnCreation, makeTemplateControllers, recordValues } from './templateControllers';
import type {
  BlockConfig,
  CompositionConfigItem,
  EavBlocksConfig,
  FieldConfigItem,
  FieldDefaultsConfig,
} from './types';

type FieldsMap = ReadonlyMap<string, AbstractFilterFormController>;
type Application = Pick<InitData, 'application' | 'template' | 'templates'>;
/** A configuration of explicit blocks, whatever their stores and views. */
type BlocksConfig = FieldDefaultsConfig & { blocks: readonly Pick<BlockConfig, 'fields'>[] };

const viewsByType: Partial<Record<FieldRecord['type'], FieldViewName>> = {
  text: 'FormTextComponent',
  string: 'FormTextComponent',
  phone: 'FormPhoneComponent',
};

/** The last settings of each field in the blocks. By default texts and phones have floating labels. */
function itemsOf(config: BlocksConfig) {
  const items = new Map(
    config.blocks
      .flatMap(({ fields }) => fields)
      .flatMap((item) => (item.type === 'composition' ? [] : [[item.external_id, item] as const])),
  );
  return ({ external_id, type }: FieldRecord): FieldConfigItem => ({
    external_id,
    component: viewsByType[type],
    ...items.get(external_id),
  });
}

interface NewRecordProps {
  initDAta: Application;
  config: BlocksConfig;
  dontNeedToCheckDisabled?: boolean;
  /** The values to start with, by external id; a list, even an empty one, replaces the defaults. */
  preFilledValues?: ReadonlyMap<string, unknown[]>;
}

/** The fields of a record that is created step by step, also those that no step names. */
export const makeControllerFieldsMapFromInitData = (props: NewRecordProps) => {
  const { initDAta: initData, config, dontNeedToCheckDisabled = false, preFilledValues } = props;
  return makeTemplateControllers({
    alias: initData.application.alias,
    initData,
    config,
    isWanted: (field) => dontNeedToCheckDisabled || isOfferedOnCreation(field, config),
    valuesOf: (field) => preFilledValues?.get(field.external_id) ?? getDefaultValuesFromField({ field }),
    itemOf: itemsOf(config),
  });
};

interface StoredRecordProps {
  initData: Application;
  config: BlocksConfig;
  cardModel: Pick<EavRecord, 'fields'>;
}

/** The fields of a record that is edited, disabled ones among them. */
export const makeControllerFieldsMapFromCardModel = ({ initData, config, cardModel }: StoredRecordProps) =>
  makeTemplateControllers({
    alias: initData.application.alias,
    initData,
    config,
    valuesOf: recordValues(cardModel),
    itemOf: itemsOf(config),
  });

/** A field has the same controller in all its groups, so the last view given for it applies to all. */
export function makeComposition(item: CompositionConfigItem, fieldsMap: FieldsMap) {
  const { external_id: key, fields, component = 'StepListCompositionCustomFormComopnent', ...looks } = item;
  const forms = fields.flatMap((member) => {
    const controller = fieldsMap.get(member.external_id);
    if (controller && member.component) controller.Component = member.component;
    return controller ?? [];
  });
  return new AbstractCompositionCustomForm({ ...looks, key, component, forms });
}

/** The stores of a configuration's blocks, in its order. Fields without a controller are skipped. */
export function makeFieldsBlocks<Store, View>(props: {
  fieldsMap: FieldsMap;
  config: Pick<EavBlocksConfig<Store, View>, 'blocks'>;
}): Store[] {
  const { fieldsMap, config } = props;
  return config.blocks.map(({ key, component, controller, fields }) => {
    const forms = fields.flatMap((item) =>
      item.type === 'composition'
        ? makeComposition(item, fieldsMap)
        : (fieldsMap.get(item.external_id) ?? []),
    );
    return controller({ forms, key, component });
  });
}
