/** @jest-environment node */
import { NetworkService } from '@/services/network';
import {
  ESortType,
  MortgageProgramPreCalculate,
  MortgageProgramPreCalculateWithSelectionModel,
} from '../model';
import type { OffersListInputs } from '../openers';
import { MortgageProgramBankOffersListController } from './MortgageProgramBankOffersListController';

test('offers are asked for in the order that was chosen, and stay in theirs when that fails', async () => {
  const asked: unknown[] = [];
  jest.spyOn(NetworkService.prototype, 'fetch').mockImplementation(async ({ body }) => {
    asked.push(
      (body as { page_request: { sort: { data: { type: string }[] } } }).page_request.sort.data[0]!.type,
    );
    if (asked.length === 2) throw { status: 500, server_error: true };
    return { values: [] } as never;
  });
  const nl = new MortgageProgramPreCalculate({ sortType: ESortType.asc });
  nl.savedLastEntity = {};
  const preCalculateNL = new MortgageProgramPreCalculateWithSelectionModel({ nl });
  const list = new MortgageProgramBankOffersListController({
    preCalculateNL,
    bankOffers: [],
  } as unknown as OffersListInputs);
  await list.sortBy(ESortType.desc);
  await list.sortBy(ESortType.asc);
  expect([asked, nl.sortType]).toEqual([['desc', 'asc'], 'desc']);
});
