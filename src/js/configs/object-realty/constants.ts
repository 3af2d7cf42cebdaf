export const objectRealtyAlias = 'object-realty';

export enum EObjectRealtyStatuses {
  draft = 3000,
  moderation = 3001,
  active = 3002,
  anchoring = 3003,
  dealDone = 3004,
  break = 3005,
}

/** Ids of the options that say how many rooms there are. */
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

/** To whom an object is sent: a colleague or a client. */
export enum EObjectRealtyExportKeys {
  internal = 'internal',
  external = 'external',
}
