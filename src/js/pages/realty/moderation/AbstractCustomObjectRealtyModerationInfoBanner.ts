import { AbstractFilterFormController, type FieldViewName, ownField, registerFieldViews } from '@/eav/forms';
import { ObjectRealtyModerationBannerComponent } from './ObjectRealtyModerationBannerComponent';

// Registered here, since only this card needs the view: it is loaded with the card's script.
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

/** Has no value: its view reads the card that contains it. */
export class AbstractCustomObjectRealtyModerationInfoBanner extends AbstractFilterFormController<undefined> {
  constructor({ key, component = 'ObjectRealtyModerationBannerComponent' }: Props) {
    super(ownField(key, ''));
    this.Component = component;
  }
}
