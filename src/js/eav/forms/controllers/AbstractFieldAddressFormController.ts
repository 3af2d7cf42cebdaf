import { action, makeObservable } from 'mobx';
import { StackItemStore } from '@/components/selection';
import type { ValueItems } from '@/eav/model';
import type { FieldEntity } from '../entity';
import {
  convertLocationGeocodeUndergroundToUnderground,
  convertStationToUnderground,
  type IResultLocationByGeocode,
  UndergroundStore,
} from '../values/UndergroundStore';
import {
  SelectionFormController,
  type SelectionFormProps,
  type SelectionKind,
} from './SelectionFormController';

export enum EFieldAddressSearchType {
  /** The address is chosen on the full-screen map. */
  map = 'map',
  /** The address is chosen among suggestions. */
  search = 'search',
}

const addresses: SelectionKind<IResultLocationByGeocode, IResultLocationByGeocode> = {
  toItem: (address) => address,
  toRecord: (address) => address,
  getKey: ({ geo_id }) => String(geo_id),
  getTitle: ({ text }) => text,
  getFilterValue: () => null,
};

const makeRows = (address: IResultLocationByGeocode | undefined) =>
  (address?.underground ?? []).map(
    (station) =>
      new UndergroundStore({
        value: 'attributes' in station ? convertLocationGeocodeUndergroundToUnderground(station) : station,
      }),
  );

interface AddressFormProps extends SelectionFormProps<IResultLocationByGeocode> {
  searchType?: EFieldAddressSearchType;
}

/** One address, with the metro stations near it and the way to each. */
export class AbstractFieldAddressFormController extends SelectionFormController<
  IResultLocationByGeocode,
  IResultLocationByGeocode
> {
  readonly searchType: EFieldAddressSearchType;
  /** The rows. The selected one is the main station. A row's id stays when its station changes. */
  readonly UndergroundsStore: StackItemStore<UndergroundStore>;
  private initRows: UndergroundStore[];
  private initialEntity: string;

  constructor({ searchType, ...props }: AddressFormProps) {
    super(props, addresses);
    const rows = makeRows(this.store.selectedItems[0]);
    this.searchType = searchType ?? EFieldAddressSearchType.map;
    this.UndergroundsStore = new StackItemStore({
      items: rows,
      selectedItems: rows.filter((row) => row.metroMain).slice(0, 1),
      getKey: (row) => row.rowId,
    });
    this.initRows = this.copyRows();
    this.initialEntity = this.describe();
    makeObservable(this, { setAddress: action.bound, addNewMetro: action.bound });
  }

  /** A record's address in the form in which the geocoder answers. */
  static convertAddressValueToIResultLocationByGeocode({
    value: { lat, lng, location, stations = [] },
  }: {
    value: ValueItems['address'];
  }): IResultLocationByGeocode {
    return {
      coordinates: { lat, lng },
      geo_id: location.id,
      geo_type: location.type,
      has_metro: stations.length > 0,
      text: location.full_address_text,
      underground: stations.map(convertStationToUnderground),
    };
  }

  setAddress(address: IResultLocationByGeocode) {
    this.store.setSelectedItems([address]);
    this.setRows(makeRows(address));
  }

  addNewMetro() {
    const row = new UndergroundStore();
    if (this.UndergroundsStore.items.length === 0) this.UndergroundsStore.setSelectedItems([row]);
    this.UndergroundsStore.pushItemToItems(row);
  }

  override clear() {
    super.clear();
    this.UndergroundsStore.clear();
  }

  /** Incomplete stations stop a field that is not required, too. */
  override checkRequiredSelected(): boolean {
    if (!super.checkRequiredSelected()) return false;
    const passed = this.UndergroundsStore.items.every((row) => row.checkRequiredSelected());
    if (!passed) this.setError('Поля с метро должны быть заполнены');
    return passed;
  }

  override checkDidChange(): boolean {
    return this.initialEntity !== this.describe();
  }

  override toInitData() {
    super.toInitData();
    this.setRows(this.initRows.map((row) => row.getClone()));
  }

  override applyChangesToInit() {
    super.applyChangesToInit();
    this.initRows = this.copyRows();
    this.initialEntity = this.describe();
  }

  /** Takes the stations, too, which lie outside the store. */
  override takeSnapshotOf(clone: this) {
    this.initData = clone.initData;
    this.initRows = clone.initRows;
    this.initialEntity = clone.initialEntity;
  }

  /** The address for a request. Undefined without one, since a stored address cannot be removed here. */
  override getEntityForCreate(): FieldEntity | undefined {
    const [address] = this.store.selectedItems;
    if (!address) return undefined;
    const { geo_id, geo_type, coordinates } = address;
    const stations = this.UndergroundsStore.items.map((row) => ({
      id: row.undergroundInfo?.id,
      min_to: row.metroMinute,
      is_main: this.UndergroundsStore.checkSelectedFunction(row),
      is_foot: row.isFoot,
    }));
    return {
      type: this.fieldOptions.external_id,
      value: {
        location_id: geo_id,
        lat: coordinates.lat,
        lng: coordinates.lng,
        location_type: geo_type,
        stations,
      },
    };
  }

  override getClone(): AbstractFieldAddressFormController {
    const clone = new AbstractFieldAddressFormController({
      ...this.getCloneProps(),
      searchType: this.searchType,
    });
    clone.setRows(this.copyRows());
    clone.applyChangesToInit();
    return clone;
  }

  private setRows(rows: UndergroundStore[]) {
    this.UndergroundsStore.setItems(rows);
    this.UndergroundsStore.setSelectedItems(rows.filter((row) => row.metroMain).slice(0, 1));
  }

  /** The copies have a flag of their own for the main station. */
  private copyRows(): UndergroundStore[] {
    return this.UndergroundsStore.items.map((row) => {
      const copy = row.getClone();
      copy.setMetroMain(this.UndergroundsStore.checkSelectedFunction(row));
      return copy;
    });
  }

  private describe(): string {
    return JSON.stringify(this.getEntityForCreate() ?? null);
  }
}
