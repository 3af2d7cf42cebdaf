import { action, makeObservable } from 'mobx';
import {
  type FieldEntity,
  type FormProps,
  relationItemProps,
  SelectionFormController,
  type SelectionFormProps,
  type SelectionKind,
} from '@/eav/forms';
import {
  type AutocompleteHit,
  PopularRelationFieldService,
  type RelationItemModel,
  RelationItemsNetworkService,
  relationFilterItemFromJSON,
} from '@/eav/relations';
import { getEntityForCreate, type RelationFilterRecord } from '../store';
import { FilterPopularRelationItemModel } from './FilterPopularRelationItemModel';

interface Props extends SelectionFormProps<RelationFilterRecord> {
  /** `appId` is the application whose records are filtered. By default it comes from the template. */
  formProps: FormProps & { appId?: number };
  storeProps: SelectionFormProps<RelationFilterRecord>['storeProps'] & { invert?: boolean };
}

const appIdOf = ({ appId, template }: Props['formProps']) => appId ?? template?.application.id;

const relationItems = (
  formProps: Props['formProps'],
): SelectionKind<RelationFilterRecord, RelationItemModel> => {
  const field = relationItemProps({ ...formProps, appId: appIdOf(formProps) });
  return {
    toItem: (data) => relationFilterItemFromJSON({ data, ...field }),
    toRecord: (item) => item.initialData as RelationFilterRecord,
    getKey: (item) => item.key,
    getTitle: (item) => item.title || `№${item.key}`,
    getFilterValue: (item) => item.getFilterValue(-1),
    getCloneItem: (item) => item,
  };
};

/** Finds records that refer to the chosen ones, or all records that do not. */
export class AbstractFilterFieldRelationFormController extends SelectionFormController<
  RelationFilterRecord,
  RelationItemModel
> {
  readonly appId: number | undefined;
  readonly popularRelationService: PopularRelationFieldService | undefined;

  constructor(props: Props) {
    const { formProps, storeProps } = props;
    super(props, relationItems(formProps));
    const { fieldOptions, formOptions } = formProps;
    this.ChipComponent = 'ChipsRelationFilterComponent';
    this.invert = storeProps.invert;
    this.appId = appIdOf(formProps);
    this.popularRelationService =
      this.appId === undefined
        ? undefined
        : new PopularRelationFieldService({
            attributeId: fieldOptions.field_id,
            externalId: fieldOptions.external_id,
            appId: this.appId,
            fieldOptions,
            facadeApplication: formOptions.facadeApplication,
            parseModel: (record) => new FilterPopularRelationItemModel(record),
          });
    makeObservable<this, 'showTitle'>(this, { showTitle: action });
  }

  override getFilterValues() {
    return this.selected ? this.store.getFilterValues() : null;
  }

  override getFilterViewState() {
    if (!this.selected) return null;
    const value = this.store.selectedItems.map((item) => item.getFilterViewState(-1));
    return { value, ...(this.invert !== undefined && { invert: this.invert }) };
  }

  override getEntityForCreate(mainUserId?: number): FieldEntity | undefined {
    const { store, formOptions, fieldOptions } = this;
    return getEntityForCreate({ store, formOptions, fieldOptions, mainUserId });
  }

  override getClone(): AbstractFilterFieldRelationFormController {
    const { formProps, storeProps, Component } = this.getCloneProps();
    return new AbstractFilterFieldRelationFormController({
      formProps: { ...formProps, appId: this.appId },
      storeProps: { ...storeProps, invert: this.invert },
      Component,
    });
  }

  /** Creates an item from a record of the autocomplete. */
  parseRecord(record: RelationFilterRecord): RelationItemModel {
    return this.kind.toItem(record);
  }

  /** Loads the titles of the chosen records, since some fields save only references. */
  async loadTitles(): Promise<void> {
    const nameless = this.store.selectedItems.filter((item) => !item.title);
    await Promise.all(nameless.map((item) => this.loadTitle(item)));
  }

  private async loadTitle(item: RelationItemModel) {
    const record = item.initialData as AutocompleteHit;
    try {
      const service = new RelationItemsNetworkService({ fieldOptions: this.fieldOptions });
      const [section] = await service.fetchSpecificModel({ alias: record.type, id: record.id });
      const title = section?.data[0]?.value.title;
      if (title) this.showTitle(item, { ...record, title });
    } catch {
      // Without a title the record's number is shown.
    }
  }

  private showTitle(item: RelationItemModel, record: AutocompleteHit) {
    const named = this.parseRecord(record);
    this.store.setSelectedItems(this.store.selectedItems.map((chosen) => (chosen === item ? named : chosen)));
  }
}
