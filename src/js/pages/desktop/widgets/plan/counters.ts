import { MoneyValue } from '@/eav/forms';
import { EavModel, type EavRecord } from '@/eav/model';
import { ColorTheme } from '@/theme';
import { toShortNumericString } from '@/utils/numbers';
import { figureOf, getValueFromIntegerField } from '../../widget';

/** Each value is the field with the counter's actual number. */
export enum EPlanWidgetCounterId {
  Activation = 'activationFact',
  Exclusive = 'exclusiveFact',
  Decline = 'declineFact',
  ContractsWithBuyers = 'cstContractFact',
  ValMoney = 'valFactMoney',
  ValPredictMoney = 'valPredictMoney',
}

export interface PlanWidgetCounter {
  id: EPlanWidgetCounterId;
  label: string;
  /** The reached part of the plan in percent, as the platform calculates it. */
  progress: number;
  plannedValue: number;
  actualValue: number;
  diffValue: number;
  prettyShortStringValue: string;
  color: string;
  secondaryColor: string;
  measure?: string;
}

const Id = EPlanWidgetCounterId;

/** The caption, the fields with the plan and the percentage and, for money, the format of its currency. */
const COUNTERS: readonly [EPlanWidgetCounterId, string, string, string, ('sign' | 'iso_id')?][] = [
  [Id.Activation, 'Активации', 'activationPlan', 'activationPerformPercent'],
  [Id.Exclusive, 'Эксклюзивы', 'exclusivePlan', 'exclusivePerformPercent'],
  [Id.Decline, 'Снижение', 'declinePlan', 'declinePerformPercent'],
  [Id.ContractsWithBuyers, 'Договоры с покупателями', 'cstContractPlan', 'cstContractPerformPercent'],
  [Id.ValMoney, 'Вал', 'valPlanMoney', 'valPerformPercent', 'sign'],
  [Id.ValPredictMoney, 'Вал прогноз', 'valPlanMoney', 'valPredictPercent', 'iso_id'],
];

export function getPlanProgressColor(percent: number) {
  if (percent >= 80) return { mainColor: ColorTheme.Green_300, secondaryColor: ColorTheme.Green_50 };
  if (percent >= 50) return { mainColor: ColorTheme.YELLOW_300, secondaryColor: ColorTheme.YELLOW_50 };
  return { mainColor: ColorTheme.Red_300, secondaryColor: ColorTheme.Red_50 };
}

function getCurrencyFromField(plan: EavModel, external_id: string) {
  const money = plan.getField(external_id)?.getMainValue<'money'>();
  return new MoneyValue({ value: String(money?.value ?? ''), currency: money?.currency ?? undefined });
}

/** The counters of the first plan that was found. */
export function parseModelDataToPlanWidget(records: readonly EavRecord[] | null): PlanWidgetCounter[] {
  const found = records?.find(Boolean);
  if (!found) return [];
  const plan = new EavModel(found);
  const number = (field: string) => figureOf(getValueFromIntegerField(plan, field));
  const amount = (field: string) => figureOf(getCurrencyFromField(plan, field).getNumber());
  return COUNTERS.map(([id, label, planField, percentField, measure]) => {
    const read = measure ? amount : number;
    const [plannedValue, actualValue, progress] = [read(planField), read(id), number(percentField)];
    const { mainColor: color, secondaryColor } = getPlanProgressColor(progress);
    return {
      id,
      label,
      progress,
      plannedValue,
      actualValue,
      diffValue: plannedValue - actualValue,
      prettyShortStringValue: `${toShortNumericString(actualValue)}/${toShortNumericString(plannedValue)}`,
      color,
      secondaryColor,
      measure: measure && getCurrencyFromField(plan, id).currency[measure],
    };
  });
}
