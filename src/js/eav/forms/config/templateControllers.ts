import type { EavRecord, FieldRecord, InitData } from '@/eav/model';
import { reportFault } from '@/services/analytics';
import { AbstractFieldBooleanFormController } from '../controllers/AbstractFieldBooleanFormController';
import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import { convertFieldToFormController, type FieldToControllerProps } from './convertFieldToFormController';
import { getUniqueFieldsFromTemplate } from './sections';
import type { FieldConfigItem, FieldDefaultsConfig } from './types';

type Templates = Pick<InitData, 'template' | 'templates'>;

/** The fields of the one template, or those of all templates, each external id once. */
const templateFields = ({ template, templates }: Templates): FieldRecord[] =>
  getUniqueFieldsFromTemplate(templates ?? (template ? [template] : []));

/** A form that creates leaves disabled fields out, but for those that its configuration asks for. */
export const isOfferedOnCreation = (field: FieldRecord, config: FieldDefaultsConfig): boolean =>
  !field.config?.disabled || Boolean(config.fieldsWithoutCheckingDisabledProperty?.has(field.external_id));

/** Reads a record's values for the fields of its template, as their controllers take them. */
export function recordValues({ fields }: Pick<EavRecord, 'fields'>) {
  const byId = new Map(fields.map((field) => [field.external_id, field]));
  return ({ external_id, config }: FieldRecord): unknown[] | undefined => {
    const held = byId.get(external_id);
    return held?.type === 'boolean'
      ? AbstractFieldBooleanFormController.convertServerValueToMyValue(held, config)
      : held?.values;
  };
}

/** A field that cannot be built must not break the page. */
function handleConvertController({ field, error }: { field: FieldRecord; error: unknown }) {
  reportFault(`${field.type} "${field.label}" is left off the form`, error);
}

interface TemplateControllersProps
  extends Pick<FieldToControllerProps, 'alias' | 'model_rights' | 'specific_date_next_contact'> {
  initData: Templates;
  config: FieldDefaultsConfig;
  /** Which fields get a controller; all when absent. */
  isWanted?: (field: FieldRecord) => boolean;
  /** What a field starts with. */
  valuesOf: (field: FieldRecord) => unknown[] | undefined;
  /** The page's settings for a field. */
  itemOf: (field: FieldRecord) => FieldConfigItem | undefined;
}

/** A controller for each wanted field of an application, by external id and in the order of its templates. */
export function makeTemplateControllers(
  props: TemplateControllersProps,
): Map<string, AbstractFilterFormController> {
  const { initData, isWanted = () => true, valuesOf, itemOf, ...shared } = props;
  const template = initData.template ?? initData.templates?.[0];
  const controllers = new Map<string, AbstractFilterFormController>();
  for (const field of templateFields(initData).filter(isWanted)) {
    try {
      const own = { field, currentValues: valuesOf(field), fieldOptions: itemOf(field) };
      const controller = convertFieldToFormController({ ...shared, ...own, template });
      if (!controller) throw new Error('miss controller');
      controllers.set(field.external_id, controller);
    } catch (error) {
      handleConvertController({ field, error });
    }
  }
  return controllers;
}
