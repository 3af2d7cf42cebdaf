import {
  AbstractFieldNumberFormController,
  AbstractFilterFormController,
  type FieldViewName,
  fieldView,
} from '@/eav/forms';
import { CrashAnalyticsService } from '@/services/analytics';
import { StepNumberComponent } from './inputs/StepNumberComponent';
import './stepViews';

test.each<FieldViewName>([
  'StepRelationComponent',
  'StepWithoutCreateRelationComponent',
  'StepStaticRelationComponent',
  'StepCategoryComponent',
  'StepCustomItemPickerComponent',
  'StepDateComponent',
  'StepFileComponent',
  'StepTextComponent',
  'FormResultComponent',
])('a number that is to be shown by %s gets a view of its own, and is reported', (name) => {
  const report = jest
    .spyOn(CrashAnalyticsService, 'reportError')
    .mockReset()
    .mockImplementation(() => {});
  const props = AbstractFilterFormController.getRandomConstructorProps({ key: name });
  const number = new AbstractFieldNumberFormController({ ...props, storeProps: {} });
  expect(fieldView(name, number)).toBe(StepNumberComponent);
  expect(report).toHaveBeenCalledTimes(1);
});
