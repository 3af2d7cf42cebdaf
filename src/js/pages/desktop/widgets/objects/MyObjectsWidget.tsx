import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import { objectRealtyAlias } from '@/configs/object-realty';
import {
  CreatorFormPanel,
  type CreatorFormPanelModel,
  ListWidgetWrapper,
  type RefreshHandle,
  useRefreshHandle,
  type WidgetProps,
} from '../../widget';
import { MyObjectsWidgetList } from './MyObjectsWidgetList';
import { EMyObjectsWidgetButton, type MyObjectsWidgetModel } from './MyObjectsWidgetModel';
import { MyObjectsWidgetStatuses } from './MyObjectsWidgetStatuses';

const invitation: CreatorFormPanelModel = {
  alias: objectRealtyAlias,
  imageName: 'OnlinePresentation',
  title: 'Активируйте поток покупателей',
  subtitle: 'Создайте объект и пройдите модерацию, чтобы он начал рекламироваться',
};

export const MyObjectsWidget = observer(function MyObjectsWidget({
  ref,
  model,
}: Pick<WidgetProps, 'ref'> & { model: MyObjectsWidgetModel }) {
  const { statusesModel } = model;
  const carousel = useRef<RefreshHandle>(null);
  // Only the statuses: a new carousel loads its list itself.
  useLayoutEffect(() => void statusesModel.searchData(), [statusesModel]);
  useRefreshHandle(ref, (quietly) => {
    void statusesModel.searchData(quietly);
    carousel.current?.refresh(quietly);
  });
  if (model.isObjectCreationVisible) return <CreatorFormPanel model={invitation} />;

  return (
    <ListWidgetWrapper title={model.title} rightComponents={model.widgetActions}>
      {model.currentWidgetKey === EMyObjectsWidgetButton.LIST ? (
        <MyObjectsWidgetList ref={carousel} currentFilter={statusesModel.currentRoleFilter} />
      ) : (
        <MyObjectsWidgetStatuses model={statusesModel} />
      )}
    </ListWidgetWrapper>
  );
});
