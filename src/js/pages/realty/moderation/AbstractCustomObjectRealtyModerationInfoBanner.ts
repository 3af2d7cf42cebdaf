import { AbstractFilterFormController, type FieldViewName, ownField, registerFieldViews } from '@/eav/forms';
import { ObjectRealtyModerationBannerComponent } from './ObjectRealtyModerationBannerComponent';

// Only this card draws it, so it comes with the card's script.
registerFieldViews({ ObjectRealtyModerationBannerComponent });

declare module '@/eav/forms/fieldViews' {
  interface FieldViews {
    ObjectRealtyModerationBannerComponent: true;
  }
}

interface Props {
  key: string;
  component?: FieldViewName;
}

/** Holds nothing: its view reads the card around it. */
export class AbstractCustomObjectRealtyModerationInfoBanner extends AbstractFilterFormController<undefined> {
  constructor({ key, component = 'ObjectRealtyModerationBannerComponent' }: Props) {
    super(ownField(key, ''));
    this.Component = component;
  }
}
