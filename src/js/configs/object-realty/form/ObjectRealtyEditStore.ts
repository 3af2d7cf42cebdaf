import { AbstractCompositionCustomForm, type BlocksOfFieldsProps } from '@/eav/forms';
import { DefaultObjectRealtyStore } from './DefaultObjectRealtyStore';
import { unitPrices } from './priceReactions';

const fieldsOf = (row: AbstractCompositionCustomForm) => row.getExternalIdAndFieldArray();

/** A unit price is in another row than its area, and is saved with either of the two. */
function letUnitPricesFollow(rows: AbstractCompositionCustomForm[]) {
  const shown = new Map(rows.flatMap(fieldsOf));
  for (const row of rows) {
    row.followers = fieldsOf(row).flatMap(([id]) => shown.get(unitPrices.get(id) ?? '') ?? []);
  }
}

/** The rows of an object's edit page: fields that all objects have, then the blocks of its kind. */
export class ObjectRealtyEditStore extends DefaultObjectRealtyStore {
  protected override init(props: BlocksOfFieldsProps) {
    this.initTemplateMap();
    super.init(props);
  }

  private initTemplateMap() {
    const general = this.mapFields.get('general_info_composition');
    if (general instanceof AbstractCompositionCustomForm) {
      const groups = ['type_deal_info_composition', 'address_composition'];
      general.addForms(
        groups.flatMap((id) => this.mapFields.get(id) ?? []),
        1,
      );
    }
    this.initCompositionTemplates(
      { compositionComponent: 'ListItemCompositionCustomFormComponent' },
      (rows) => {
        letUnitPricesFollow(rows);
        return general ? [general, ...rows] : rows;
      },
    );
  }
}
