/*
 * Runs the calculator from loading the dictionaries to opening the list of offers. The base class
 * calls loadSteps, which builds the form and gives its store to the steps; the next button pages
 * through them and on the last one sends the request. The form is kept beside the store because it
 * converts the body and supplies the names and code maps that the next screen needs.
 */
import type { MortgageCalculatorInputs } from '@/configs/mortgage-lead/openers';
import { FormSave } from '@/eav/forms';
import type { ScreenProps } from '@/services/navigation';
import { asFetchError, isToldByNetwork } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { LoadedStepsModel } from '../LoadedStepsModel';
import {
  EavFetchDictionariesNL,
  ESortType,
  MortgageProgramPreCalculate,
  MortgageProgramPreCalculateWithSelectionModel,
  readOffers,
} from '../model';
import { toMortgageProgramBankOffersList } from '../openers';
import { CalculatorForm } from './CalculatorForm';

const application = { alias: 'mortgage-program', title: 'Ипотечный калькулятор' };

/** Asks in three steps about a client's purchase, and requests the offers of banks for it. */
export class MortgageCalculatorModalizeModel extends LoadedStepsModel {
  readonly dictionaryNetworkLayer = new EavFetchDictionariesNL({ application });
  readonly preCalculateNL = new MortgageProgramPreCalculate({ sortType: ESortType.asc });
  /**
   * Stays undefined until the dictionaries have arrived, and also if loading them fails.
   */
  form: CalculatorForm | undefined = undefined;
  private readonly saver = new FormSave();

  /**
   * The function that opens the offers can be replaced by the caller; by default it is the real
   * navigation.
   */
  constructor(
    private readonly inputs: MortgageCalculatorInputs & ScreenProps,
    private readonly showOffers = toMortgageProgramBankOffersList,
  ) {
    super(inputs.componentId);
  }

  override get rightButtonText() {
    return this.swiperModel.isEnd ? 'Готово' : 'Далее';
  }

  override onNextButtonPressed() {
    if (this.swiperModel.isEnd) void this.preCalculate();
    else this.swiperModel.nextPage();
  }

  async preCalculate() {
    const { form } = this;
    // A second press while a request is running is ignored, so one form does not send two requests
    // at once.
    if (!form || this.creating) return;
    this.setCreating(true);
    const result = await this.saver.create(form.store, {
      allMarked: null,
      unseen: JSON.stringify,
      send: async (entity) => {
        const precalculatePayload = form.convertEntity(entity);
        // The converted body is used twice: it is sent, and it goes to readOffers with the code
        // maps. The lead form later takes its price and down payment from the payload of the first
        // offer.
        const reply = await this.preCalculateNL.preCalculate({ entity: precalculatePayload });
        return readOffers(reply, { ...form.typeMaps, precalculatePayload });
      },
    });
    this.setCreating(false);
    // The user may have been asked about leaving while the request ran. Without such a question
    // this promise is already resolved and the result is handled at once.
    await this.answer;
    // If the user chose to leave, the result is dropped, whether offers or an error, so nothing
    // opens over the screen they went back to.
    if (this.isClosed) return;
    // A refusal names the fields at fault, and the user is taken to the first step that has one of
    // them.
    if (result.outcome === 'refused') this.toFirstStepWith(Object.keys(result.errors));
    if (result.outcome === 'failed') tell(result.failure);
    if (result.outcome !== 'saved') return;
    // The next screen gets the network layer that made this request, wrapped for selection, along
    // with the names and maps as they are at this moment.
    const passProps = {
      ...form.typeMaps,
      bankOffers: result.reply,
      preCalculateNL: new MortgageProgramPreCalculateWithSelectionModel({ nl: this.preCalculateNL }),
      preCalculateMetaInfo: form.preCalculateMetaInfo,
      bidModel: this.inputs.bidModel,
    };
    void this.showOffers({ passProps });
  }

  protected async loadSteps() {
    // A rejection here is reported by the base class's init, which then leaves the store unset and
    // thereby shows the loading error.
    this.form = new CalculatorForm(await this.dictionaryNetworkLayer.fetchDictionaries());
    return this.form.store;
  }
}

/** Shows a failure, unless the network layer has: this toast would replace "Нет доступа", which says more. */
function tell(failure: unknown) {
  const problem = asFetchError(failure);
  if (!isToldByNetwork(problem)) void localNotifyService.showError(problem.message ?? 'Неизвестная ошибка');
}
