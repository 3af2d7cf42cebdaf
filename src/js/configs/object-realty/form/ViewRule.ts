import type { AbstractFieldRelationFormController } from '@/eav/forms';
import type { RelationItemModel } from '@/eav/relations';
import { realtyTemplateKey } from '../blocks';
import { ECategoryRealtyValues, EObjectRealtyTypeDealValues, EObjectRealtyViewObjectIds } from '../constants';

const flatSaleKey = (view?: string) =>
  realtyTemplateKey(EObjectRealtyTypeDealValues.Sale, ECategoryRealtyValues.Flat, view);

const hasView = (key: string) =>
  Object.values(EObjectRealtyViewObjectIds).some((view) => key === flatSaleKey(view));

/** Gives a flat for sale a view, and takes it from every other kind of object. */
export class ViewRule {
  private savedCurrentTemplateId = realtyTemplateKey();
  private savedLastTemplateId = realtyTemplateKey();
  /** Comes back with the flat for sale, and with it the steps that belong to it. */
  private lastView: RelationItemModel | undefined;

  constructor(
    private readonly view: AbstractFieldRelationFormController,
    private readonly getTemplateKey: () => string,
  ) {}

  /** Applies the rule; to be called whenever the template key has changed. */
  readonly apply = () => {
    const key = this.getTemplateKey();
    // The rule's own write triggers it again as a change of the key.
    if (key === this.savedCurrentTemplateId) return;
    const { store } = this.view;
    if (hasView(key)) this.lastView = store.selectedItems[0];
    else if (key !== flatSaleKey()) store.clear();
    else if (!this.isClearedOnPurpose) {
      this.lastView ??= store.sections[0]?.data[1];
      if (this.lastView) store.setSelectedItems([this.lastView]);
    }
    this.savedLastTemplateId = this.savedCurrentTemplateId;
    this.savedCurrentTemplateId = this.getTemplateKey();
  };

  /** A view that the user has not touched yet is cleared at the second attempt. */
  private get isClearedOnPurpose(): boolean {
    return hasView(this.savedCurrentTemplateId) && hasView(this.savedLastTemplateId);
  }
}
