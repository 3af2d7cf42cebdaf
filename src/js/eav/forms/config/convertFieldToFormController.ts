import { type EavFieldType, type EavRecord, mainValue, type ValueItems, valuesOf } from '@/eav/model';
import { RelationItemsNetworkService, TUsersAliasesMap } from '@/eav/relations';
import { AppRoutesDictionary } from '@/services/navigation';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { AbstractFieldAddressFormController } from '../controllers/AbstractFieldAddressFormController';
import { AbstractFieldBooleanFormController } from '../controllers/AbstractFieldBooleanFormController';
import { AbstractFieldCategoryFormController } from '../controllers/AbstractFieldCategoryFormController';
import {
  AbstractFieldDateFormController,
  type IDateFieldValue,
  readDateRange,
} from '../controllers/AbstractFieldDateFormController';
import { AbstractFieldDateWithTextValue } from '../controllers/AbstractFieldDateWithTextValue';
import { AbstractFieldImageFormController } from '../controllers/AbstractFieldImageFormController';
import { AbstractFieldJsonFormController } from '../controllers/AbstractFieldJsonFormController';
import { AbstractFieldMoneyFormController } from '../controllers/AbstractFieldMoneyFormController';
import { AbstractFieldNumberFormController } from '../controllers/AbstractFieldNumberFormController';
import { AbstractFieldPhoneFormController } from '../controllers/AbstractFieldPhoneFormController';
import {
  AbstractFieldRelationFormController,
  type RelationRecord,
} from '../controllers/AbstractFieldRelationFormController';
import { AbstractFieldStatusFormController } from '../controllers/AbstractFieldStatusFormController';
import { AbstractFieldTextFormController } from '../controllers/AbstractFieldTextFormController';
import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import type { ChoiceItem } from '../controllers/choice';
import type { FieldViewName } from '../fieldViews';
import type { FieldAppearance, FormOptions, FormProps } from '../formProps';
import { JsonItem } from '../values/JsonItem';
import { MoneyValue } from '../values/MoneyValue';
import { ObservableImage } from '../values/ObservableImage';
import {
  booleanSections,
  type ChoiceSectionsProps,
  categorySections,
  relationSections,
} from './choiceSections';
import { type ConverterProps, getDefaultPropsForConverter } from './getDefaultPropsForConverter';
import { numberInputProps } from './numberInputProps';
import type { FieldConfigItem } from './types';

export interface FieldToControllerProps extends Omit<ConverterProps, 'fieldConfigOptions'> {
  /** The record's values of the field; absent for a new one. Those of a boolean field are options already. */
  currentValues?: unknown[];
  model_rights?: EavRecord['model_rights'];
  /** Makes the next contact's date ask for the last one's result. */
  specific_date_next_contact?: boolean;
  fieldOptions?: FieldConfigItem;
}

interface Given extends ChoiceSectionsProps {
  formProps: FormProps;
  values: unknown[] | undefined;
  timezone: string;
  isNextContact: boolean;
  viewOr: (name: FieldViewName) => FieldViewName;
}

type Build = (given: Given) => AbstractFilterFormController;

const withAppearance = (formProps: FormProps, appearance: FieldAppearance): FormProps => ({
  ...formProps,
  appearance: { ...formProps.appearance, ...appearance },
});

const withReference = (
  formProps: FormProps,
  facadeApplication: FormOptions['facadeApplication'],
  needToDownloadNewItems?: boolean,
): FormProps => ({
  ...formProps,
  formOptions: { ...formProps.formOptions, facadeApplication },
  fieldOptions: { ...formProps.fieldOptions, needToDownloadNewItems },
});

const text: Build = ({ formProps, values, viewOr }) =>
  new AbstractFieldTextFormController({
    formProps,
    storeProps: { selectedItems: valuesOf({ values }).map(({ value }) => ({ value: String(value ?? '') })) },
    Component: viewOr('StandardTextComponent'),
  });

const number: Build = ({ formProps, values, viewOr }) =>
  new AbstractFieldNumberFormController({
    formProps: withAppearance(formProps, {
      alwaysShowHeader: true,
      numberTextInputProps: numberInputProps(formProps),
    }),
    storeProps: { value: String(mainValue<'decimal'>({ values })?.value ?? '').replace('.', ',') },
    Component: viewOr('StandardNumberComponent'),
  });

const date: Build = ({ formProps, values = [], timezone, isNextContact, viewOr }) => {
  const dates = values as IDateFieldValue[];
  if (isNextContact) {
    const Component = viewOr('StandardFieldDateWithTextComponent');
    const storeProps = readDateRange(dates[0] ?? {}, timezone);
    return new AbstractFieldDateWithTextValue(
      { formProps, storeProps, Component },
      { external_id: 'result_last_contact' },
    );
  }
  return new AbstractFieldDateFormController({
    formProps,
    storeProps: { selectedItems: dates, mainUserTimeZone: timezone },
    Component: viewOr('StandardDateComponent'),
  });
};

const relation: Build = (given) => {
  const { formProps, settings, values = [], viewOr } = given;
  const facade = settings?.reference_able_types?.[0]?.facade_application;
  const isStatic = Array.isArray(settings?.options);
  const props = withReference(formProps, isStatic ? facade : undefined, !isStatic);
  const canBeOpened =
    facade !== undefined && (AppRoutesDictionary.has(facade) || TUsersAliasesMap.has(facade));
  return new AbstractFieldRelationFormController({
    formProps: props,
    storeProps: { sections: relationSections(given), selectedItems: values as RelationRecord[] },
    networkProps: isStatic
      ? undefined
      : {
          itemsHelper: new RelationItemsNetworkService({ fieldOptions: props.fieldOptions }),
          parseJSON: () => [],
        },
    Component: viewOr(canBeOpened ? 'WithActionRelationFieldComponent' : 'InlineRelationComponent'),
  });
};

const boolean: Build = (given) => {
  const { formProps, values = [], viewOr } = given;
  const storeProps = { sections: booleanSections(given), selectedItems: values as ChoiceItem[] };
  const controller = new AbstractFieldBooleanFormController({ formProps, storeProps });
  controller.Component = viewOr(
    controller.isUiAsSwitch() ? 'SwitchBooleanComponent' : 'ModalizeBooleanComponent',
  );
  return controller;
};

const asJsonText = (item: unknown) =>
  new JsonItem({
    item,
    getTitle: (value) => JSON.stringify(value),
    getModalizeItem: (value) => ({ title: JSON.stringify(value) }),
  });

const builders: Record<EavFieldType, Build> = {
  text,
  string: text,
  email: text,
  decimal: number,
  integer: number,
  date,
  relation,
  boolean,
  status: ({ formProps, settings, values = [], viewOr }) =>
    new AbstractFieldStatusFormController({
      formProps,
      initValues: values as ValueItems['status'][],
      statuses: (settings?.list ?? []) as ValueItems['status'][],
      Component: viewOr('HorizontalStatusComponent'),
    }),
  category: (given) =>
    new AbstractFieldCategoryFormController({
      formProps: withReference(
        given.formProps,
        given.settings?.reference_able_types?.[0]?.facade_application,
      ),
      storeProps: { sections: categorySections(given), selectedItems: (given.values ?? []) as ChoiceItem[] },
      Component: given.viewOr('ModalizeFieldCategoryComponent'),
    }),
  money: ({ formProps, config, external_id, values, viewOr }) => {
    const withoutCurrency = config?.fieldsWithoutCurrency?.has(external_id);
    const money = values && valuesOf<'money'>({ values });
    const empty = { currency: MoneyValue.getEmptyCurrency() };
    return new AbstractFieldMoneyFormController({
      formProps: withAppearance(formProps, { alwaysShowHeader: true }),
      storeProps: { values: withoutCurrency ? money?.map((value) => ({ ...value, ...empty })) : money },
      Component: viewOr('StandardMoneyComponent'),
    });
  },
  image: ({ formProps, values = [], viewOr }) =>
    new AbstractFieldImageFormController({
      formProps,
      storeProps: {
        selectedItems: (values as ValueItems['image'][]).map((value) =>
          ObservableImage.fromServerValue({ value }),
        ),
      },
      Component: viewOr('StandardImageFieldComponent'),
    }),
  address: ({ formProps, values = [], viewOr }) =>
    new AbstractFieldAddressFormController({
      formProps,
      storeProps: {
        selectedItems: (values as ValueItems['address'][]).map((value) =>
          AbstractFieldAddressFormController.convertAddressValueToIResultLocationByGeocode({ value }),
        ),
      },
      Component: viewOr('StandardAddressComponent'),
    }),
  phone: ({ formProps, values = [], viewOr }) =>
    new AbstractFieldPhoneFormController({
      formProps,
      storeProps: { selectedItems: values as ValueItems['phone'][] },
      Component: viewOr('StandardPhoneComponent'),
    }),
  json: ({ formProps, values = [], item, viewOr }) =>
    new AbstractFieldJsonFormController({
      formProps,
      storeProps: { selectedItems: values },
      parseValue: item?.parseValue ?? asJsonText,
      Component: viewOr('StandardJsonComponent'),
    }),
};

/** Creates the controller of a template's field. Undefined for an unknown type. */
export function convertFieldToFormController(
  props: FieldToControllerProps,
): AbstractFilterFormController | undefined {
  const {
    field,
    config,
    currentValues,
    fieldOptions: item,
    model_rights,
    specific_date_next_contact,
  } = props;
  const formProps = getDefaultPropsForConverter({ ...props, fieldConfigOptions: item });
  if (model_rights?.edit === 0) formProps.formOptions.editable = false;
  return builders[field.type]?.({
    formProps,
    config,
    item,
    external_id: field.external_id,
    settings: field.config?.settings,
    values: currentValues,
    timezone: mainUserInfoStore.timezone,
    isNextContact: Boolean(specific_date_next_contact) && field.external_id === 'date_next_contact',
    viewOr: (name) => item?.component ?? name,
  });
}
