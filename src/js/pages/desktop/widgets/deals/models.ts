import type { SavedFilter } from '@/eav/filters/store';
import { EavModel, fieldText, terms } from '@/eav/model';
import { SpecialItems } from '@/eav/relations';
import { AppRoutesDictionary, NAVIGATION_COMPONENTS } from '@/services/navigation';
import { dayjs } from '@/utils/dates';
import { PLURAL_FORMS } from '@/utils/plural';
import { DefaultDesktopWidget, joinFilters, type WidgetListOptions } from '../../widget';

const allMyDealsPrefilter: SavedFilter = {
  value: [terms('status_id', [SpecialItems.open.id], false)],
  view_state: { status_id: { value: [SpecialItems.open.id], invert: false } },
  sort_value: { active: 'dateDeal', direction: 'asc' },
};

const title = {
  myself: 'Мои сделки',
  my_department: 'Сделки департамента',
  my_office: 'Сделки офиса',
  my_company: 'Сделки компании',
};

export class MyDealsWidgetModel extends DefaultDesktopWidget {
  /** The filter for both the carousel and the whole list. */
  readonly currentFilter = joinFilters(allMyDealsPrefilter, this.currentRoleFilter);

  constructor() {
    super({ title, filterKey: 'agents' });
  }
}

export class MyDealsWidgetFooterModel extends EavModel {
  get feePlanForAgentText() {
    return fieldText(this, 'feePlanForAgent', { emptyPlaceholder: '-' });
  }

  get dateDeal() {
    const date = this.getField('dateDeal')?.getMainValue<'date'>()?.value?.date;
    return date ? dayjs(date) : undefined;
  }
}

export const MyDealsWidgetConfig: WidgetListOptions<MyDealsWidgetFooterModel> = {
  application: AppRoutesDictionary.get('deal')!.applicationInfo,
  applyTitlePluralForms: PLURAL_FORMS.GENITIVE_DEALS,
  needToSaveFilter: false,
  ignoreLogEvent: true,
  cardDetailConfig: { componentName: NAVIGATION_COMPONENTS.DealsModelDetail.name },
  parsedModel: (record, initData) => new MyDealsWidgetFooterModel(record, initData),
};
