import { action, computed, makeObservable, observable } from 'mobx';

export enum ERelationItemType {
  special = 'special',
  relationship = 'relationship',
  popularRelation = 'popularRelation',
  filterAutoComplete = 'filterAutoComplete',
  filterOption = 'filterOption',
  filterPopularRelation = 'filterPopularRelation',
}

/** The settings of a relation field for its searches and items. */
export interface RelationFieldOptions {
  /** The application whose form holds the field, not that of the records it refers to. */
  application_name?: string;
  external_id?: string;
  field_id?: number | string;
  extended_field_id?: number | null;
  /** False for a field with fixed options: there is no search. */
  needToDownloadNewItems?: boolean;
  SearchType?: string;
  asReference?: boolean;
}

export interface RelationItemProps<Data> {
  data: Data;
  controller_external_id: string;
  getTitle?(data: Data): string | null | undefined;
  getSubtitle?(data: Data): string | null | undefined;
  special_subtitle_external_id?: string;
  fieldOptions?: RelationFieldOptions;
  appId?: number;
  facadeApplication?: string;
}

/** The reference to a related record in the body of a request. */
export interface RelationReference {
  relation_alias: string;
  relation_id: number;
}

/** One choice of a relation field, whatever record it wraps. */
export abstract class RelationItemModel<Data = unknown> {
  protected readonly data: Data;
  readonly controller_external_id: string;
  readonly getTitle: RelationItemProps<Data>['getTitle'];
  readonly getSubtitle: RelationItemProps<Data>['getSubtitle'];
  readonly special_subtitle_external_id: string | undefined;
  readonly asReference: boolean;
  readonly appId: number;
  readonly facadeApplication: string | undefined;
  hasErrorToLoadData = false;

  constructor(props: RelationItemProps<Data>) {
    this.data = props.data;
    this.controller_external_id = props.controller_external_id;
    this.getTitle = props.getTitle;
    this.getSubtitle = props.getSubtitle;
    this.special_subtitle_external_id = props.special_subtitle_external_id;
    this.asReference = props.fieldOptions?.asReference ?? false;
    this.appId = props.appId ?? -1;
    this.facadeApplication = props.facadeApplication;
    makeObservable(this, {
      hasErrorToLoadData: observable,
      loading: computed,
      setHasErrorToLoadData: action,
    });
  }

  abstract readonly itemType: ERelationItemType;
  abstract get title(): string;
  abstract get key(): string;
  abstract get appAlias(): string | undefined;

  get subTitle(): string | undefined {
    return undefined;
  }

  get isSpecial(): boolean {
    return false;
  }

  get id(): number | undefined {
    return undefined;
  }

  get isPerson(): boolean {
    return false;
  }

  get avatar(): string | undefined {
    return undefined;
  }

  get initialData(): unknown {
    return this.data;
  }

  get loading(): boolean {
    return false;
  }

  /** The reference for a create or update body. */
  getValueForEntity(_userId: number): RelationReference | undefined {
    return undefined;
  }

  /** What list settings keep, so that the choice can be shown again. */
  getFilterViewState(_userId: number): unknown {
    return undefined;
  }

  /** The item's value in a filter entry. */
  getFilterValue(_userId: number): unknown {
    return undefined;
  }

  setHasErrorToLoadData(hasError: boolean) {
    this.hasErrorToLoadData = hasError;
  }

  /** Called before the choice. Resolves with the item to choose, or nothing if it cannot be chosen. */
  async prePressAction(): Promise<RelationItemModel | undefined> {
    return this;
  }
}
