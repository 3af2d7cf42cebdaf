import { action, makeObservable, observable } from 'mobx';
import { toActionSheetModalize } from '@/services/sheets';
import { toPieChartModalize } from '../../pieChart';
import { periodButton, type ToEavList } from '../../widget';
import { MonthKeys, PotentialWidgetController } from './PotentialWidgetController';

const MONTH_TEXT_MAP = {
  [MonthKeys.CURRENT]: 'Текущий месяц',
  [MonthKeys.FUTURE]: 'Следующий месяц',
  [MonthKeys.PAST]: 'Предыдущий месяц',
};

/** Three months, of which the widget shows one. */
export class PotentialWidgetService {
  readonly controllers: readonly { tabTitle: string; controller: PotentialWidgetController }[];
  controllerIndex = MonthKeys.CURRENT;

  constructor(toEavList: ToEavList, timezone: string) {
    this.controllers = (['CURRENT', 'FUTURE', 'PAST'] as const).map((month) => ({
      tabTitle: MONTH_TEXT_MAP[MonthKeys[month]],
      controller: new PotentialWidgetController(month, toEavList, timezone),
    }));
    makeObservable(this, {
      controllerIndex: observable,
      onKeySelected: action.bound,
      showMonthModalize: action.bound,
      showPieChartModalize: action.bound,
    });
  }

  get currentController() {
    return this.controllers[this.controllerIndex]!.controller;
  }

  get showMonthModalizeButtonProps() {
    return [periodButton(MONTH_TEXT_MAP[this.controllerIndex], this.showMonthModalize)];
  }

  update() {
    for (const { controller } of this.controllers) void controller.update();
  }

  onKeySelected(key: string) {
    this.controllerIndex = Number(key);
  }

  showMonthModalize() {
    void toActionSheetModalize({
      sections: [
        { key: 'keys', data: Object.entries(MONTH_TEXT_MAP).map(([key, title]) => ({ key, title })) },
      ],
      selectedKeys: new Set([String(this.controllerIndex)]),
      onKeySelected: this.onKeySelected,
    });
  }

  showPieChartModalize() {
    void toPieChartModalize({ pieControllers: this.controllers, currentController: this.controllerIndex });
  }
}
