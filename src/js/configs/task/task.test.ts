/** @jest-environment node */

import { StackSectionsItemsStore } from '@/components/selection';
import { EAVInitApplicationData, type EavRecord, terms } from '@/eav/model';
import { EavCardDataNetworkLayer, EavModelEditNetworkLayer, EavSearchListNetworkLayer } from '@/eav/requests';
import { BottomTabDotIndicatorService } from '@/services/navigation';
import { session } from '@/stores/mainUser';
import { signedInPlatform } from '../../../../test/unit/platform';
import { EEavTaskState } from './constants';
import { TaskCardModel } from './TaskCardModel';
import { TaskServiceInit, taskServiceInit } from './TaskServiceInit';

const { active, completed } = EEavTaskState;
const badge = jest.spyOn(BottomTabDotIndicatorService, 'setDotIndicator').mockImplementation();
let platform: Awaited<ReturnType<typeof signedInPlatform>>;

beforeEach(async () => {
  platform = await signedInPlatform();
  await taskServiceInit.init();
});

const stateId = (code: EEavTaskState) => taskServiceInit.statesByCode.get(code)!;

async function openTask(code: EEavTaskState): Promise<EavRecord> {
  const filters = [terms('state', [stateId(code)]), terms('responsible', [{ special: 'myself' }])];
  const found = await new EavSearchListNetworkLayer({ app: 'task', limit: 1 }).search({ filters });
  return (await new EavCardDataNetworkLayer().fetchModel({ alias: 'task', id: found.data[0]!.id })).data;
}

const cardOf = (record: EavRecord) =>
  new TaskCardModel(record, new EAVInitApplicationData(taskServiceInit.initData!));

test('the tab shows how many tasks there are, and goes on showing it when the platform fails', async () => {
  const { today, overdue, my_total } = taskServiceInit.statistics;
  expect(my_total).toBeGreaterThan(0);
  expect(badge).toHaveBeenLastCalledWith({
    tab: 'TASK',
    visible: true,
    badge: `${today} (${overdue}) / ${my_total}`,
  });
  platform.control.answer('/task/statistics', 500);
  await taskServiceInit.updateTaskStatistics();
  expect(taskServiceInit.statistics.my_total).toBe(my_total);
});

test('a task is completed and opened again', async () => {
  const record = await openTask(active);
  const model = cardOf(record);
  expect(model).toMatchObject({ isCompleted: false, hideHeader: true });
  expect(model.status.getGradientColor()[0]).toBe('rgba(33, 94, 206, 1)');

  await new EavModelEditNetworkLayer({ alias: 'task', cardId: String(record.id) }).updateCard({
    entity: { state: stateId(completed) },
  });
  const options = taskServiceInit.initData!.templates![0]!.fields.find(
    ({ external_id }) => external_id === 'state',
  )!.config!.settings!.options!;
  const store = new StackSectionsItemsStore({
    sections: [{ key: 'static_items', data: options }],
    selectedItems: [options[0]!],
    getKey: ({ id }) => String(id),
  });
  model.toggleCompleted({ store: { mapFields: new Map([['state', { store }]]) } });
  expect(model.isCompleted).toBe(true);
  expect(model.status.getGradientColor()[0]).toBe('rgba(8, 126, 49, 1)');
  expect(store.selectedItems).toMatchObject([{ code: completed }]);

  const reloaded = await new EavCardDataNetworkLayer().fetchModel({ alias: 'task', id: record.id });
  expect(cardOf(reloaded.data).isCompleted).toBe(true);
});

test.each([
  ['asks for the states', () => {}],
  ['waits for them', (service: TaskServiceInit) => void service.init()],
])('a press that %s does nothing once its session has ended', async (_, begin) => {
  const service = new TaskServiceInit();
  const pressed = jest.fn();
  platform.control.answer('/task/init', { delay: 50 });
  begin(service);
  await new Promise((resolve) => setTimeout(resolve));
  void service.statesKnown().then(pressed);
  session.begin();
  await service.init();
  await new Promise((resolve) => setTimeout(resolve, 60));
  expect(service.statesByCode.size).toBeGreaterThan(0);
  expect(pressed).not.toHaveBeenCalled();
});

test('a completed task is shown as such before the service knows the states', async () => {
  const record = await openTask(completed);
  const states = jest.spyOn(taskServiceInit.statesByCode, 'get').mockReturnValue(undefined);
  expect(cardOf(record).isCompleted).toBe(true);
  states.mockRestore();
});

test('a task without the states’ options stays as it is', async () => {
  const model = new TaskCardModel(await openTask(active));
  model.toggleCompleted({ store: { mapFields: new Map() } });
  expect([model.isCompleted, model.statusMap.size]).toEqual([false, 0]);
});
