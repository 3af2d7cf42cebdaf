/*
 * Registers NewBuildingsModel for the card and the list, and names year_building as a year field.
 */
import { application } from '@/eav/applications';
import { NewBuildingsModel } from './NewBuildingsModel';

application('new-buildings', {
  cardModel: ({ model }) => new NewBuildingsModel(model),
  listModel: ({ model }) => new NewBuildingsModel(model),
  yearFields: new Set(['year_building']),
});
