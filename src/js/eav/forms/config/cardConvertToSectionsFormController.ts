import type { EavRecord, InitData } from '@/eav/model';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { AbstractCompositionCustomForm } from '../controllers/AbstractCompositionCustomForm';
import { AbstractFieldBooleanFormController } from '../controllers/AbstractFieldBooleanFormController';
import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import { convertFieldToFormController } from './convertFieldToFormController';
import {
  addItemToSection,
  FIRST_ROW,
  getSortedSectionsFromSortedSections,
  getSortFieldsObjectFromConfig,
  getUniqueFieldsFromTemplate,
  type SectionList,
} from './sections';
import type { BannerConfigItem, CompositionConfigItem, FormGeneratorConfig } from './types';

/** All groups of a configuration form one section after its rows, and before the fields that no row names. */
const COMPOSITIONS = 70;
const UNNAMED = { block: 100, sort: 0 };

interface CardSectionsProps {
  cardInitData: Pick<EavRecord, 'application' | 'fields' | 'model_rights'>;
  initData: Pick<InitData, 'template' | 'templates'>;
  config: FormGeneratorConfig;
  /** Fields that no row names go to the service groups. */
  needToExcludeNotMentionFields?: boolean;
  additionalFieldControllers?: readonly AbstractFilterFormController[];
  /** Makes the controllers of banners, which only cards know. */
  makeBanner?: (item: BannerConfigItem) => AbstractFilterFormController | undefined;
}

export interface CardSections {
  main_controllers: AbstractFilterFormController[][];
  service_controllers: AbstractCompositionCustomForm[];
}

const makeServiceGroup = (key: string, text: string, forms: AbstractFilterFormController[]) =>
  new AbstractCompositionCustomForm({
    key,
    forms,
    title: { text },
    component: 'StepListCompositionCustomFormComopnent',
    appearance: { itemsSeparatorStyle: { height: 0 } },
  });

function makeComposition(
  item: CompositionConfigItem,
  controllers: Map<string, AbstractFilterFormController>,
) {
  const forms = item.fields.flatMap(({ external_id, component, appearance }) => {
    const controller = controllers.get(external_id);
    if (!controller) return [];
    if (component) controller.Component = component;
    const title = appearance?.header?.title;
    if (title) controller.setAppearance({ header: { ...controller.appearance.header, title } });
    return [controller];
  });
  return new AbstractCompositionCustomForm({
    key: item.external_id,
    forms,
    title: item.title,
    appearanceType: item.appearanceType,
    component: item.component ?? 'StepListCompositionCustomFormComopnent',
  });
}

/** Makes room at the position: what stood there and after moves one place on. */
function insertSection<T>(sections: SectionList<T>, position: number, section: SectionList<T>[number]) {
  if (sections.length < position) sections.length = position;
  sections.splice(position, 0, section);
}

/** One controller for each field of the template that the user may see. What cannot be built is left out. */
function makeControllers({ cardInitData, initData, config }: CardSectionsProps) {
  const templateFields = initData.template?.fields ?? getUniqueFieldsFromTemplate(initData.templates ?? []);
  const recordFields = new Map(cardInitData.fields.map((field) => [field.external_id, field]));
  const places = getSortFieldsObjectFromConfig({ config });
  const abilities = new Set(mainUserInfoStore.user?.abilities);
  const hidden = new Set(
    config.hideFieldsWithoutAbilities?.flatMap(({ field, ability }) => (abilities.has(ability) ? [] : field)),
  );
  return templateFields.flatMap((field) => {
    const { external_id, type } = field;
    if (hidden.has(external_id)) return [];
    const named = places[external_id];
    const item = named?.type === 'composition' ? undefined : named;
    const record = recordFields.get(external_id);
    const currentValues =
      record?.type === 'boolean'
        ? AbstractFieldBooleanFormController.convertServerValueToMyValue(record, field.config)
        : record?.values;
    try {
      const controller = convertFieldToFormController({
        alias: cardInitData.application.alias,
        config,
        currentValues,
        field,
        model_rights: cardInitData.model_rights,
        specific_date_next_contact: true,
        fieldOptions: item,
        template: initData.template ?? initData.templates?.[0],
      });
      if (!controller) throw new Error('miss controller');
      return [{ controller, field, sortOptions: item?.sortOptions }];
    } catch (error) {
      // Only the reason: the record's values are no business of a log.
      console.warn(`${type} "${external_id}" is left off the card: ${(error as Error).message}`);
      return [];
    }
  });
}

/** A card's record as controllers: the sections of its form, and groups of service fields for a screen of their own. */
export function cardConvertToSectionsFormController(props: CardSectionsProps): CardSections {
  const {
    config,
    needToExcludeNotMentionFields = false,
    additionalFieldControllers = [],
    makeBanner,
  } = props;
  const made = makeControllers(props);
  const controllers = new Map(made.map(({ controller }) => [controller.key, controller]));
  const sections: SectionList<AbstractFilterFormController> = [];
  const system: AbstractFilterFormController[] = [];
  const dates: AbstractFilterFormController[] = [];
  const others: AbstractFilterFormController[] = [];

  for (const { controller, field, sortOptions } of made) {
    if (sortOptions || !needToExcludeNotMentionFields) {
      addItemToSection({ item: controller, sections, sortOptions: sortOptions ?? UNNAMED });
    } else if (config.serviceFields?.has(field.external_id) ?? true) {
      controller.Component = 'InformationString';
      const group = field.config?.is_system_attribute ? system : field.type === 'date' ? dates : others;
      group.push(controller);
    }
  }

  const places = getSortFieldsObjectFromConfig({ config });
  for (const item of additionalFieldControllers) {
    const sortOptions = places[item.fieldOptions.external_id]?.sortOptions ?? UNNAMED;
    addItemToSection({ item, sections, sortOptions });
  }

  config.fields.forEach((row, index) => {
    row.forEach((entry, sort) => {
      if ('fieldType' in entry) {
        const item = makeBanner?.(entry);
        const block = index + FIRST_ROW;
        if (item) insertSection(sections, block, [{ item, sortOptions: { block, sort } }]);
      } else if (entry.type === 'composition') {
        const item = makeComposition(entry, controllers);
        addItemToSection({ item, sections, sortOptions: { block: COMPOSITIONS, sort: 0 } });
      }
    });
  });

  return {
    main_controllers: getSortedSectionsFromSortedSections({ sections }),
    service_controllers: [
      makeServiceGroup('system', 'Системные', system),
      makeServiceGroup('date', 'Дата', dates),
      makeServiceGroup('other', 'Остальные', others),
    ].filter(({ forms }) => forms.length > 0),
  };
}
