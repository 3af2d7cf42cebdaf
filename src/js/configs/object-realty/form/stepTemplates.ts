import type { AbstractFilterFormController, BlockRecord } from '@/eav/forms';
import { FlatlistBlockForFieldsComponent, makeStep } from '@/eav/steps';
import { EObjectRealtyBlockName, getBlocks } from '../blocks';
import { ECategoryRealtyValues, EObjectRealtyTypeDealValues, EObjectRealtyViewObjectIds } from '../constants';

const { Sale, Rent } = EObjectRealtyTypeDealValues;
const { Flat, Room, House, Land, Commercial, Garage } = ECategoryRealtyValues;

interface Form {
  /** The form's fields and groups by external id. */
  map: Pick<ReadonlyMap<string, AbstractFilterFormController>, 'get'>;
}

/** The steps of one kind of object: one for each titled block, with the title of its first group. */
const stepsOf =
  (deal: EObjectRealtyTypeDealValues, category: ECategoryRealtyValues, view?: EObjectRealtyViewObjectIds) =>
  ({ map }: Form): BlockRecord[] =>
    Object.values(EObjectRealtyBlockName).flatMap((name) => {
      const groups = getBlocks(deal, category, view, name).map((id) => map.get(id));
      return groups.length > 0 ? makeStep(name, groups, FlatlistBlockForFieldsComponent) : [];
    });

export const getBlocksByFlatSaleNewTemplate = stepsOf(Sale, Flat, EObjectRealtyViewObjectIds.new);
export const getBlocksByFlatSaleDefaultTemplate = stepsOf(Sale, Flat, EObjectRealtyViewObjectIds.old);
export const getBlocksByFlatRentTemplate = stepsOf(Rent, Flat);
export const getBlockByRoomSaleTemplate = stepsOf(Sale, Room);
export const getBlockByRoomRentTemplate = stepsOf(Rent, Room);
export const getBlockByGarageSaleTemplate = stepsOf(Sale, Garage);
export const getBlockByGarageRentTemplate = stepsOf(Rent, Garage);
export const getCommerceBlockByCommerceSaleTemplate = stepsOf(Sale, Commercial);
export const getCommerceBlockByCommerceRentTemplate = stepsOf(Rent, Commercial);
export const getBlockByHouseSellTemplate = stepsOf(Sale, House);
export const getBlockByHouseRentTemplate = stepsOf(Rent, House);
export const getBlockLandSellTemplate = stepsOf(Sale, Land);
export const getBlockLandRentTemplate = stepsOf(Rent, Land);
