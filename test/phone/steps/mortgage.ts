import { toMortgageCalculatorModalize } from '@/configs/mortgage-lead/openers';
import {
  ESortType,
  MortgageProgramPreCalculate,
  MortgageProgramPreCalculateWithSelectionModel,
  type PreCalculateMetaInfo,
} from '@/pages/mortgage/model';
import { anOffer } from '@/pages/mortgage/model/sampleOffer';
import { toMortgageProgramBankOffersList } from '@/pages/mortgage/openers';
import { back, gone, press, see } from '../phone';

test('the calculator asks before it is left', async () => {
  void toMortgageCalculatorModalize({ passProps: {} });
  await see('Стоимость недвижимости');
  await back();
  await press('Выйти');
  await gone('Стоимость недвижимости');
});

test("the offers, and an offer's sheet left by Back", async () => {
  const nl = new MortgageProgramPreCalculate({ sortType: ESortType.asc });
  const passProps = {
    bankOffers: [anOffer({ programme: { life_insurance: 0.5, pv_20_percent: 0.3 } })],
    preCalculateNL: new MortgageProgramPreCalculateWithSelectionModel({ nl }),
    preCalculateMetaInfo: {} as PreCalculateMetaInfo,
    employmentTypeMap: new Map(),
    proof_of_income_Map: new Map(),
  };
  void toMortgageProgramBankOffersList({ passProps });
  await press('Изменить');
  await see('Возможные скидки');
  await back();
  await gone('Возможные скидки');
  await back();
  await gone('Подборка предложений');
});
