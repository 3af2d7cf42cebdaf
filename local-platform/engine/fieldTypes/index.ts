import { address } from './address';
import { date } from './date';
import type { FieldType } from './fieldType';
import { image } from './image';
import { money } from './money';
import { boolean, category } from './options';
import { phone } from './phone';
import { decimal, email, integer, json, string, text } from './plain';
import { relation } from './relation';
import { status } from './status';

const table = {
  text,
  string,
  email,
  integer,
  decimal,
  money,
  date,
  boolean,
  category,
  relation,
  status,
  image,
  address,
  phone,
  json,
};

export type FieldTypeName = keyof typeof table;

// Each type has its own stored form. Values are only passed back to the type that has created them.
export const fieldTypes = table as unknown as Record<FieldTypeName, FieldType<unknown>>;
