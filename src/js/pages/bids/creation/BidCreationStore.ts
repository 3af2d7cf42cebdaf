import { action, makeObservable, observable, reaction } from 'mobx';
import { EBidFields } from '@/configs/bid';
import {
  AbstractFieldRelationFormController,
  type AbstractFilterFormController,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
} from '@/eav/forms';
import type { RelationValue } from '@/eav/model';
import type { RelationItemModel } from '@/eav/relations';

const CITY = 'interregion_city';
const HIDDEN_WITH_CITY = new Set(['kicker', 'external_kicker', 'object-realty']);

/** The source that the platform expects in interregional bids. */
const INTERREGIONAL_SOURCE = { relation_alias: 'source', relation_id: 118 };

function responsibleFor(city: RelationItemModel) {
  const fields = (city.initialData as Partial<RelationValue>).relationship_badge?.fields;
  const people = fields?.find(({ external_id }) => external_id === 'interregion_responsible')?.values;
  return (people ?? []) as RelationValue[];
}

/** A new bid. An agent can pass it to the person responsible for another city. */
export class BidCreationStore extends BlocksOfFieldsStore {
  isInterregionalRecommendation = false;

  constructor(props: BlocksOfFieldsProps) {
    super(props);
    makeObservable(this, {
      isInterregionalRecommendation: observable,
      onSelectedInternationalChange: action.bound,
    });
    reaction(
      () => this.relation(CITY)?.store.selectedItems.flatMap(responsibleFor) ?? [],
      (people) => {
        for (const field of [this.relation(EBidFields.agent), this.relation('kicker')]) {
          field?.store.setSelectedItems(people.map(field.formatInitialItemToModel));
        }
      },
    );
  }

  get needsCity(): boolean {
    return this.isInterregionalRecommendation && !this.relation(CITY)?.selected;
  }

  /** Values that replace those of the fields in the request. */
  get additionalEntity() {
    return this.isInterregionalRecommendation ? { ad_channel: INTERREGIONAL_SOURCE } : undefined;
  }

  readonly filterForm = ({ key }: AbstractFilterFormController): boolean => {
    if (!this.isInterregionalRecommendation) return key !== CITY;
    if (!this.relation(CITY)) return true;
    return this.needsCity ? key === CITY : !HIDDEN_WITH_CITY.has(key);
  };

  onSelectedInternationalChange(isOn: boolean) {
    this.clearError();
    this.clear();
    this.isInterregionalRecommendation = isOn;
    this.relation(EBidFields.agent)?.setEditable(!isOn);
  }

  private relation(external_id: string) {
    const field = this.mapFields.get(external_id);
    return field instanceof AbstractFieldRelationFormController ? field : undefined;
  }
}
