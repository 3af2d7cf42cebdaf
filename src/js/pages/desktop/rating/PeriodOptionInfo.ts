import { toIndependentPickInSectionActionSheetModalize } from '@/services/sheets';
import { dayjs } from '@/utils/dates';
import { type PeriodType, periodTypes, type RatingPeriodValue, ratingPeriodsOf } from './periods';

/** The choice of a period. The periods are calculated from the day on which this is created. */
export class PeriodOptionInfo {
  private readonly ratingPeriods = ratingPeriodsOf(dayjs());
  private currentRatingPeriod: RatingPeriodValue = this.ratingPeriods[0];
  private currentPeriodType: PeriodType = 'current';
  readonly topBarButton = {
    Icon: { name: 'Calendar' },
    'aria-label': 'Период',
    onPress: () => this.choose(),
  } as const;

  constructor(private readonly onNewPeriods: () => void) {}

  getCurrentPeriods() {
    return this.currentRatingPeriod.getRatingPeriod(this.currentPeriodType);
  }

  private choose() {
    void toIndependentPickInSectionActionSheetModalize({
      sections: [
        { key: 'period', data: this.ratingPeriods.map(({ key, title }) => ({ key, title })) },
        { key: 'periodType', data: periodTypes },
      ],
      selectedKeys: new Map<string, Set<string>>([
        ['period', new Set([this.currentRatingPeriod.key])],
        ['periodType', new Set([this.currentPeriodType])],
      ]),
      onKeysSelected: (keys) => {
        const { ratingPeriods } = this;
        this.currentRatingPeriod =
          ratingPeriods.find(({ key }) => key === keys.get('period')) ?? ratingPeriods[0];
        this.currentPeriodType = keys.get('periodType') === 'previos' ? 'previos' : 'current';
        this.onNewPeriods();
      },
    });
  }
}
