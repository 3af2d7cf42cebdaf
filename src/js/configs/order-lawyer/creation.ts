import { application } from '@/eav/applications';
import type { StepCreationConfig } from '@/eav/creation/steps';
import { BlocksOfFieldsStore } from '@/eav/forms';
import { fieldSteps, stepOptions, userReference } from '../stepOptions';
import { orderLawyerAlias } from './constants';

const OrderLawyerStepCreationConfig: StepCreationConfig = {
  ...stepOptions,
  blocks: fieldSteps(
    { external_id: 'model', component: 'StepRelationComponent' },
    {
      external_id: 'lawyer',
      component: 'StepRelationComponent',
      specificOptions: { subtitle_external_id: 'phone' },
    },
    { external_id: 'serviceType', component: 'StepCategoryComponent', appearance: { numColumns: 1 } },
    { external_id: 'contract_date', component: 'StepDateComponent' },
    {
      external_id: 'note',
      component: 'StepTextComponent',
      appearance: { placeholder: 'Введите примечание' },
    },
    { external_id: 'executionDate', component: 'StepDateComponent', formOptions: { type: 'datetime' } },
  ),
};

class OrderLawyerStepCreationStore extends BlocksOfFieldsStore {
  override getEntityToCreate(mainUserId: number, onlySelected = false) {
    return { ...super.getEntityToCreate(mainUserId, onlySelected), customer: userReference(mainUserId) };
  }
}

application(orderLawyerAlias, {
  stepCreation: {
    config: OrderLawyerStepCreationConfig,
    customStore: (props) => new OrderLawyerStepCreationStore(props),
    componentWrapper: 'fullScreen',
  },
});
