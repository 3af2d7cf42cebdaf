import { AbstractFilterFormController, type FieldViewName, ownField } from '@/eav/forms';
import type { AppRouteEntry } from '@/services/navigation';
import type { AbstractInfoModel } from './AbstractInfoModel';

interface Props {
  key: string;
  model: AbstractInfoModel;
  /** The route of the application whose record the banner creates. */
  targetRootData: AppRouteEntry;
  component?: FieldViewName;
}

/** A banner among a card's fields that offers to create a record related to the card's. */
export class AbstractCustomFormInfoBanner extends AbstractFilterFormController<undefined> {
  readonly banner: AbstractInfoModel;
  readonly rootData: AppRouteEntry;

  constructor({ key, model, targetRootData, component = 'DefaultCreationBannerComponent' }: Props) {
    super(ownField(key, ''));
    this.Component = component;
    this.banner = model;
    this.rootData = targetRootData;
  }
}
