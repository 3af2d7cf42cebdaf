import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { NetworkService } from '@/services/network';
import { aRecord, initDataOf } from '../../../../../local-platform/samples';
import { EavModelTaskListModel } from '../EavModelTaskListModel';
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

test('a task stays ticked off in a list that was loaded again before the platform had changed it', async () => {
  taskServiceInit.setInitData(initDataOf('task'));
  const read = () => new EavTask(aRecord('task'), taskServiceInit.statesByCode);
  let answer = (_: object) => {};
  const answered = new Promise<object>((resolve) => {
    answer = resolve;
  });
  jest.spyOn(taskServiceInit, 'statesKnown').mockResolvedValue();
  jest.spyOn(NetworkService.prototype, 'fetch').mockReturnValue(answered);
  const { rerender } = render(<EavModelTaskComponent task={read()} />);
  fireEvent.click(screen.getByRole('checkbox'));
  rerender(<EavModelTaskComponent task={read()} />);
  answer({});
  await waitFor(() => expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('true'));
});

test('a task that is ticked off in one list is ticked in the section of a card, too', async () => {
  taskServiceInit.setInitData(initDataOf('task'));
  jest.spyOn(taskServiceInit, 'statesKnown').mockResolvedValue();
  jest.spyOn(NetworkService.prototype, 'fetch').mockResolvedValue({});
  const section = new EavModelTaskListModel({ relation_alias: 'bid', relation_id: 1 });
  section.addRecord(aRecord('task'));
  const stop = section.watch();
  render(<EavModelTaskComponent task={new EavTask(aRecord('task'), taskServiceInit.statesByCode)} />);
  fireEvent.click(screen.getByRole('checkbox'));
  await waitFor(() => expect(section.tasks[0]!.isCompleted).toBe(true));
  stop();
});
