import { application } from '@/eav/applications';
import { objectRealtyAlias } from './constants';
import { ObjectRealtyModel } from './ObjectRealtyModel';

application(objectRealtyAlias, {
  cardModel: ({ model }) => new ObjectRealtyModel(model),
  yearFields: new Set(['year_building']),
});
