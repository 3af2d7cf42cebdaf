import { application } from '@/eav/applications';
import type { StepCreationConfig } from '@/eav/creation/steps';
import { MultipleBlockForFieldsComponent } from '@/eav/steps';
import { Color } from '@/theme';
import { creationOptions } from '../creationOptions';
import { step, stepOptions } from '../stepOptions';
import { BidStepCreationStore } from './BidStepCreationStore';

/** The single block only lists the fields. The store distributes them over the steps. */
const BidStepCreationConfig: StepCreationConfig = {
  ...stepOptions,
  blocks: [
    step(MultipleBlockForFieldsComponent, [
      { external_id: 'agent', component: 'StepRelationComponent' },
      {
        external_id: 'client',
        component: 'StepRelationComponent',
        special_items: creationOptions.defaultSectionItems,
      },
      { external_id: 'need', component: 'StepStaticRelationComponent' },
      { external_id: 'type_client', component: 'StepCategoryComponent' },
      { external_id: 'category_realty', component: 'StepStaticRelationComponent' },
      { external_id: 'ad_channel', component: 'StepRelationComponent' },
      { external_id: 'external_kicker', component: 'StepRelationComponent' },
      { external_id: 'kicker', component: 'StepRelationComponent' },
      {
        external_id: 'cv_kicker_percent',
        component: 'StepNumberComponent',
        appearance: { containerStyle: { backgroundColor: Color.background.secondary } },
      },
      {
        external_id: 'note',
        component: 'StepTextComponent',
        appearance: { placeholder: 'Опишите ситуацию по работе с клиентом' },
      },
    ]),
  ],
};

application('bid', {
  stepCreation: {
    config: BidStepCreationConfig,
    customStore: (props) => new BidStepCreationStore(props),
    componentWrapper: 'fullScreen',
  },
});
