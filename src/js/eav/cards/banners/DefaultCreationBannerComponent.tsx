import { observer } from 'mobx-react-lite';
import { use } from 'react';
import type { FieldViewProps } from '@/eav/forms';
import { EavPageModelDetailWrapperContext, useRelatedCreation } from '@/eav/navigation';
import type { AbstractCustomFormInfoBanner } from './AbstractCustomFormInfoBanner';
import { DefaultInfoBanner } from './DefaultInfoBanner';

/** Creates a record that refers to the card's, and opens it over the card. */
export const DefaultCreationBannerComponent = observer(function DefaultCreationBannerComponent({
  controller,
}: FieldViewProps<AbstractCustomFormInfoBanner>) {
  const fromEavModel = use(EavPageModelDetailWrapperContext)?.cardInitData;
  const createRelated = useRelatedCreation();
  const { applicationInfo } = controller.rootData;
  return (
    <DefaultInfoBanner
      model={controller.banner}
      onPress={() => fromEavModel && createRelated({ applicationInfo, fromEavModel })}
    />
  );
});
