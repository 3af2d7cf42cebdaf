import { action, makeObservable, observable } from 'mobx';
import { readEach } from '@/services/answers';
import {
  api_eav_endpoint,
  EEndpointEnvironment,
  java_eav_endpoint,
  NetworkService,
} from '@/services/network';
import type { ActionSheetInputs } from '@/services/sheets';
import { localNotifyService } from '@/services/toasts';
import { MortgageProgramCalculateModel, type OfferSource } from './MortgageProgramCalculateModel';
import type { CalculateItem, Dictionaries, PreCalculatePayload } from './types';

export enum ESortType {
  asc = 'asc',
  desc = 'desc',
}

const SORT_TITLES = { asc: 'По возрастанию ставки', desc: 'По убыванию ставки' } as const;

const baseOf = (endpoint: EEndpointEnvironment | undefined) =>
  endpoint === EEndpointEnvironment.java ? java_eav_endpoint : api_eav_endpoint;

export class EavFetchDictionariesNL extends NetworkService {
  readonly url: string;

  constructor(props: { endpoint?: EEndpointEnvironment; application: { alias: string; title: string } }) {
    super();
    this.url = `${baseOf(props.endpoint)}/${props.application.alias}/dictionaries`;
  }

  fetchDictionaries() {
    return this.fetch<Dictionaries>({ url: this.url });
  }
}

interface OffersReply {
  values?: CalculateItem[] | null;
}

/** Requests the offers of banks. Keeps the payload, so that a list can repeat it with another order. */
export class MortgageProgramPreCalculate extends NetworkService {
  readonly url: string;
  sortType: ESortType;
  savedLastEntity: PreCalculatePayload | undefined = undefined;

  constructor({ endpoint, sortType }: { endpoint?: EEndpointEnvironment; sortType: ESortType }) {
    super();
    this.url = `${baseOf(endpoint)}/mortgage-program/pre-calculate`;
    this.sortType = sortType;
    makeObservable(this, { sortType: observable, setSortType: action });
  }

  setSortType(sortType: ESortType) {
    this.sortType = sortType;
  }

  preCalculate({ entity }: { entity: PreCalculatePayload }) {
    this.savedLastEntity = entity;
    const sort = { data: [{ field: 'base_interest_rate', type: this.sortType }] };
    const body = { application: entity, page_request: { limit: 20, offset: 0, sort } };
    return this.fetch<OffersReply>({ url: this.url, method: 'POST', body });
  }
}

export const readOffers = ({ values }: OffersReply, question: Omit<OfferSource, 'calculateItem'>) =>
  readEach('A bank offer', values, (calculateItem) =>
    MortgageProgramCalculateModel.fromCalculateItem({ ...question, calculateItem }),
  );

/** The order of a list of offers. It stays for the calculator's next list, too. */
export class MortgageProgramPreCalculateWithSelectionModel {
  readonly nl: MortgageProgramPreCalculate;

  constructor({ nl }: { nl: MortgageProgramPreCalculate }) {
    this.nl = nl;
  }

  get sortTypeDescription() {
    return SORT_TITLES[this.nl.sortType];
  }

  get propsToSelection(): ActionSheetInputs<ESortType> {
    const data = Object.values(ESortType).map((key) => ({ key, title: SORT_TITLES[key] }));
    return { sections: [{ key: 'default', data }], selectedKeys: new Set([this.nl.sortType]) };
  }

  onKeySelected(key: ESortType) {
    this.nl.setSortType(key);
  }

  refresh(): Promise<OffersReply> | undefined {
    const entity = this.nl.savedLastEntity;
    if (entity) return this.nl.preCalculate({ entity });
    void localNotifyService.showError('Внутренняя ошибка приложения: данные расчёта не сохранены');
    return undefined;
  }
}
