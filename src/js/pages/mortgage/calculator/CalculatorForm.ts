/*
 * Builds the calculator's fields from the loaded dictionaries, arranges them in three steps and
 * turns the filled form into a request body. The controllers are created once and shared: the
 * steps show them, the reactions change them and the getters read the selections from them. A
 * choice travels from a controller's store through a MobX reaction to the fields that depend on
 * it. When the form is sent, the maternal capital flag decides which of the amounts go into the
 * body.
 */
import { reaction } from 'mobx';
import {
  AbstractCompositionCustomForm,
  AbstractFieldAddressFormController,
  AbstractFieldBooleanFormController,
  AbstractFieldCategoryFormController,
  AbstractFieldMoneyFormController,
  AbstractFieldNumberFormController,
  BlocksOfFieldsStore,
  type ChoiceItem,
  EFieldAddressSearchType,
  ownField,
} from '@/eav/forms';
import { FlatlistBlockForFieldsComponent, makeStep } from '@/eav/steps';
import { readEach } from '@/services/answers';
import { PLURAL_FORMS_CONSTANTS } from '@/utils/plural';
import {
  amountOf,
  capitalGroup,
  type Dictionaries,
  type DictionaryItem,
  EEmploymentType,
  EMPPropertyTypeIds,
  EProofOffIncome,
  EMortgageCalculatorFields as Key,
  type PreCalculateMetaInfo,
  type PreCalculatePayload,
  type TypeMaps,
} from '../model';

/** Items without an id get their index. */
export const dataConverter = (items: DictionaryItem[] | null | undefined): ChoiceItem[] =>
  readEach(
    'A choice of the calculator',
    items?.map((item, index) => ({ item, index })),
    ({ item, index }) => ({
      ...item,
      text: item.text ?? item.title,
      id: item.id ?? index,
    }),
  );

/**
 * The options form a single section. A missing dictionary is passed on to dataConverter as it is,
 * so callers need no check of their own.
 */
const choice = (key: Key, title: string, items: DictionaryItem[] | null | undefined) =>
  new AbstractFieldCategoryFormController({
    ...ownField(key, title, { type: 'category', required: true }),
    storeProps: { sections: [{ key: '0', data: dataConverter(items) }] },
    Component: 'FormCategoryComponent',
  });

/**
 * Whether an amount is required is up to the caller: the price and the down payment start as
 * required, the two sums of the capital group as optional.
 */
const money = (key: Key, title: string, required: boolean) =>
  new AbstractFieldMoneyFormController({
    ...ownField(key, title, { type: 'money', required }),
    storeProps: {},
    Component: 'FormMoneyComponent',
  });

const years = (key: Key, title: string) =>
  new AbstractFieldNumberFormController({
    ...ownField(key, title, { type: 'integer', required: true }),
    storeProps: {},
    Component: 'FormNumberComponent',
    measurement: PLURAL_FORMS_CONSTANTS.years,
  });

const makeFields = (lists: Dictionaries) => ({
  loanType: choice(Key.loanType, 'Вид кредита', lists.loan_type),
  lendingProgram: choice(Key.lendingProgram, 'Программа ипотеки', lists.lending_program),
  propertyType: choice(Key.propertyType, 'Тип недвижимости', lists.property_type),
  propertyPrice: money(Key.propertyPrice, 'Стоимость недвижимости', true),
  sellerType: choice(Key.sellerType, 'Продавец недвижимости', lists.seller_type),
  propertyLocation: new AbstractFieldAddressFormController({
    ...ownField(Key.propertyLocation, 'Город покупки недвижимости', { type: 'address', required: true }),
    storeProps: {},
    searchType: EFieldAddressSearchType.search,
    Component: 'FormAddressComponent',
  }),
  loanTermYears: years(Key.loanTermYears, 'Срок кредита'),
  initialPayment: money(Key.initialPayment, 'Первоначальный взнос', true),
  useMaternalCapital: new AbstractFieldBooleanFormController({
    ...ownField(Key.useMaternalCapital, 'Использовать мат.кап', { type: 'boolean' }),
    storeProps: {},
    Component: 'FormBooleanComponent',
  }),
  ownFunds: money(Key.ownFunds, 'Собственные средства', false),
  maternalCapitalSum: money(Key.maternalCapitalSum, 'Сумма материнского капитала', false),
  employmentType: choice(Key.employmentType, 'Трудоустройство', lists.employment_type),
  proofOfIncome: choice(Key.proofOfIncome, 'Подтверждение дохода', lists.proof_of_income),
  clientAge: years(Key.clientAge, 'Возраст'),
  maritalStatus: choice(Key.maritalStatus, 'Семейное положение', lists.marital_status),
  citizenship: choice(Key.citizenship, 'Гражданство', lists.citizenship),
});

/**
 * Derived from makeFields, so a field added there is typed here without a second declaration.
 */
type Fields = ReturnType<typeof makeFields>;

/**
 * Places the same controllers that the form keeps in its fields; copies would not be reached by
 * the reactions.
 */
function makeSteps(fields: Fields) {
  const property = new AbstractCompositionCustomForm({
    key: 'propertyComposition',
    forms: [fields.propertyType, fields.propertyPrice, fields.sellerType],
    component: 'StepListCompositionCustomFormComopnent',
  });
  const capital = capitalGroup('maternalCapitalComposition', [
    fields.useMaternalCapital,
    fields.ownFunds,
    fields.maternalCapitalSum,
  ]);
  const { employmentType, proofOfIncome, clientAge, maritalStatus, citizenship } = fields;
  // Object.entries keeps the order in which these string keys are written, so that order is the
  // order of the steps.
  return Object.entries({
    mortgageInfoBlock: [fields.loanType, fields.lendingProgram, property, fields.propertyLocation],
    creditInfoBlock: [fields.loanTermYears, fields.initialPayment, capital],
    userInfoBlock: [employmentType, proofOfIncome, clientAge, maritalStatus, citizenship],
  }).map(([key, forms]) => makeStep(key, forms, FlatlistBlockForFieldsComponent));
}

/**
 * Undefined while nothing is chosen, which is why callers use optional access.
 */
const chosen = ({ store }: AbstractFieldCategoryFormController) => store.selectedItems[0];
const optionsOf = ({ store }: AbstractFieldCategoryFormController) =>
  store.sections.flatMap(({ data }) => data);
/**
 * The amount object itself, not its number, so that a caller can both read its value and set it.
 */
const amountIn = ({ store }: AbstractFieldMoneyFormController) => store.selectedItems[0];

/** A house that is not built yet has no seller. */
const withoutSeller = new Set<unknown>([
  EMPPropertyTypeIds.purpose_build_house,
  EMPPropertyTypeIds.purpose_build_house_comp,
]);

/** The three steps of the calculator, with the rules between their fields. */
export class CalculatorForm {
  readonly fields: Fields;
  readonly store: BlocksOfFieldsStore;

  /**
   * The order matters: the steps need the fields, and the reactions read the fields as soon as
   * they are set up.
   */
  constructor(dictionaries: Dictionaries) {
    this.fields = makeFields(dictionaries);
    this.store = new BlocksOfFieldsStore({ blocks: makeSteps(this.fields) });
    this.initReactions();
  }

  /**
   * Leads from the ids that the payload holds back to dictionary codes. With items that have no
   * id, [OTHER, WITHOUT_PROOF] gives 0 → OTHER and 1 → WITHOUT_PROOF.
   */
  get typeMaps(): TypeMaps {
    const codes = (field: AbstractFieldCategoryFormController) =>
      new Map(optionsOf(field).map(({ id, code }) => [id, code]));
    return {
      employmentTypeMap: codes(this.fields.employmentType),
      proof_of_income_Map: codes(this.fields.proofOfIncome),
    };
  }

  /**
   * Names of the current choices for display. An unselected field gets a fallback phrase, so no
   * name is left undefined; for the city an empty text counts as missing too.
   */
  get preCalculateMetaInfo(): PreCalculateMetaInfo {
    const { fields } = this;
    const name = (field: AbstractFieldCategoryFormController) => chosen(field)?.title ?? chosen(field)?.text;
    return {
      cityName: fields.propertyLocation.store.selectedItems[0]?.text || 'Неизсвестный город',
      propertyTypeName: name(fields.propertyType) ?? 'Без типа недвижимости',
      sellerTypeName: name(fields.sellerType) ?? 'Без продавца недвижимости',
      loanTypeName: name(fields.loanType) ?? 'Без вида кредита',
      employmentTypeName: name(fields.employmentType) ?? 'Без трудоустройства',
      proofOfIncomeName: name(fields.proofOfIncome) ?? 'Без подтверждение дохода',
      maritalStatusName: name(fields.maritalStatus) ?? 'Без семейного положения',
      citizenshipName: name(fields.citizenship) ?? 'Без гражданства',
    };
  }

  /** The body to send: amounts without a currency, and either the down payment or the sums it consists of. */
  convertEntity({ template_id, ...entity }: Record<string, unknown>): PreCalculatePayload {
    // An amount such as { value: '400' } is reduced to '400'. Null and plain ids have no inner
    // value and pass through unchanged.
    const plain = Object.entries(entity).map(([key, value]) => [
      key,
      (value as { value?: unknown } | null)?.value || value,
    ]);
    const {
      initial_payment,
      use_maternal_capital,
      own_funds,
      maternal_capital_sum,
      ...rest
    }: PreCalculatePayload = Object.fromEntries(plain);
    // The absence of initial_payment is meaningful: leadBody takes it as the sign to add up own
    // funds and maternal capital instead.
    return this.fields.useMaternalCapital.selectedItemIsTrue
      ? { ...rest, use_maternal_capital: true, own_funds, maternal_capital_sum }
      : { ...rest, initial_payment };
  }

  /**
   * MobX reactions do not run their effect at set-up, so the initial flags come from makeFields
   * and the rules apply from the first change on.
   */
  private initReactions() {
    const { employmentType, proofOfIncome, propertyType, sellerType } = this.fields;
    const { useMaternalCapital, ownFunds, maternalCapitalSum, initialPayment } = this.fields;
    reaction(
      () => chosen(employmentType)?.code === EEmploymentType.NotEmployed,
      (hasNoIncome) => {
        // The dictionary may lack this option. The proof then stays editable, since locking the
        // field without a value would leave a required field that nobody can fill.
        const none = optionsOf(proofOfIncome).find(({ code }) => code === EProofOffIncome.WithoutProof);
        proofOfIncome.setEditable(!(hasNoIncome && none));
        if (hasNoIncome && none) proofOfIncome.store.setSelectedItems([none]);
      },
    );
    // With no property type chosen the id is undefined, which is not in the set, so a seller is
    // expected. Switching between the two unbuilt kinds keeps the result the same and does not run
    // the effect again.
    reaction(
      () => !withoutSeller.has(chosen(propertyType)?.id),
      (hasSeller) => {
        sellerType.setEditable(hasSeller);
        // The requirement has to go together with the editing: a locked, empty field that is still
        // required would block the step.
        sellerType.setRequired(hasSeller);
        if (!hasSeller) sellerType.clear();
      },
    );
    // The first function returns a new object on every evaluation, so the effect runs after a
    // change of the flag or of either sum. It writes to the down payment, which the first function
    // does not read, so that write cannot start it again.
    reaction(
      () => ({
        isOn: useMaternalCapital.selectedItemIsTrue,
        sum: amountOf(amountIn(maternalCapitalSum)?.value) + amountOf(amountIn(ownFunds)?.value),
      }),
      ({ isOn, sum }) => {
        initialPayment.setRequired(!isOn);
        initialPayment.setEditable(!isOn);
        // Shows the total in the locked field, rounded to whole units: 400.4 + 350.4 = 750.8
        // becomes '751'. When the flag goes off, this total is kept as the down payment, while the
        // two sums are cleared.
        if (isOn) amountIn(initialPayment)?.setValue(String(Math.round(sum)));
        else for (const field of [maternalCapitalSum, ownFunds]) field.clear();
      },
    );
  }
}
