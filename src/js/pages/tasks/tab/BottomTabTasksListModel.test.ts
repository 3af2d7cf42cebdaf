/** @jest-environment node */

import { TaskCompleteNL, taskServiceInit } from '@/configs/task';
import { stepsAt } from '@/services/session/steps';
import { localNotifyService } from '@/services/toasts';
import { signedInPlatform } from '../../../../../test/unit/platform';
import { BottomTabTasksListModel } from './BottomTabTasksListModel';

jest.mock('@/services/toasts', () => ({ localNotifyService: { showError: async () => {} } }));

let control: Awaited<ReturnType<typeof signedInPlatform>>['control'];
let model: BottomTabTasksListModel;

beforeEach(async () => {
  ({ control } = await signedInPlatform());
  await taskServiceInit.init();
  model = new BottomTabTasksListModel(taskServiceInit);
});

const ids = () => model.listNL.data.map(({ id }) => id);

async function loadTheRest() {
  for (let page = 0; page < 20 && !model.listNL.isAllLoaded; page++) await model.nextPage();
}

test.each([3, 10])('with %d tasks ticked off, further pages skip none and repeat none', async (done) => {
  await model.init();
  const tab = model.currentTab!;
  const { my_total } = taskServiceInit.statistics;
  expect(my_total).toBeGreaterThan(10);
  expect(tab.title).toBe(`Мои (${my_total})`);

  for (const task of model.listNL.data.slice(0, done)) {
    await new TaskCompleteNL(taskServiceInit).completeTask({ taskId: task.id });
    model.onChangeTaskState({ task, state: 'complete' });
  }
  await loadTheRest();
  expect([tab.total, ids().length, new Set(ids()).size]).toEqual([my_total - done, my_total, my_total]);
});

test('a tab that is left while it loads gives the next one neither its tasks nor its count', async () => {
  await model.init();
  const [mine, delegated] = model.tabs;
  const totals = model.tabs.map(({ total }) => total);
  const [task] = model.listNL.data;
  control.answer('/task/search', { delay: 50 });
  const slow = model.refresh();
  await model.onChangeTab(delegated!);
  const shown = ids();
  await slow;
  model.onChangeTaskState({ task: task!, state: 'complete' });

  expect([ids(), model.failureText, mine!.selected]).toEqual([shown, undefined, false]);
  expect(shown).not.toContain(task!.id);
  expect(model.tabs.map(({ total }) => total)).toEqual(totals);
});

test('a task ticked off before a look at the other tab stays so, though the list was read before the platform knew', async () => {
  await model.init();
  const [mine, delegated] = model.tabs;
  const [task] = model.listNL.data;
  const { total } = mine!;
  await model.onChangeTab(delegated!);
  await model.onChangeTab(mine!);
  for (const _row of [1, 2]) model.onChangeTaskState({ task: task!, state: 'complete' });
  expect([model.listNL.data[0]!.isCompleted, mine!.total]).toEqual([true, total - 1]);
});

test('tabs that did not come are asked for by a pull, and a failed pull keeps the tasks', async () => {
  control.answer('/task/details', 500);
  await model.init();
  expect([model.tabs, model.failureText]).toEqual([[], 'Проблемы на сервере']);
  await model.refresh();
  expect([ids().length, model.failureText]).toEqual([10, undefined]);
  control.answer('/task/search', 'offline');
  await model.refresh();
  expect(ids()).toHaveLength(10);
});

test('nothing of a user’s tasks outlives the sign-out', () => {
  for (const step of stepsAt('services') ?? []) step();
  const { initData, statesByCode, statistics } = taskServiceInit;
  expect([initData, statesByCode.size, statistics.my_total]).toEqual([undefined, 0, 0]);
});

test('totals that come late do not bring back what was ticked off in a tab that was left meanwhile', async () => {
  await model.init();
  const [mine, delegated] = model.tabs;
  const release = control.hold('/task/details');
  const update = model.update();
  await model.listNL.renewal;
  model.onChangeTaskState({ task: model.listNL.data[0]!, state: 'complete' });
  const { total } = mine!;
  control.answer('/task/search', { delay: 100 });
  const change = model.onChangeTab(delegated!);
  release();
  await update;
  expect(mine!.total).toBe(total);
  await change;
});

test('who comes back is not told when only the totals of the tabs cannot be read again', async () => {
  await model.init();
  const told = jest.spyOn(localNotifyService, 'showError');
  control.answer('/task/details', 500);
  await model.update();
  expect([control.statuses('/task/details').at(-1), told.mock.calls]).toEqual([500, []]);
});
