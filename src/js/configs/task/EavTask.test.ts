/** @jest-environment node */
import { localNotifyService } from '@/services/toasts';
import { dayjs } from '@/utils/dates';
import { aRecord, initDataOf } from '../../../../local-platform/samples';
import { signedInPlatform } from '../../../../test/unit/platform';
import { EavModelTaskListModel } from './EavModelTaskListModel';
import { EavTask } from './EavTask';
import { TaskCompleteNL } from './requests';
import { taskServiceInit } from './TaskServiceInit';

const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
const now = dayjs('2024-03-05T09:00:00Z');
taskServiceInit.setInitData(initDataOf('task'));
const { statesByCode } = taskServiceInit;

test.each([
  { values: {}, is: { isCompleted: false, isOverdue: false, isRelatedWithBid: false } },
  { values: { state: 502, finish_date_planned: -1 }, is: { isCompleted: true, isOverdue: true } },
  { values: { state: 501, finish_date_planned: 1 }, is: { isCompleted: false, isOverdue: false } },
  { values: { model_related: { alias: 'bid', id: 5 } }, is: { isRelatedWithBid: true } },
  { values: { model_related: { alias: 'deal', id: 5 } }, is: { isRelatedWithBid: false } },
])('a task with $values is $is', ({ values, is }) => {
  expect(new EavTask(aRecord('task', values), statesByCode, now)).toMatchObject(is);
  expect(new EavTask(aRecord('task', values), new Map(), now).isCompleted).toBe(false);
});

test('without the states nothing is sent, and the user is told', async () => {
  const platform = await signedInPlatform();
  const network = new TaskCompleteNL({ statesByCode: new Map() });
  await expect(network.completeTask({ taskId: 1 })).rejects.toBeDefined();
  expect(toast).toHaveBeenCalledTimes(1);
  expect(platform.control.requests('/api/eav/task/1')).toHaveLength(0);
});

test('the tasks of a record stand by when they are due, a new one among them', async () => {
  await signedInPlatform();
  const model = new EavModelTaskListModel({ relation_alias: 'bid', relation_id: 14 });
  await model.handleDownloadPage({ offset: 0 });
  expect(model.count).toBe(3);
  const dueOf = () => model.tasks.map(({ finish_date_planned }) => finish_date_planned.valueOf());
  model.addRecord(aRecord('task', { id: 9000, finish_date_planned: -400 }));
  expect(dueOf()).toEqual(dueOf().sort((a, b) => a - b));
  expect([model.count, model.tasks[0]!.id]).toEqual([4, 9000]);
});
