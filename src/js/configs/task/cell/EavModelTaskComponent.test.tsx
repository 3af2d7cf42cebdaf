import { fireEvent, render, screen } from '@testing-library/react';
import { aRecord, initDataOf } from '../../../../../local-platform/samples';
import { EavTask } from '../EavTask';
import { taskServiceInit } from '../TaskServiceInit';
import { EavModelTaskComponent } from './EavModelTaskComponent';

test('a press shows at once, and a second one does nothing, also before the states are known', () => {
  taskServiceInit.setInitData(initDataOf('task'));
  const task = new EavTask(aRecord('task'), taskServiceInit.statesByCode);
  const asked = jest.spyOn(taskServiceInit, 'statesKnown').mockReturnValue(new Promise(() => {}));
  render(<EavModelTaskComponent task={task} />);
  fireEvent.click(screen.getByRole('checkbox'));
  expect(screen.getByLabelText('Сохраняется')).toBeTruthy();
  fireEvent.click(screen.getByRole('checkbox'));
  expect(asked).toHaveBeenCalledTimes(1);
});
