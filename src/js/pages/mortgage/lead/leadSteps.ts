/*
 * Builds the steps of the lead form from the chosen offers, the loaded template, the office's
 * brokers and the bid's clients. Broker and client controllers are made from template fields, with
 * known people filled in beforehand, while the offers and the note use the form's own fields. The
 * resulting store holds the steps in the order in which the user goes through them.
 */
import { EMortgageLeadFields as Lead, MortgageLeadAlias } from '@/configs/mortgage-lead/constants';
import {
  AbstractFieldRelationFormController,
  AbstractFieldTextFormController,
  BlocksOfFieldsStore,
  convertFieldToFormController,
  ownField,
} from '@/eav/forms';
import type { EAVInitApplicationData, RelationValue } from '@/eav/model';
import { FlatlistBlockForFieldsComponent, makeStep, singleSteps } from '@/eav/steps';
import type { SelectedOffersInputs } from '../openers';
import { MPSelectedBankOfferCustomFormModel } from './MPSelectedBankOfferCustomFormModel';
import { getFormattedValues } from './note';

/**
 * Undefined both when there is no template and when it lacks the field, so callers handle one
 * case.
 */
export const leadField = ({ template }: EAVInitApplicationData, id: Lead) =>
  template?.fields.find(({ external_id }) => external_id === id);

/** If one person is known, that person is selected. Several known people come first in the list. */
function personField(initData: EAVInitApplicationData, id: Lead, known: readonly RelationValue[]) {
  const field = leadField(initData, id);
  const controller =
    field &&
    convertFieldToFormController({
      alias: MortgageLeadAlias,
      field,
      template: initData.template,
      currentValues: [...known],
    });
  // Covers a missing field as well as one of another type: either way the step is left out.
  if (!(controller instanceof AbstractFieldRelationFormController)) return undefined;
  controller.Component = 'StepRelationComponent';
  controller.clearStaticValues();
  // The selected people are copied into a list section before the selection is cleared; in the
  // reverse order the list would be empty. One known person skips this and stays selected, and
  // with none the field starts empty.
  if (known.length > 1) {
    controller.store.setSections([{ key: 'static', data: [...controller.store.selectedItems] }]);
    controller.clear();
  }
  return controller;
}

/** The steps: offers, broker, client and note. Fields that the template lacks are left out. */
export function makeLeadStore(
  inputs: SelectedOffersInputs,
  initData: EAVInitApplicationData,
  brokers: RelationValue[],
) {
  const { bankOffers, preCalculateMetaInfo, bidModel } = inputs;
  // Without a bid, or without clients in it, the list is empty and the user has to find the
  // client.
  const clients = (bidModel?.getField('client')?.values ?? []) as RelationValue[];
  const client = personField(initData, Lead.client, clients);
  // Set here whatever the template says, so the client step cannot be completed without a choice.
  client?.setRequired(true);
  // Starts with the summary of the offers, which the user can read and change before sending.
  const note = new AbstractFieldTextFormController({
    ...ownField(Lead.note, 'Примечание', { type: 'text' }),
    storeProps: { value: getFormattedValues(bankOffers, preCalculateMetaInfo) },
    Component: 'StepTextComponent',
  });
  // Only the first broker is passed on, so there is never more than one known and that one is
  // already selected.
  return new BlocksOfFieldsStore({
    blocks: [
      makeStep(
        'selected_offers',
        [new MPSelectedBankOfferCustomFormModel(bankOffers)],
        FlatlistBlockForFieldsComponent,
      ),
      ...singleSteps(personField(initData, Lead.broker, brokers.slice(0, 1)), client, note),
    ],
  });
}
