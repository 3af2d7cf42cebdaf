import { AbstractFilterFieldPhoneFormController } from '@/eav/forms';
import { AbstractFilterFieldAddressFormController } from './address/AbstractFilterFieldAddressFormController';
import { AbstractFilterFieldBooleanFormController } from './boolean/AbstractFilterFieldBooleanFormController';
import { AbstractFilterFieldDateFormController } from './date/AbstractFilterFieldDateFormController';
import { AbstractFilterFieldMarkerFormController } from './marker/AbstractFilterFieldMarkerFormController';
import { AbstractFilterFieldNumberFormController } from './number/AbstractFilterFieldNumberFormController';
import {
  AbstractFilterFieldCategoryFormController,
  AbstractFilterFieldStatusFormController,
} from './options';
import { AbstractFilterFieldRelationFormController } from './relation/AbstractFilterFieldRelationFormController';
import { registerFilterFields } from './store';
import { AbstractFieldTextFormController } from './text/AbstractFieldTextFormController';

registerFilterFields({
  marker: {
    Controller: AbstractFilterFieldMarkerFormController,
    Component: 'StandardFilterMarkerComponent',
  },
  address: {
    Controller: AbstractFilterFieldAddressFormController,
    Component: 'StandardFilterAddressComponent',
  },
  relation: {
    Controller: AbstractFilterFieldRelationFormController,
    Component: 'TextRelationFilterComponent',
  },
  category: {
    Controller: AbstractFilterFieldCategoryFormController,
    Component: 'WrapSelectableChipsFilterCategoryComponent',
  },
  status: {
    Controller: AbstractFilterFieldStatusFormController,
    Component: 'WrapSelectableChipsFilterStatusComponent',
  },
  date: { Controller: AbstractFilterFieldDateFormController, Component: 'StandardFilterDateComponent' },
  boolean: {
    Controller: AbstractFilterFieldBooleanFormController,
    Component: 'WrapSelectableChipsFilterBooleanComponent',
  },
  text: { Controller: AbstractFieldTextFormController, Component: 'StandartFilterTextComponent' },
  number: { Controller: AbstractFilterFieldNumberFormController, Component: 'StandartFilterNumberComponent' },
  phone: { Controller: AbstractFilterFieldPhoneFormController, Component: 'StandardFilterPhoneComponent' },
});
