import type { EavRecord, InitData } from '@/eav/model';
import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import { getOnePageDefaultValues } from './defaultValues';
import {
  addItemToSection,
  getSortedSectionsFromSortedSections,
  getSortFieldsObjectFromConfig,
  placedField,
  type SectionList,
  UNNAMED,
} from './sections';
import { isOfferedOnCreation, makeTemplateControllers, recordValues } from './templateControllers';
import type { FormGeneratorConfig } from './types';

interface CreationSectionsProps {
  config: FormGeneratorConfig;
  /** The application's init data. */
  props: Pick<InitData, 'application' | 'template' | 'templates'>;
  dontNeedToCheckDisabled?: boolean;
  /** A record whose values the fields start with. */
  cardInitData?: Pick<EavRecord, 'fields'>;
  /** The values to start with, by external id; they come before the record's values and the defaults. */
  preFilledValues?: ReadonlyMap<string, unknown[]>;
}

/** The fields of a form of one page, in the sections that the rows of its configuration make. */
export function creationConverterToSectionsFormController({
  config,
  props: initData,
  dontNeedToCheckDisabled = false,
  cardInitData,
  preFilledValues,
}: CreationSectionsProps): AbstractFilterFormController[][] {
  const places = getSortFieldsObjectFromConfig({ config });
  const startValues = cardInitData ? recordValues(cardInitData) : getOnePageDefaultValues;
  const controllers = makeTemplateControllers({
    alias: initData.application.alias,
    initData,
    config,
    isWanted: (field) =>
      Boolean(places[field.external_id] || config.includeFieldsWithoutMatchingInConfig) &&
      (dontNeedToCheckDisabled || isOfferedOnCreation(field, config)),
    valuesOf: (field) => preFilledValues?.get(field.external_id) ?? startValues(field),
    itemOf: ({ external_id }) => placedField(places, external_id),
  });
  const sections: SectionList<AbstractFilterFormController> = [];
  for (const [external_id, item] of controllers) {
    addItemToSection({ item, sections, sortOptions: places[external_id]?.sortOptions ?? UNNAMED });
  }
  return getSortedSectionsFromSortedSections({ sections });
}
