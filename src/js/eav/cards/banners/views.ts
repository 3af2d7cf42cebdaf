import { registerFieldViews } from '@/eav/forms';
import { ButtonLinkCustomFormComponent } from './ButtonLinkCustomFormComponent';
import { DefaultCreationBannerComponent } from './DefaultCreationBannerComponent';
import { GradientBannerInfo } from './GradientBannerInfo';
import { InformationString } from './InformationString';
import { ResultInfoBannerComponent } from './ResultInfoBannerComponent';

const views = {
  ButtonLinkCustomFormComponent,
  DefaultCreationBannerComponent,
  GradientBannerInfo,
  ResultInfoBannerComponent,
};
registerFieldViews({ ...views, InformationString });

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
