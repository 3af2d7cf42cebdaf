export const objectRealtyAlias = 'object-realty';

/** The aliases of an object's statuses. */
export enum ObjectRealtyStatus {
  draft = 'object_realty_draft',
  moderation = 'object_realty_moderation',
  active = 'object_realty_active',
  attach = 'object_realty_attach',
  dealFinish = 'object_realty_deal_finish',
  reject = 'object_realty_reject',
}

/** The platform's templates: one for each category and deal type. */
export enum EObjectRealtyTemplate {
  flatSale = 'realty-object-flat-sale',
  flatRent = 'realty-object-flat-rent',
  roomSale = 'realty-object-room-sale',
  roomRent = 'realty-object-room-rent',
  houseSale = 'realty-object-house-sale',
  houseRent = 'realty-object-house-rent',
  landSale = 'realty-object-land-sale',
  landRent = 'realty-object-land-rent',
  commercialSale = 'realty-object-commercial-sale',
  commercialRent = 'realty-object-commercial-rent',
  garageRent = 'realty-object-garage-rent',
  garageSale = 'realty-object-garage-sale',
}

/** A flat for sale is a resale or in a new building: ids of the options of "view_object", as texts. */
export enum EObjectRealtyViewObjectIds {
  old = '1113',
  new = '1112',
}

/** Ids of the options of "category_realty". */
export enum ECategoryRealtyValues {
  Undefined = 0,
  Flat = 1,
  Room = 2,
  House = 3,
  Land = 5,
  Commercial = 8,
  Garage = 9,
}

/** Ids of the options of "type_deal". */
export enum EObjectRealtyTypeDealValues {
  Undefined = 0,
  Sale = 1,
  Rent = 2,
}

export enum EObjectRealtyStatuses {
  draft = 3000,
  moderation = 3001,
  active = 3002,
  anchoring = 3003,
  dealDone = 3004,
  break = 3005,
}

/** Ids of the options for the number of rooms. */
export enum EObjectRealtyRoomIds {
  studio = 1045,
  one = 1046,
  two = 1047,
  three = 1048,
  four = 1049,
  five = 1050,
  six = 1051,
  seven = 1386,
  eighth = 1387,
  nine = 1388,
  ten_and_above = 1389,
  free = 1571,
}

/** The receiver of an exported object: a colleague or a client. */
export enum EObjectRealtyExportKeys {
  internal = 'internal',
  external = 'external',
}

/** Where objects are advertised. */
export enum EAdChannelId {
  Avito = 1,
  Yandex = 2,
  Cian = 3,
  HyperHH = 4,
  DomClick = 5,
  Yula = 6,
  Others = 7,
  CompanySite = 8,
  AFY = 9,
}
