import { application } from '@/eav/applications';
import type { StepCreationConfig } from '@/eav/creation/steps';
import { creationOptions } from '../creationOptions';
import { fieldSteps } from '../stepOptions';
import { OrderMarketingStepCreationStore } from './OrderMarketingStepCreationStore';

const OrderMarketingStepCreationConfig: StepCreationConfig = {
  ...creationOptions,
  fieldsWithoutCheckingDisabledProperty: new Set(['desired_market_at']),
  blocks: fieldSteps(
    { external_id: 'marketing_relation', component: 'StepRelationComponent' },
    { external_id: 'type_service', component: 'StepCategoryComponent', appearance: { numColumns: 1 } },
    { external_id: 'name', component: 'StepTextComponent', appearance: { placeholder: 'Введите название' } },
    { external_id: 'type_layout', component: 'StepCategoryComponent' },
    {
      external_id: 'om_note',
      component: 'StepTextComponent',
      appearance: { placeholder: 'Введите примечание' },
    },
    { external_id: 'desired_market_at', component: 'StepDateComponent', formOptions: { type: 'datetime' } },
  ),
};

application('order-marketing', {
  stepCreation: {
    config: OrderMarketingStepCreationConfig,
    customStore: (props) => new OrderMarketingStepCreationStore(props),
    componentWrapper: 'fullScreen',
  },
});
