import { action, makeObservable, observable } from 'mobx';
import { terms } from '@/eav/model';
import { EavSearchListNetworkLayer } from '@/eav/requests';
import { toIndependentPickInSectionActionSheetModalize } from '@/services/sheets';
import { periodTypes } from '../../rating';
import { DefaultDesktopWidget, LatestLoad, type RoleScope } from '../../widget';
import { type PlanWidgetCounter, parseModelDataToPlanWidget } from './counters';
import { PLAN_PERIODS, PlanWidgetOption } from './PlanWidgetOption';

const title = {
  myself: 'Мои планы',
  my_department: 'Планы департамента',
  my_office: 'Планы офиса',
  my_company: 'Планы компании',
};

const actionSheetSections = [
  { key: 'periodType', data: periodTypes },
  { key: 'PeriodNames', data: PLAN_PERIODS.map(({ key, title }) => ({ key, title })) },
];

/** How much of the plan for the user's scope has been reached in a period. */
export class PlanWidgetService extends DefaultDesktopWidget {
  readonly networkService = new EavSearchListNetworkLayer({
    app: 'plan',
    limit: 20,
    offset: 0,
    preFilters: [
      terms('status_id', [172, 173]),
      { ...terms('finishReason', [1397]), invert: true },
      terms('type', [1394]),
    ],
  });
  currentPlanWidgetOption: PlanWidgetOption;
  data: PlanWidgetCounter[] = [];
  private readonly load = new LatestLoad();

  constructor(
    private readonly userTimezone: string,
    role?: RoleScope,
  ) {
    super({ title, filterKey: 'user' }, role);
    this.currentPlanWidgetOption = new PlanWidgetOption(PLAN_PERIODS[0], 'current', userTimezone);
    makeObservable(this, {
      currentPlanWidgetOption: observable.ref,
      data: observable.ref,
      loadData: action.bound,
      onKeysSelected: action.bound,
      onSelectNewPlanWidgetOption: action.bound,
    });
  }

  get fetching() {
    return this.load.loading;
  }

  get timeOptionTitle() {
    return this.currentPlanWidgetOption.title;
  }

  loadData(quietly?: boolean) {
    if (!quietly) this.data = [];
    const filters = [...this.currentPlanWidgetOption.filterParams, ...this.differentRoleFilters];
    return this.load.run(
      () => this.networkService.search({ filters }),
      ({ data }) => {
        this.data = parseModelDataToPlanWidget(data);
      },
      quietly,
    );
  }

  onSelectNewPlanWidgetOption() {
    const { period, periodType } = this.currentPlanWidgetOption;
    void toIndependentPickInSectionActionSheetModalize({
      sections: actionSheetSections,
      selectedKeys: new Map<string, Set<string>>([
        ['PeriodNames', new Set([period])],
        ['periodType', new Set([periodType])],
      ]),
      onKeysSelected: this.onKeysSelected,
    });
  }

  onKeysSelected(keys: ReadonlyMap<string, string | undefined>) {
    const period = PLAN_PERIODS.find(({ key }) => key === keys.get('PeriodNames')) ?? PLAN_PERIODS[0];
    const periodType = keys.get('periodType') === 'previos' ? 'previos' : 'current';
    this.currentPlanWidgetOption = new PlanWidgetOption(period, periodType, this.userTimezone);
    return this.loadData();
  }
}
