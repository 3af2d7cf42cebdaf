/*
 * Loads the records that a user often refers to in a relation field and turns a picked one into a
 * value that a form can save. The field service requests groups of summaries and has `parseModel`
 * create an item for each. An item cannot give a reference at first: prePressAction must look up
 * the full relation value, which is then kept in `realData`. If the lookup finds no such record,
 * the item is flagged and its removal from the popular list is requested, while other failures
 * leave it to be picked again. The state is observable, so that views can follow it.
 */
import { action, makeObservable, observable } from 'mobx';
import type { RelationValue } from '@/eav/model';
import { readEach } from '@/services/answers';
import { CurrentEnvironment } from '@/services/environment';
import { asFetchError, NetworkService, tellFailure } from '@/services/network';
import { asId } from '@/utils/numbers';
import {
  ERelationItemType,
  type RelationFieldOptions,
  RelationItemModel,
  type RelationItemProps,
  type RelationReference,
} from './RelationItemModel';
import { RelationItemsNetworkService } from './search';

/** A record that the user often refers to, as its summary. */
export interface PopularRecord {
  id: number;
  title: string;
  app: { alias: string };
}

interface PopularGroup {
  alias: string;
  title: string;
  data: { value: PopularRecord[] };
}

export interface PopularSection {
  key: string;
  alias: string;
  title: string;
  data: RelationItemModel[];
}

/** The field whose popular records are requested. */
export interface PopularField {
  /** The field's id, or "system" for a field that all templates of the application share. */
  attributeId: number | string;
  externalId?: string;
  appId?: number;
}

export interface PopularItemProps extends RelationItemProps<PopularRecord> {
  facade_title?: string;
}

/**
 * The key goes into the path as it is, so callers must encode the parts that need it.
 */
const urlOf = (key: string) =>
  `${CurrentEnvironment.popularRelationHost}/api/storage/relations/user/attribute/${key}`;

export class PopularRelationNl extends NetworkService {
  async fetchPopularRelations({
    appId,
    externalId,
    attributeId,
  }: PopularField): Promise<{ data: PopularGroup[] }> {
    // Any other id is enough to name the field. A "system" field is named by application and
    // external id instead: 12 and "responsible" give the key "12:responsible".
    if (attributeId !== 'system') {
      return this.fetch<{ data: PopularGroup[] }>({ url: urlOf(encodeURIComponent(attributeId)) });
    }
    // Without both parts there is no key to ask for, so the answer is an empty list and no request
    // is sent.
    if (!externalId || !appId) return { data: [] };
    return this.fetch<{ data: PopularGroup[] }>({ url: urlOf(`${appId}:${encodeURIComponent(externalId)}`) });
  }
}

export class PopularRelationItemService extends NetworkService {
  deleteItem({ applicationId, attributeId, modelId }: PopularItemId): Promise<unknown> {
    return this.fetch({
      url: urlOf(encodeURIComponent(attributeId)),
      method: 'DELETE',
      body: { app_id: String(applicationId), model_id: String(modelId) },
    });
  }
}

interface PopularItemId {
  applicationId: number;
  attributeId: number | string;
  modelId: number;
}

/** A popular record. Its relation value is loaded only when the user picks the record. */
export class PopularRelationItemModel extends RelationItemModel<PopularRecord> {
  readonly itemType = ERelationItemType.popularRelation;
  readonly fieldOptions: RelationFieldOptions;
  /**
   * Stays undefined until the first pick, so a long list of items does not create a service for
   * each.
   */
  nl: RelationItemsNetworkService | undefined = undefined;
  realData: RelationValue | undefined = undefined;

  constructor(props: PopularItemProps) {
    super(props);
    this.fieldOptions = props.fieldOptions ?? {};
    // Both properties are set to undefined above because makeObservable needs them to exist. With
    // `observable.ref` MobX follows only their replacement and leaves the objects themselves
    // unconverted, so `initialData` returns the very record that was loaded.
    makeObservable(this, {
      nl: observable.ref,
      realData: observable.ref,
      initNL: action,
      setRealData: action,
    });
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

  override get id() {
    return this.data.id;
  }

  override get loading(): boolean {
    return this.nl?.loading ?? false;
  }

  /** A copied selection is created from these raw records. Only a relation value contains all data. */
  override get initialData(): PopularRecord | RelationValue {
    return this.realData ?? this.data;
  }

  override getValueForEntity(): RelationReference | undefined {
    // The alias comes from the loaded value, not from the summary: "users" rather than "user".
    // Until the value is loaded there is no reference.
    const value = this.realData?.value;
    return value && { relation_alias: value.app.alias, relation_id: value.id };
  }

  override async prePressAction(): Promise<RelationItemModel | undefined> {
    // Resolves to undefined if the record could not be loaded, so a caller must check the result
    // before it uses the item. A record that is already loaded is not requested again.
    return this.realData || (await this.fetchRelationData()) ? this : undefined;
  }

  initNL(): RelationItemsNetworkService {
    this.nl ??= new RelationItemsNetworkService({ fieldOptions: this.fieldOptions });
    return this.nl;
  }

  setRealData(realData: RelationValue) {
    this.realData = realData;
  }

  async fetchRelationData(): Promise<RelationValue | undefined> {
    const { id, app } = this.data;
    // Summaries call the application of users "user", but the lookup knows it as "users". An item
    // with id 7 and alias "user" is looked up as { alias: 'users', id: 7 }. Other aliases pass
    // unchanged.
    const alias = app.alias === 'user' ? 'users' : app.alias;
    let found: RelationValue | undefined;
    try {
      const sections = await this.initNL().fetchSpecificModel({ alias, id });
      // An answer without sections, or with an empty first one, leaves `found` undefined and is
      // treated below like a record that is gone.
      found = sections[0]?.data[0];
    } catch (failure) {
      // The record is gone only if the platform says so. After a lost connection it can be picked again.
      if (!asFetchError(failure).no_data) {
        // Neither the error flag nor the popular list is touched on this path.
        tellFailure(failure);
        return undefined;
      }
    }
    if (found) {
      this.setRealData(found);
      return found;
    }
    this.setHasErrorToLoadData(true);
    const attributeId = this.fieldOptions.field_id;
    // The pick does not wait for the removal, and a failed one is ignored: the record then merely
    // stays in the list. Without a field id the item is only flagged.
    if (attributeId !== undefined) {
      this.deletePopularRelation({ attributeId, modelId: id, applicationId: this.appId }).catch(
        () => undefined,
      );
    }
    return undefined;
  }

  deletePopularRelation(item: PopularItemId): Promise<unknown> {
    // A service of its own keeps the removal out of `loading`, which follows the lookup alone.
    return new PopularRelationItemService().deleteItem(item);
  }
}

interface FieldServiceOptions extends PopularField {
  fieldOptions: RelationFieldOptions;
  facadeApplication?: string;
  parseModel: (props: PopularItemProps) => RelationItemModel;
}

/** The popular records of one relation field, in sections by application. */
export class PopularRelationFieldService extends PopularRelationNl {
  isLoadedData = false;
  /**
   * Must be replaced as a whole, since observers do not notice a change inside the array.
   */
  data: PopularSection[] = [];

  constructor(private readonly options: FieldServiceOptions) {
    super();
    makeObservable(this, {
      isLoadedData: observable,
      data: observable.ref,
      setIsLoadedData: action,
      setData: action,
    });
  }

  setIsLoadedData(isLoaded: boolean) {
    this.isLoadedData = isLoaded;
  }

  setData(sections: PopularSection[]): PopularSection[] {
    // The copy is a new array, so observers are told even if the caller passes the current one
    // again.
    this.data = [...sections];
    return this.data;
  }

  async fetchData(): Promise<void> {
    try {
      const reply = await this.fetchPopularRelations(this.options);
      this.setIsLoadedData(true);
      // Reached only after an answer. If the request fails, the sections of the last one stay.
      this.setData(readEach('A group of popular records', reply.data, (group) => this.sectionOf(group)));
    } catch (failure) {
      // A picker works without these sections, too.
      tellFailure(failure);
    }
  }

  private sectionOf({ alias, title, data }: PopularGroup): PopularSection {
    const { fieldOptions, externalId, appId, facadeApplication, parseModel } = this.options;
    // The id is converted before the model is created, so its key, the lookup and the removal all
    // work with the same id.
    const itemOf = (record: PopularRecord) =>
      parseModel({
        data: { ...record, id: asId(record.id) },
        fieldOptions,
        controller_external_id: externalId ?? '',
        appId,
        facadeApplication,
        facade_title: title,
      });
    // The alias doubles as the section's key.
    return { alias, title, key: alias, data: readEach('A popular record', data.value, itemOf) };
  }
}
