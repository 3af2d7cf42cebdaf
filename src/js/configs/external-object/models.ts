/*
 * Registers one model class for both cards and lists, so both get the same description and
 * actions.
 */
import { application } from '@/eav/applications';
import { externalObjectAlias } from './constants';
import { ExternalObjectModel } from './ExternalObjectModel';

application(externalObjectAlias, {
  cardModel: ({ model }) => new ExternalObjectModel(model),
  listModel: ({ model }) => new ExternalObjectModel(model),
});
