import type { BlockRecord, BlocksOfFieldsProps } from '@/eav/forms';
import { FlatlistBlockForFieldsComponent, makeStep, selectFirstItem, singleSteps } from '@/eav/steps';
import { userReference } from '../../stepOptions';
import {
  EObjectRealtyBlockName,
  getBlocks,
  type RealtyKind,
  realtyKinds,
  realtyTemplateKey,
} from '../blocks';
import { ECategoryRealtyValues, EObjectRealtyTypeDealValues, EObjectRealtyViewObjectIds } from '../constants';
import { DefaultObjectRealtyStore } from './DefaultObjectRealtyStore';

/** A new draft of the user's own. The steps after the address are those of the chosen kind of object. */
export class ObjectRealtyStepCreationStore extends DefaultObjectRealtyStore {
  override getEntityToCreate(mainUserId: number, onlySelected = false) {
    const entity = super.getEntityToCreate(mainUserId, onlySelected);
    return { ...entity, activation: 0, answerable: userReference(mainUserId) };
  }

  protected override init(props: BlocksOfFieldsProps) {
    this.initTemplateMap();
    super.init(props);
  }

  protected override postInit() {
    // Before the rules, which begin with what is chosen.
    selectFirstItem(this.type_deal_field);
    selectFirstItem(this.category_realty_field);
    super.postInit();
  }

  /** All step lists are built up front: a choice only switches between them. */
  private initTemplateMap() {
    const steps = (...ids: string[]) => singleSteps(...ids.map((id) => this.mapFields.get(id)));
    const general = steps('bid', 'type_deal', 'category_realty');
    const withView = [...general, ...steps('view_object')];
    const address = steps('address');
    const beforeAddress = {
      [EObjectRealtyViewObjectIds.old]: withView,
      [EObjectRealtyViewObjectIds.new]: [...withView, ...steps('new-builder')],
    };

    const map = new Map<string, BlockRecord[]>();
    map.set(realtyTemplateKey(EObjectRealtyTypeDealValues.Sale, ECategoryRealtyValues.Flat), [
      ...withView,
      ...address,
    ]);
    for (const [key, kind] of realtyKinds) {
      const first = kind.view ? beforeAddress[kind.view] : general;
      map.set(key, [...first, ...address, ...this.templateSteps(kind)]);
    }
    this.blocks = [...general, ...address];
    this.templateBlocksMap = map;
  }

  /** One step for each titled block. It takes the title of its first group. */
  private templateSteps({ deal, category, view }: RealtyKind): BlockRecord[] {
    return Object.values(EObjectRealtyBlockName).flatMap((name) => {
      const groups = getBlocks(deal, category, view, name).map((id) => this.mapFields.get(id));
      return groups.length > 0 ? makeStep(name, groups, FlatlistBlockForFieldsComponent) : [];
    });
  }
}
