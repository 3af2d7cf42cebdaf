import { computed, makeObservable, reaction, runInAction } from 'mobx';
import {
  type AbstractCompositionCustomForm,
  AbstractFieldRelationFormController,
  type AbstractFilterFormController,
  BlockForFormsStore,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  type FieldViewName,
} from '@/eav/forms';
import { type RelationValue, readRelationValue } from '@/eav/model';
import type { RelationItemModel } from '@/eav/relations';
import { EavCardDataNetworkLayer } from '@/eav/requests';
import { orLeftOut } from '@/services/analytics';
import { readEach } from '@/services/answers';
import { tellFailure } from '@/services/network';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import {
  EObjectRealtyBlockName,
  objectRealtyBlockNameInfo,
  type RealtyBlocks,
  realtyKinds,
  realtyTemplateKey,
} from '../blocks';
import {
  ECategoryRealtyValues,
  EObjectRealtyTemplate,
  EObjectRealtyTypeDealValues,
  EObjectRealtyViewObjectIds,
} from '../constants';
import { getKeyFromField } from '../options';
import { initChangePriceReactions, unitPrices } from './priceReactions';
import { ViewRule } from './ViewRule';

const { Sale, Rent } = EObjectRealtyTypeDealValues;
const { Flat, Room, House, Land, Commercial, Garage } = ECategoryRealtyValues;

const templateAliases = [
  [Sale, Flat, EObjectRealtyTemplate.flatSale],
  [Rent, Flat, EObjectRealtyTemplate.flatRent],
  [Sale, Room, EObjectRealtyTemplate.roomSale],
  [Rent, Room, EObjectRealtyTemplate.roomRent],
  [Sale, House, EObjectRealtyTemplate.houseSale],
  [Rent, House, EObjectRealtyTemplate.houseRent],
  [Sale, Land, EObjectRealtyTemplate.landSale],
  [Rent, Land, EObjectRealtyTemplate.landRent],
  [Sale, Commercial, EObjectRealtyTemplate.commercialSale],
  [Rent, Commercial, EObjectRealtyTemplate.commercialRent],
  [Sale, Garage, EObjectRealtyTemplate.garageSale],
  [Rent, Garage, EObjectRealtyTemplate.garageRent],
] as const;

/** The fields that are filled from a new building: its residential complex and its developer. */
const FROM_NEW_BUILDING = ['jk', 'real_dev'];

interface BlocksLayout {
  /** The blocks to create, in their order; by default all. */
  objectRealtyBlockNameInfoKeys?: readonly EObjectRealtyBlockName[];
  compositionComponent?: FieldViewName;
}

interface CompositionFieldsProps extends BlocksLayout {
  type_value: number;
  category_value: number;
  forms: RealtyBlocks;
  key_postfix: string;
}

/**
 * The form of an object, which follows its deal type, category and view. Derived stores lay the fields out in `init`.
 * Made by `create`: the fields of a derived class do not exist yet while this constructor runs.
 */
export class DefaultObjectRealtyStore extends BlocksOfFieldsStore {
  readonly type_deal_field = this.mapFields.get('type_deal');
  readonly category_realty_field = this.mapFields.get('category_realty');
  readonly view_object_field = this.relation('view_object');
  /** Whether the object belonged to the user when the form was created. */
  readonly isMainUserObject: boolean;
  private readonly eavCardDataNetworkLayer = new EavCardDataNetworkLayer();

  constructor(props: BlocksOfFieldsProps) {
    super(props);
    const answerable = this.relation('answerable')?.store.selectedItems[0]?.id;
    this.isMainUserObject = answerable !== undefined && answerable === mainUserInfoStore.user?.id;
    makeObservable(this, { currentTemplateAlias: computed });
  }

  static create<Props extends BlocksOfFieldsProps, Store extends DefaultObjectRealtyStore>(
    this: new (
      props: Props,
    ) => Store,
    props: Props,
  ): Store {
    return runInAction(() => {
      const store = new this(props);
      orLeftOut("The layout of an object's form", () => store.init(props));
      orLeftOut("A rule of an object's form", () => store.postInit());
      return store;
    });
  }

  override get currentTemplateId(): string {
    const fields = [this.type_deal_field, this.category_realty_field, this.view_object_field];
    return realtyTemplateKey(...fields.map(getKeyFromField));
  }

  get currentTemplateAlias(): EObjectRealtyTemplate {
    const key = `${this.currentTemplateId}&`;
    const found = templateAliases.find(([deal, category]) => key.startsWith(`${deal}&${category}&`));
    return found?.[2] ?? EObjectRealtyTemplate.flatSale;
  }

  override getSpecificEntities(): { template_id: number | undefined } {
    return { template_id: this.platformTemplate?.id };
  }

  override getEntityToCreate(mainUserId: number, onlySelected = false): Record<string, unknown> {
    return { ...super.getEntityToCreate(mainUserId, onlySelected), ...this.getSpecificEntities() };
  }

  protected init({ initApplication }: BlocksOfFieldsProps) {
    this.initMultipleTemplatesMap({ initData: initApplication });
    this.initMapFieldsFromTemplateBlocksMap();
  }

  protected postInit() {
    this.initNewBuilderReaction();
    this.initViewObjectReaction();
    initChangePriceReactions(this.mapFields);
    this.followTemplate();
    reaction(
      () => this.currentTemplateAlias,
      () => {
        this.followTemplate();
        this.resetPricePairs();
      },
    );
  }

  /** Creates one block for each kind of object. `formsOf` makes its content from the titled groups. */
  protected initCompositionTemplates(
    layout: BlocksLayout,
    formsOf: (compositions: AbstractCompositionCustomForm[]) => AbstractFilterFormController[] = (all) => all,
  ) {
    this.blocks = [];
    for (const [key, { deal, category, view, blocks }] of realtyKinds) {
      const age = view === EObjectRealtyViewObjectIds.new ? 'new' : 'old';
      const compositions = this.createCompositionFields({
        ...layout,
        type_value: deal,
        category_value: category,
        forms: blocks,
        key_postfix: view ? `${age}_${view}` : 'undefined',
      });
      this.addFormsToTemplateBlocksMap({ key, forms: formsOf(compositions ?? []) });
    }
  }

  protected createCompositionFields(props: CompositionFieldsProps) {
    const { objectRealtyBlockNameInfoKeys = Object.values(EObjectRealtyBlockName) } = props;
    return this.createCompositionsFields({
      blockNameInfoKeys: objectRealtyBlockNameInfoKeys,
      blockNameInfo: objectRealtyBlockNameInfo,
      forms: props.forms,
      prefixKey: `${props.type_value}_${props.category_value}`,
      postfixKey: props.key_postfix,
      compositionComponent: props.compositionComponent,
    });
  }

  protected addFormsToTemplateBlocksMap({
    key,
    forms,
  }: {
    key: string;
    forms: AbstractFilterFormController[];
  }) {
    const block = { key, blocks: new BlockForFormsStore(forms) };
    this.templateBlocksMap = new Map(this.templateBlocksMap).set(key, [block]);
  }

  private get platformTemplate() {
    return this.multipleTemplateInfoMap.get(this.currentTemplateAlias);
  }

  private relation(external_id: string): AbstractFieldRelationFormController | undefined {
    const field = this.mapFields.get(external_id);
    return field instanceof AbstractFieldRelationFormController ? field : undefined;
  }

  private initViewObjectReaction() {
    const view = this.view_object_field;
    if (!view) return;
    const getTemplateKey = () => this.currentTemplateId;
    const rule = new ViewRule(view, getTemplateKey);
    rule.apply();
    // The rule's choice is not a change by the user, and must not be saved with another field.
    view.applyChangesToInit();
    reaction(getTemplateKey, rule.apply);
  }

  /** Uses the template's name for the total area, and its required fields for a draft. */
  private followTemplate() {
    for (const [external_id, { label, config }] of this.platformTemplate?.fieldsMap ?? []) {
      const field = this.mapFields.get(external_id);
      if (external_id === 'total_area') field?.setTitle(label);
      if (config?.extra) field?.setRequired(Boolean(config.extra.is_required_by_draft));
    }
  }

  /** The price is in two pairs: after a switch in one of them, the other would have no editable field. */
  private resetPricePairs() {
    this.mapFields.get('price')?.setEditable(true);
    for (const id of unitPrices.values()) this.mapFields.get(id)?.setEditable(false);
  }

  private initNewBuilderReaction() {
    reaction(() => this.eavCardDataNetworkLayer.loading, this.setIsFetchingData);
    for (const id of FROM_NEW_BUILDING) this.mapFields.get(id)?.setEditable(false);
    const building = this.relation('new-builder');
    const targets = FROM_NEW_BUILDING.flatMap((external_id) => this.relation(external_id) ?? []);
    reaction(
      () => building?.store.selectedItems[0],
      (chosen) => {
        // An answer about a building that is no longer chosen must be ignored.
        for (const target of targets) target.choice.cancel();
        // After a discard the old building returns with its own values, so they need not be loaded.
        const isPutBack = ![building, ...targets].some((field) => field?.checkDidChange());
        if (chosen && !isPutBack) void this.fillFromNewBuilding(chosen, targets);
      },
    );
  }

  private async fillFromNewBuilding(
    { isSpecial, appAlias: alias, id }: RelationItemModel,
    targets: AbstractFieldRelationFormController[],
  ) {
    if (isSpecial || !alias || id === undefined || targets.length === 0) return;
    // Removes the previous building's values, so that they are not sent if this request fails.
    for (const target of targets) target.clear();
    const loading = this.eavCardDataNetworkLayer.fetchModel({ alias, id });
    const fill = (target: AbstractFieldRelationFormController) =>
      target.choice.take(loading, ({ data }) => {
        const field = data.fields.find(({ external_id }) => target.hasExternalId(external_id));
        const [value] = readEach('A related record', field?.values as RelationValue[], readRelationValue);
        if (value) target.store.setSelectedItems([target.formatInitialItemToModel(value)]);
      });
    await Promise.all(targets.map(fill)).catch((failure) => tellFailure(failure));
  }
}
