/*
 * Registers the edit form of an object on import, joining the field config to the store that
 * arranges its rows.
 */
import { application } from '@/eav/applications';
import { objectRealtyAlias } from './constants';
import { ObjectRealtyEditConfig } from './form/ObjectRealtyEditConfig';
import { ObjectRealtyEditStore } from './form/ObjectRealtyEditStore';

application(objectRealtyAlias, {
  edit: { config: ObjectRealtyEditConfig, store: (props) => ObjectRealtyEditStore.create(props) },
});
