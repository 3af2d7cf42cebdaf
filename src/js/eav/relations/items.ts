/*
 * Wraps the raw records of a relation field in models that share one interface, whatever the shape
 * of the record. Two functions at the end choose the class by the properties that the record has:
 * a form gets a special or a relationship item, a filter a special item, an option or an
 * autocomplete hit. Each class then derives title and key from its own `data`. A form saves what
 * getValueForEntity returns, an alias with an id, while a filter takes its condition from
 * getFilterValue.
 */
import { type FieldOption, formatEavField, type RelationValue } from '@/eav/model';
import { getPositionFromRelationItem } from '@/utils/positionTitle';
import {
  checkRelationItemIsPerson,
  getAvatarForRelationItem,
  getFieldFromRelationItem,
  getPhoneFromRelationItem,
  isSpecialItem,
} from './people';
import {
  ERelationItemType,
  RelationItemModel,
  type RelationItemProps,
  type RelationReference,
} from './RelationItemModel';
import type { SpecialItem } from './specialItems';

/** A hit of the autocomplete with which list filters search. */
export interface AutocompleteHit {
  id: number;
  title: string;
  type: string;
  facade_alias?: string | null;
  data?: { avatar?: string | null } | null;
  matches?: unknown[];
}

const REALTY = 'object-realty';
/** The fields in which people are told apart by their phone numbers, elsewhere by their positions. */
const fieldsWithPhones: ReadonlySet<string> = new Set(['agent', 'answerable']);

export class SpecialRelationItemModel extends RelationItemModel<SpecialItem> {
  readonly itemType = ERelationItemType.special;

  get title() {
    return this.data.title;
  }

  /**
   * Both forms of the id give the same key: "myself" and { special: 'myself' } become "myself".
   */
  get key() {
    const { id } = this.data;
    return typeof id === 'string' ? id : id.special;
  }

  get appAlias() {
    return undefined;
  }

  override get subTitle() {
    return this.data.subTitle;
  }

  override get isSpecial() {
    return true;
  }

  /** In a record every special value stands for the user, whatever its meaning in a filter. */
  override getValueForEntity(userId: number): RelationReference {
    return { relation_alias: 'users', relation_id: userId };
  }

  /**
   * The id is passed on in the form in which it came, so a bare key stays a string and is not
   * wrapped.
   */
  override getFilterValue() {
    return this.data.id;
  }

  override getFilterViewState() {
    return this.asReference ? this.data.id : this.data;
  }
}

export class RelationshipRelationItemModel extends RelationItemModel<RelationValue> {
  readonly itemType = ERelationItemType.relationship;
  // Cached, since lists redraw often, and the subtitle must be searched for among the badge fields.
  private shownSubtitle?: { text: string | undefined };

  /**
   * An empty title from `getTitle` counts as none, and the record's own title is shown instead.
   */
  get title() {
    return this.getTitle?.(this.data) || this.data.value?.title;
  }

  get key() {
    return String(this.data.value?.id);
  }

  get appAlias(): string | undefined {
    return this.data.value?.app?.alias;
  }

  override get id(): number | undefined {
    return this.data.value?.id;
  }

  override get isPerson() {
    return checkRelationItemIsPerson(this.data);
  }

  override get avatar() {
    return this.isPerson ? getAvatarForRelationItem(this.data) : undefined;
  }

  override get subTitle() {
    // The object around the text lets a missing subtitle be cached, too. With a bare undefined,
    // `??=` would repeat the search at each reading. The first result stays for the life of the
    // model, so later changes to the record do not show here.
    this.shownSubtitle ??= { text: this.findSubtitle() || undefined };
    return this.shownSubtitle.text;
  }

  override getValueForEntity(): RelationReference | undefined {
    // Both parts are needed for a reference. The id is compared with undefined, so that 0 would
    // still count as an id.
    const { appAlias, id } = this;
    return appAlias && id !== undefined ? { relation_alias: appAlias, relation_id: id } : undefined;
  }

  private findSubtitle(): string | null | undefined {
    const { data, special_subtitle_external_id } = this;
    // The first rule that applies decides, even if it finds nothing: a person without a phone
    // number gets no subtitle from the rules below. For a person, the field "agent" shows the
    // phone and "responsible" the position. A bid with id 15 shows "№15".
    if (this.getSubtitle) return this.getSubtitle(data);
    if (special_subtitle_external_id) {
      const field = getFieldFromRelationItem(data, special_subtitle_external_id);
      return formatEavField({ inputData: { field } });
    }
    if (this.isPerson) {
      return fieldsWithPhones.has(this.controller_external_id)
        ? getPhoneFromRelationItem(data)
        : getPositionFromRelationItem(data);
    }
    if (this.appAlias === 'bid') return `№${this.id}`;
    return this.appAlias === REALTY ? data.value.short_info_param_text : undefined;
  }
}

export class OptionFilterRelationItemModel extends RelationItemModel<FieldOption> {
  readonly itemType = ERelationItemType.filterOption;

  get title() {
    return this.data.text;
  }

  get key() {
    return String(this.data.id);
  }

  get appAlias() {
    return undefined;
  }

  override getFilterValue() {
    // The field's external id serves as the type if no facade application is set or its name is
    // empty.
    return { id: this.data.id, type: this.facadeApplication || this.controller_external_id };
  }

  override getFilterViewState() {
    return this.asReference ? this.data.id : this.data;
  }
}

export class AutoCompleteFilterRelationItemModel extends RelationItemModel<AutocompleteHit> {
  readonly itemType = ERelationItemType.filterAutoComplete;

  get title() {
    return this.data.title;
  }

  get key() {
    return String(this.data.id);
  }

  get appAlias() {
    return undefined;
  }

  override get avatar() {
    return this.data.data?.avatar || undefined;
  }

  override getFilterValue() {
    // A hit with a null or empty `facade_alias` is filtered by its own type.
    return { id: this.data.id, type: this.data.facade_alias || this.data.type };
  }

  override getFilterViewState() {
    return this.asReference ? this.data.id : this.data;
  }
}

/** The item of a form's field. */
export const relationItemFromJSON = (props: RelationItemProps<unknown>): RelationItemModel =>
  isSpecialItem(props.data as object)
    ? new SpecialRelationItemModel(props as RelationItemProps<SpecialItem>)
    : new RelationshipRelationItemModel(props as RelationItemProps<RelationValue>);

/** The item of a filter's field. */
export const relationFilterItemFromJSON = (props: RelationItemProps<unknown>): RelationItemModel => {
  const data = props.data as object;
  // Special items must be recognised first. They have no `text`, so the test below would take them
  // for autocomplete hits, and their object ids would all give the key "[object Object]".
  if (isSpecialItem(data)) return new SpecialRelationItemModel(props as RelationItemProps<SpecialItem>);
  // Only the presence of the property counts, so an option with an empty text is still an option.
  return 'text' in data
    ? new OptionFilterRelationItemModel(props as RelationItemProps<FieldOption>)
    : new AutoCompleteFilterRelationItemModel(props as RelationItemProps<AutocompleteHit>);
};
