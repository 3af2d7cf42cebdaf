/*
 * Loads what the lead form needs, then sends the chosen offers as one mortgage lead. Loading
 * fetches the lead template and the brokers of the user's office, finds the id of the mortgage
 * credit type and builds the steps. On creation the saver passes the form's entity to leadBody,
 * which joins it with the calculator's payload, and the outcome decides which screens close and
 * what is shown.
 */
import {
  EMlCreditTypeCodes,
  EMortgageLeadFields,
  MortgageLeadAlias,
} from '@/configs/mortgage-lead/constants';
import { FormSave } from '@/eav/forms';
import {
  EAVInitApplicationData,
  EavInitService,
  type EavRecord,
  type RelationValue,
  readRelationValue,
} from '@/eav/model';
import { EavCardDataNetworkLayer, EavCreationNetworkLayer } from '@/eav/requests';
import { readEach } from '@/services/answers';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { localNotifyService } from '@/services/toasts';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { wait } from '@/utils/wait';
import { LoadedStepsModel } from '../LoadedStepsModel';
import type { SelectedOffersInputs } from '../openers';
import { leadBody } from './leadBody';
import { leadField, makeLeadStore } from './leadSteps';

export const OfficeAlias = 'office';

export enum EOfficeFields {
  responsible_broker = 'responsible_broker',
}

/** The pause between the press and the reading of the form. */
const CREATE_DELAY = 200;

interface Inputs extends SelectedOffersInputs, ScreenProps {
  onNewLeadModel: (lead: EavRecord) => void;
}

/**
 * Without an office there is nothing to ask for, so the list is empty and no request is made. The
 * form then starts without a suggested broker.
 */
async function fetchOfficeBrokers(): Promise<RelationValue[]> {
  const id = mainUserInfoStore.office?.id;
  if (id === undefined) return [];
  const { data } = await new EavCardDataNetworkLayer().fetchModel({ alias: OfficeAlias, id });
  const field = data.fields?.find(({ external_id }) => external_id === EOfficeFields.responsible_broker);
  return readEach("An office's broker", field?.values as RelationValue[] | undefined, readRelationValue);
}

/** Sends the chosen offers to a broker as a mortgage lead. */
export class MPSelectedBankOffersListModel extends LoadedStepsModel {
  readonly creatingNL = new EavCreationNetworkLayer({ alias: MortgageLeadAlias });
  /**
   * Stays -1 until loadSteps finds the mortgage option in the template, and also when the template
   * has no such option.
   */
  creditTypeValueId: number | string = -1;
  private readonly saver = new FormSave();

  constructor(private readonly inputs: Inputs) {
    super(inputs.componentId);
  }

  override async create() {
    const { store, creditTypeValueId } = this;
    const { bankOffers, bidModel, onNewLeadModel } = this.inputs;
    if (!store || this.creating) return;
    // Set before the pause, so a second press during those 200 ms already meets the guard above.
    this.setCreating(true);
    await wait(CREATE_DELAY);
    // One lead is made for the whole selection, and its price and credit come from the first
    // offer's payload. The other offers appear in the note.
    const payload = bankOffers[0]?.precalculatePayload ?? {};
    // The request reports other failures itself. A refusal is reported below, whatever fields it names.
    const result = await this.saver
      .create(store, {
        allMarked: null,
        unseen: () => '',
        send: (entity) =>
          this.creatingNL.createModel({ entity: leadBody({ payload, creditTypeValueId, bidModel, entity }) }),
      })
      .finally(() => this.setCreating(false));
    if (result.outcome === 'saved') {
      // Asked before any modal is dismissed, because closing this one could change the answer.
      const isAwaited = NavigationService.isInUse(this.inputs.componentId);
      // Awaited so that the modals are gone before the card of the new lead opens. If the user has
      // already left, only this form's own modal is dismissed and no card opens.
      if (isAwaited) await NavigationService.dismissAllModals();
      else void NavigationService.dismissModal(this.inputs.componentId);
      void localNotifyService.showSuccess('Заявка на ипотеку создана');
      if (isAwaited && result.reply.data) onNewLeadModel(result.reply.data);
    } else if (result.outcome === 'refused' && Object.keys(result.errors).length > 0) {
      // A refusal that names no fields is left without a toast.
      void localNotifyService.showError(JSON.stringify(result.errors));
    }
  }

  protected async loadSteps() {
    // The template comes first: the credit type is looked up in it and the steps are built from
    // its fields. A failure in either request ends loading and is reported by the base class.
    const initData = new EAVInitApplicationData(await new EavInitService(MortgageLeadAlias).fetchEavInit());
    const brokers = await fetchOfficeBrokers();
    // The server expects the option's id, which is found through its code in the template's
    // settings.
    const options = leadField(initData, EMortgageLeadFields.credit_type)?.config?.settings?.options;
    const mortgage = options?.find(({ code }) => code === EMlCreditTypeCodes.ipoteka);
    this.creditTypeValueId = (mortgage?.id as number | string | undefined) ?? -1;
    return makeLeadStore(this.inputs, initData, brokers);
  }
}
