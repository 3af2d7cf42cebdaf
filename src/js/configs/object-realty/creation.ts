/*
 * Registers the step-by-step creation of an object as a side effect of importing this module. The
 * config says which fields exist and which component draws each of them, and the custom store
 * looks them up by id to build the steps. An id used by the store therefore has to match one in
 * the config.
 */
import { application } from '@/eav/applications';
import type { StepCreationConfig } from '@/eav/creation/steps';
import { MultipleBlockForFieldsComponent } from '@/eav/steps';
import { shownAs } from '../blockEntries';
import { idSet } from '../cardOptions';
import { step, stepOptions } from '../stepOptions';
import { ObjectRealtyDefaultFields, ObjectRealtyGeneralFields } from './blocks';
import { objectRealtyAlias } from './constants';
import { ObjectRealtyStepCreationStore } from './form/ObjectRealtyStepCreationStore';

/** The single block only lists the fields and groups. The store distributes them over the steps. */
const ObjectRealtyStepCreationConfig: StepCreationConfig = {
  ...stepOptions,
  fieldsWithoutCheckingDisabledProperty: idSet('is_module_sn_24'),
  blocks: [
    step(MultipleBlockForFieldsComponent, [
      ...ObjectRealtyDefaultFields,
      ...ObjectRealtyGeneralFields,
      shownAs('bid', 'StepRelationComponent'),
      shownAs('type_deal', 'StepStaticRelationComponent'),
      shownAs('category_realty', 'StepStaticRelationComponent'),
      shownAs('address', 'StepAddressComponent', 'Расположение'),
    ]),
  ],
};

application(objectRealtyAlias, {
  stepCreation: {
    config: ObjectRealtyStepCreationConfig,
    // Uses create because the constructor alone runs neither init nor postInit, and the form would
    // have no steps and no preselected values.
    customStore: (props) => ObjectRealtyStepCreationStore.create(props),
    componentWrapper: 'fullScreen',
  },
});
