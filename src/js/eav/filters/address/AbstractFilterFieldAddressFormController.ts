import { action, makeObservable, observable, runInAction } from 'mobx';
import { SelectionFormController, type SelectionFormProps, type SelectionKind } from '@/eav/forms';
import type { AddressItem, GeocodedAddress } from '../store';
import { partsOf, viewStateOf } from './viewState';

/** The place for the search request. Without a place the request must say so, too. */
function filterValue(item: AddressItem | undefined) {
  if (!item) return { geo: [] };
  if (!('details' in item)) {
    const { type, id } = item;
    return { ...(type === 'city' && { region: [id] }), geo: [{ type, id }] };
  }
  const { last, located } = partsOf(item);
  const region = located?.locationInfo?.id;
  return {
    ...(region !== undefined && { region: [region] }),
    geo: last ? [{ type: last.geoType, id: last.id }] : [],
  };
}

const places: SelectionKind<AddressItem, AddressItem> = {
  toItem: (place) => place,
  toRecord: (place) => place,
  getTitle: (item) => ('details' in item ? item.text : item.fullName),
  getKey: (item) => String('details' in item ? item.details.at(-1)?.id : item.id),
  getFilterValue: filterValue,
};

/** Finds records by one place: a city, a metro station or an address. */
export class AbstractFilterFieldAddressFormController extends SelectionFormController<
  AddressItem,
  AddressItem
> {
  /** The running search for an address of which only the text is known. */
  lookup: Promise<void> | undefined = undefined;

  constructor(props: SelectionFormProps<AddressItem>) {
    super(props, places);
    makeObservable(this, { lookup: observable.ref, choose: action, chooseFound: action });
  }

  override getFilterValues(): unknown {
    const [item] = this.store.selectedItems;
    return (item && 'saved' in item && item.saved?.values) || [filterValue(item)];
  }

  override getFilterViewState(): unknown {
    return viewStateOf(this.store.selectedItems[0], this.store.getFilterValues());
  }

  choose(item: AddressItem | undefined) {
    this.lookup = undefined;
    this.store.setSelectedItems(item ? [item] : []);
  }

  /** Sets the address when it is found. A later choice cancels this, and a failure changes nothing. */
  chooseFound(address: Promise<GeocodedAddress>): Promise<void> {
    const lookup: Promise<void> = address
      .then((found) => {
        if (this.lookup === lookup) this.choose(found);
      })
      .finally(() =>
        runInAction(() => {
          if (this.lookup === lookup) this.lookup = undefined;
        }),
      );
    this.lookup = lookup;
    return lookup;
  }

  override clear() {
    this.lookup = undefined;
    super.clear();
  }

  override getClone(): AbstractFilterFieldAddressFormController {
    return new AbstractFilterFieldAddressFormController(this.getCloneProps());
  }
}
