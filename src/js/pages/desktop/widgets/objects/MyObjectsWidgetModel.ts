import { action, makeObservable, observable } from 'mobx';
import type { AppearancePressableProps } from '@/base/appearance';
import { DefaultDesktopWidget, DesktopWidgetWrapperRightComponents } from '../../widget';
import type { MyObjectsWidgetStatusesModel } from './MyObjectsWidgetStatusesModel';

export enum EMyObjectsWidgetButton {
  STATUSES = 0,
  LIST = 1,
}

const displayButtons = [
  { key: EMyObjectsWidgetButton.STATUSES, title: 'Статусы' },
  { key: EMyObjectsWidgetButton.LIST, title: 'Список' },
];

const title = {
  myself: 'Мои объекты',
  my_department: 'Объекты департамента',
  my_office: 'Объекты офиса',
  my_company: 'Объекты компании',
};

/** Decides which of its two views the widget of objects shows, if any. */
export class MyObjectsWidgetModel extends DefaultDesktopWidget {
  currentWidgetKey = EMyObjectsWidgetButton.STATUSES;

  constructor(readonly statusesModel: MyObjectsWidgetStatusesModel) {
    super({ title });
    makeObservable(this, { currentWidgetKey: observable, setCurrentWidgetKey: action });
  }

  get isObjectCreationVisible() {
    const { loading, isFirstRequest, total } = this.statusesModel;
    return !loading && !isFirstRequest && total === 0;
  }

  get widgetActions(): AppearancePressableProps[] {
    return displayButtons.map(({ key, title }) => {
      const preset =
        DesktopWidgetWrapperRightComponents[key === this.currentWidgetKey ? 'activeText' : 'inactiveText'];
      return { ...preset, Text: { ...preset.Text, title }, onPress: () => this.setCurrentWidgetKey(key) };
    });
  }

  setCurrentWidgetKey(key: EMyObjectsWidgetButton) {
    this.currentWidgetKey = key;
  }
}
