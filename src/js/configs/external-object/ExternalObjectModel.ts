/*
 * Models a listing from another site, for its card and its cells in lists. On creation it composes
 * a one-line description from the fields that are known, takes the price per unit and sets up the
 * action that creates an object of the agency. The small functions above the class each return a
 * ready part of the line or a falsy value, and `getShortInfo` joins just the ready ones.
 */
import type { EavModel, EavRecord } from '@/eav/model';
import { EavModelForCardDetail } from '@/eav/records';
import { AppRoutesDictionary } from '@/services/navigation';
import { roundNumber } from '@/utils/numbers';
import { stringUpperFirst } from '@/utils/strings';
import { EExternalObjectActions } from './constants';
import { toExternalObjectCreationObjectRealtyPage } from './openers';

/**
 * The cast narrows the main value to the two properties used here; nothing is checked at run time.
 */
const main = (model: EavModel, external_id: string) =>
  model.getField(external_id)?.getMainValue<'json'>() as { title?: string; value?: unknown } | undefined;

/** A field's number. Undefined if it is missing, invalid or zero. */
const numberOf = (model: EavModel, external_id: string) =>
  Number(main(model, external_id)?.value) || undefined;

/**
 * Floor 5 of 9 gives "5/9 эт." and floor 5 alone gives "5 эт.". The number of floors alone gives
 * undefined, because it does not tell where the object is.
 */
function floorText(model: EavModel) {
  const floor = numberOf(model, 'floor');
  const floors = numberOf(model, 'floors_total');
  return floor && `${floors ? `${floor}/${floors}` : floor} эт.`;
}

/**
 * Missing areas are skipped without a placeholder: a total of 40 and a kitchen of 10 give "40/10
 * кв.м". With no area at all the result is false, which the caller filters out.
 */
function areasText(model: EavModel) {
  const areas = ['total_area', 'living_area', 'kitchen_area']
    .map((external_id) => numberOf(model, external_id))
    .filter((area) => area !== undefined)
    .map((area) => roundNumber(area, 2));
  return areas.length > 0 && `${areas.join('/')} кв.м`;
}

/** An object that is offered on another site. */
export class ExternalObjectModel extends EavModelForCardDetail {
  override hideHeader = false;
  readonly pricePerUnit: string | undefined;

  /**
   * The base constructor has to run first, since the description and the unit price are both read
   * from the fields of the record.
   */
  constructor(record: EavRecord) {
    super(record);
    this.short_info_param_text = ExternalObjectModel.getShortInfo(this);
    this.pricePerUnit = this.getUnitPrice();
    this.initActions();
  }

  /** "Квартира, 2-к, 5/9 эт., 54.3/30/9.75 кв.м, панельный", as far as it is known. */
  static getShortInfo(model: EavModel): string {
    // Zero rooms count as unknown, so "0-к" never appears.
    const rooms = numberOf(model, 'rooms_total');
    const parts = [
      main(model, 'category_realty')?.title,
      rooms && `${rooms}-к`,
      floorText(model),
      areasText(model),
      main(model, 'building_type')?.title,
    ];
    // The capital is set after joining, because whichever part happens to be known may come first:
    // "панельный" alone becomes "Панельный".
    return stringUpperFirst(parts.filter(Boolean).join(', '));
  }

  override initActions() {
    this.actions = {
      sections: [
        {
          key: 'ExternalObjectModel_actions',
          data: [
            {
              key: EExternalObjectActions.crateObjectRealty,
              title: 'Создать объект',
              iconName: AppRoutesDictionary.get('object-realty')?.icon,
            },
          ],
        },
      ],
      // The arrow function keeps `this`, so the model itself is handed to the creation screen.
      // Keys other than this one are ignored.
      onKeySelected: (key) => {
        if (key === EExternalObjectActions.crateObjectRealty) {
          toExternalObjectCreationObjectRealtyPage({ externalObjectModel: this });
        }
      },
    };
  }
}
