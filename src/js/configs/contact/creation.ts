import { application } from '@/eav/applications';
import type { StepCreationConfig } from '@/eav/creation/steps';
import { BlocksOfFieldsStore } from '@/eav/forms';
import { MultipleBlockForFieldsComponent } from '@/eav/steps';
import { creationOptions } from '../creationOptions';
import { group, step, userReference } from '../stepOptions';

const ContactStepCreationConfig: StepCreationConfig = {
  ...creationOptions,
  blocks: [
    step(MultipleBlockForFieldsComponent, [group('1', 'first_name', 'last_name'), group('2', 'main_phone')]),
  ],
};

class ContactStepCreationStore extends BlocksOfFieldsStore {
  override getEntityToCreate(mainUserId: number, onlySelected = false) {
    return { ...super.getEntityToCreate(mainUserId, onlySelected), answerable: [userReference(mainUserId)] };
  }
}

application('contact', {
  stepCreation: {
    config: ContactStepCreationConfig,
    customStore: (props) => new ContactStepCreationStore(props),
    componentWrapper: 'modal',
  },
});
