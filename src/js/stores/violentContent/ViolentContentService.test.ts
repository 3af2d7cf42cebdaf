import { autorun } from 'mobx';
import { ViolateContentItem } from './ViolateContentItem';
import { EViolentStrictMode, ViolentContentService } from './ViolentContentService';

const complaint = { model: { alias: 'object-realty', modelId: 15 }, report: { description: 'Чужие фото' } };
const item = ViolateContentItem.fromReportModel(complaint.model);

const make = (reportModel: () => Promise<unknown> = async () => ({})) =>
  new ViolentContentService({ reportModel } as never);

beforeEach(() => localStorage.clear());

test('the mode starts soft and is kept for the next start', () => {
  const service = make();
  expect(service.isShownViolentContent).toBe(true);
  service.toggleStrictMode();
  expect(make().violentStrictMode).toBe(EViolentStrictMode.strict);
});

test('a reported card is remembered, across starts too, until the complaint is taken back', async () => {
  const service = make();
  const seen: boolean[] = [];
  const stop = autorun(() => seen.push(service.checkIncompatibleFN(item)));
  await service.reportModel(complaint);
  expect(make().checkIncompatibleFN(item)).toBe(true);
  service.unReportModel(complaint.model);
  stop();
  expect(seen).toEqual([false, true, false]);
  expect(make().checkIncompatibleFN(item)).toBe(false);
});

test('a complaint that fails is not remembered and reaches the caller', async () => {
  const service = make(() => Promise.reject({ status: 500 }));
  await expect(service.reportModel(complaint)).rejects.toEqual({ status: 500 });
  expect(service.checkIncompatibleFN(item)).toBe(false);
});
