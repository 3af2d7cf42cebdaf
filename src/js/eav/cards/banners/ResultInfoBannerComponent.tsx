import { use } from 'react';
import type { FieldViewProps } from '@/eav/forms';
import { EavPageModelDetailWrapperContext } from '@/eav/navigation';
import { DefaultInfoBanner } from './DefaultInfoBanner';
import type { ResultInfoBannerComponentModel } from './ResultInfoBannerComponentModel';

interface Props extends FieldViewProps<ResultInfoBannerComponentModel> {
  /** Called before the section opens. */
  onPress?: () => void;
}

export function ResultInfoBannerComponent({ controller, onPress }: Props) {
  const card = use(EavPageModelDetailWrapperContext);
  return (
    <DefaultInfoBanner
      model={controller.abstractInfoModel}
      style={{ marginTop: 0 }}
      onPress={() => {
        onPress?.();
        card?.selectTab?.(controller.eavPageModelDetailWrapperTab);
      }}
    />
  );
}
