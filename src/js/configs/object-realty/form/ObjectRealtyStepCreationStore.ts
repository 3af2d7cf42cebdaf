/*
 * Builds the creation steps for each combination of deal type, category and view, and keeps them
 * in a map under the same kind of key that the base class computes from the current choice. The
 * inherited create method runs the constructor, then init, which fills this map, and then
 * postInit, which preselects values and starts the rules. When the user changes the choice, the
 * key changes and with it the list of steps.
 */
import type { BlocksOfFieldsProps } from '@/eav/forms';
import { selectFirstItem, singleSteps } from '@/eav/steps';
import { userReference } from '../../stepOptions';
import { realtyTemplateKey as key } from '../blocks';
import { ECategoryRealtyValues, EObjectRealtyTypeDealValues, EObjectRealtyViewObjectIds } from '../constants';
import { DefaultObjectRealtyStore } from './DefaultObjectRealtyStore';
import * as templates from './stepTemplates';

const { Sale, Rent } = EObjectRealtyTypeDealValues;
const { Flat, Room, House, Land, Commercial, Garage } = ECategoryRealtyValues;
const { new: New, old: Old } = EObjectRealtyViewObjectIds;

/** A new draft of the user. The steps after the address depend on the chosen kind of object. */
export class ObjectRealtyStepCreationStore extends DefaultObjectRealtyStore {
  override getEntityToCreate(mainUserId: number, onlySelected = false) {
    const entity = super.getEntityToCreate(mainUserId, onlySelected);
    // The spread comes first, so activation and answerable replace values of the same name from
    // the form. The template id is already in the entity, added by the parent method.
    return { ...entity, activation: 0, answerable: userReference(mainUserId) };
  }

  protected override init(props: BlocksOfFieldsProps) {
    // The steps have to be in the map before super.init initialises the field map from the
    // template blocks.
    this.initTemplateMap();
    super.init(props);
  }

  protected override postInit() {
    // Must come before the rules, which start with the chosen values.
    this.initPreFilledData();
    super.postInit();
  }

  /**
   * With both fields filled, the first key already has a deal type and a category, and the rules
   * in super.postInit see them at once.
   */
  private initPreFilledData() {
    selectFirstItem(this.type_deal_field);
    selectFirstItem(this.category_realty_field);
  }

  /** Creates the steps of all kinds in advance. A choice without steps of its own gets the general ones. */
  private initTemplateMap() {
    // The general steps are bid, type_deal, category_realty and address, in this order.
    const general = this.getGeneralBlocks();
    // Ends without the address, because the sale of a new flat has to put the building step
    // between the view and the address.
    const withView = [...this.getGeneralBlocksWithoutAddress(), ...this.fieldSteps('view_object')];
    const building = this.fieldSteps('new-builder');
    const address = this.getAddressBlock();
    this.blocks = general;
    // The sale of a flat has three entries. Until a view is chosen the steps end at the address.
    // With New they run bid, type_deal, category_realty, view_object, new-builder, address and
    // then the template's own steps. With Old the building step is absent and other template steps
    // follow.
    this.templateBlocksMap = new Map([
      [key(Sale, Flat), [...withView, ...address]],
      [key(Sale, Flat, New), [...withView, ...building, ...address, ...this.getFlatSaleNewBlocks()]],
      [key(Sale, Flat, Old), [...withView, ...address, ...this.getFlatSaleOldBlocks()]],
      [key(Rent, Flat), [...general, ...this.getFlatRentBlocks()]],
      [key(Sale, Room), [...general, ...this.getRoomSaleBlocks()]],
      [key(Rent, Room), [...general, ...this.getRoomRentBlocks()]],
      [key(Sale, Garage), [...general, ...this.getGarageSaleBlocks()]],
      [key(Rent, Garage), [...general, ...this.getGarageRentBlocks()]],
      [key(Sale, Commercial), [...general, ...this.getCommerceSellBlocks()]],
      [key(Rent, Commercial), [...general, ...this.getCommerceRentBlocks()]],
      [key(Sale, House), [...general, ...this.getHouseSellBlocks()]],
      [key(Rent, House), [...general, ...this.getHouseRentBlocks()]],
      [key(Sale, Land), [...general, ...this.getLandSellBlocks()]],
      [key(Rent, Land), [...general, ...this.getLandRentBlocks()]],
    ]);
  }

  /**
   * The order of the ids is the order of the steps. An id that is not in the field map is passed
   * on as undefined.
   */
  private fieldSteps(...ids: string[]) {
    return singleSteps(...ids.map((id) => this.mapFields.get(id)));
  }

  private getGeneralBlocksWithoutAddress() {
    return this.fieldSteps('bid', 'type_deal', 'category_realty');
  }

  private getAddressBlock() {
    return this.fieldSteps('address');
  }

  private getGeneralBlocks() {
    return [...this.getGeneralBlocksWithoutAddress(), ...this.getAddressBlock()];
  }

  private getFlatSaleNewBlocks() {
    return templates.getBlocksByFlatSaleNewTemplate({ map: this.mapFields });
  }

  /**
   * The resale of a flat uses the template function named default, but it is reached only through
   * the key with Old, not when the view is still open.
   */
  private getFlatSaleOldBlocks() {
    return templates.getBlocksByFlatSaleDefaultTemplate({ map: this.mapFields });
  }

  /**
   * Renting a flat has no view_object step, unlike selling one, so these steps come straight after
   * the address.
   */
  private getFlatRentBlocks() {
    return templates.getBlocksByFlatRentTemplate({ map: this.mapFields });
  }

  private getRoomSaleBlocks() {
    return templates.getBlockByRoomSaleTemplate({ map: this.mapFields });
  }

  private getRoomRentBlocks() {
    return templates.getBlockByRoomRentTemplate({ map: this.mapFields });
  }

  private getGarageSaleBlocks() {
    return templates.getBlockByGarageSaleTemplate({ map: this.mapFields });
  }

  private getGarageRentBlocks() {
    return templates.getBlockByGarageRentTemplate({ map: this.mapFields });
  }

  private getCommerceSellBlocks() {
    return templates.getCommerceBlockByCommerceSaleTemplate({ map: this.mapFields });
  }

  private getCommerceRentBlocks() {
    return templates.getCommerceBlockByCommerceRentTemplate({ map: this.mapFields });
  }

  private getHouseSellBlocks() {
    return templates.getBlockByHouseSellTemplate({ map: this.mapFields });
  }

  private getHouseRentBlocks() {
    return templates.getBlockByHouseRentTemplate({ map: this.mapFields });
  }

  /**
   * Like the other kinds with a single entry per deal type, land gets its own steps after the
   * general ones, which already end with the address.
   */
  private getLandSellBlocks() {
    return templates.getBlockLandSellTemplate({ map: this.mapFields });
  }

  private getLandRentBlocks() {
    return templates.getBlockLandRentTemplate({ map: this.mapFields });
  }
}
