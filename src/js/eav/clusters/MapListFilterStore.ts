import { FilterBlocksOfFilterFieldsStore, type FilterStoreOptions } from '@/eav/filters/store';

/** The filter of a list that is searched on a map, by its records' address. */
export class MapListFilterStore extends FilterBlocksOfFilterFieldsStore {
  readonly address_field = this.mapFields.get('address');

  override get attributeId(): number | undefined {
    return this.address_field?.fieldOptions.field_id;
  }

  override getClone(): this {
    const Store = this.constructor as new (options: FilterStoreOptions) => this;
    return new Store(this.getCloneOptions());
  }
}
