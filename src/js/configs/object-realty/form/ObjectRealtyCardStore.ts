/*
 * Lays out an object's fields as collapsible groups of plain information, one set for each kind of
 * object. The shared base picks the set that fits the deal type, category and view.
 */
import type { BlocksOfFieldsProps } from '@/eav/forms';
import { EObjectRealtyBlockName } from '../blocks';
import { DefaultObjectRealtyStore } from './DefaultObjectRealtyStore';

const { aboutObj, aboutLand, aboutBuilding, aboutHouse, aboutDeal, prices, more } = EObjectRealtyBlockName;

type CompositionProps = Parameters<DefaultObjectRealtyStore['createCompositionField']>[0];

/** The read-only groups of an object's card. Fields that all objects have are in the card's header. */
export class ObjectRealtyCardStore extends DefaultObjectRealtyStore {
  override createCompositionField(props: CompositionProps) {
    // Nested groups are flattened to their single fields, so that the component set below reaches
    // the fields themselves. It is set on the field objects, not on copies.
    const forms = props.forms.flatMap((form) => form.getExternalIdAndFieldArray().map(([, field]) => field));
    for (const field of forms) field.Component = 'InformationString';
    return super.createCompositionField({ ...props, forms });
  }

  protected override init(props: BlocksOfFieldsProps) {
    // Must come before super.init, which goes on to initialise the field map from these template
    // blocks.
    this.initTemplateMap();
    super.init(props);
  }

  private initTemplateMap() {
    this.initCompositionTemplates({
      objectRealtyBlockNameInfoKeys: [
        aboutObj,
        aboutLand,
        aboutBuilding,
        aboutHouse,
        aboutDeal,
        prices,
        more,
      ],
      compositionComponent: 'CollapsedCompositionComponent',
    });
  }
}
