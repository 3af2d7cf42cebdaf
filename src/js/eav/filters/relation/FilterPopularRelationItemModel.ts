import {
  type AutocompleteHit,
  ERelationItemType,
  type PopularItemProps,
  type PopularRecord,
  RelationItemModel,
} from '@/eav/relations';

/** A record that the user often refers to. The filter stores it in the same form as a found one. */
export class FilterPopularRelationItemModel extends RelationItemModel<PopularRecord> {
  readonly itemType = ERelationItemType.filterPopularRelation;
  readonly facade_title: string | undefined;

  constructor(props: PopularItemProps) {
    super(props);
    this.facade_title = props.facade_title;
  }

  get title() {
    return this.data.title;
  }

  get key() {
    return String(this.data.id);
  }

  get appAlias() {
    return this.data.app.alias;
  }

  get alias() {
    return this.appAlias === 'user' ? 'users' : this.appAlias;
  }

  override get id() {
    return this.data.id;
  }

  override get initialData(): Omit<AutocompleteHit, 'type'> & { facade_title: string | undefined } {
    const { alias, facade_title, id, title } = this;
    return { data: null, facade_alias: alias, facade_title, id, matches: [], title };
  }

  override getFilterValue() {
    return { id: this.id, type: this.alias };
  }

  override getFilterViewState() {
    return this.asReference ? this.id : this.initialData;
  }
}
