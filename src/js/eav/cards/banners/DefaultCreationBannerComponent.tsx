import { observer } from 'mobx-react-lite';
import { use } from 'react';
import type { FieldViewProps } from '@/eav/forms';
import type { EavRecord } from '@/eav/model';
import { EavPageModelDetailWrapperContext, useEavNavigation } from '@/eav/navigation';
import type { AbstractCustomFormInfoBanner } from './AbstractCustomFormInfoBanner';
import { DefaultInfoBanner } from './DefaultInfoBanner';

/** Creates a record that refers to the card's, and opens it over the card. */
export const DefaultCreationBannerComponent = observer(function DefaultCreationBannerComponent({
  controller,
}: FieldViewProps<AbstractCustomFormInfoBanner>) {
  const fromEavModel = use(EavPageModelDetailWrapperContext)?.cardInitData;
  const { componentId, toCreation, toCardDetail } = useEavNavigation();
  const { applicationInfo, creationPage, cardDetail } = controller.rootData;
  const componentName = cardDetail?.componentName ?? '';

  const create = () => {
    if (!componentId || !fromEavModel) return;
    toCreation({
      componentName: creationPage?.componentName ?? '',
      passProps: {
        rootComponentId: componentId,
        applicationInfo,
        cardDetailConfig: { componentName },
        fromEavModel,
        onNewModel: ({ model }: { model: Pick<EavRecord, 'id'> }) =>
          toCardDetail({
            componentName,
            passProps: {
              rootComponentId: componentId,
              cardProps: { card: { id: model.id }, applicationInfo },
            },
          }),
      },
    });
  };
  return <DefaultInfoBanner model={controller.banner} onPress={create} />;
});
