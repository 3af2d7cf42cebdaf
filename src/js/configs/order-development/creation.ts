import { application } from '@/eav/applications';
import type { StepCreationConfig } from '@/eav/creation/steps';
import { FlatlistBlockForFieldsComponent } from '@/eav/steps';
import { group, step, stepOptions } from '../stepOptions';

const OrderDevelopmentModelCreationConfig: StepCreationConfig = {
  ...stepOptions,
  title: 'Создать заказ',
  blocks: [
    step(FlatlistBlockForFieldsComponent, [
      { external_id: 'name' },
      group('Заказ в разработку', 'director', 'responsible'),
      group('composition_2', 'priority', 'finish_pln_at'),
      { external_id: 'note' },
      group('composition_3', 'type_project', 'team'),
    ]),
  ],
};

application('order-development', {
  stepCreation: { config: OrderDevelopmentModelCreationConfig, componentWrapper: 'fullScreen' },
});
