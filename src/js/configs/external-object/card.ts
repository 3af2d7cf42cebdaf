/*
 * Sets up the card of an external object: the header with the listing data, then the description
 * as a note and a titled group of details. Importing this module registers the card under the
 * alias.
 */
import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { asInformation, asNote, cardBlocks, cardFields, cardGroup, cardOptions } from '../cardOptions';
import { externalObjectAlias } from './constants';
import { ExternalObjectCardHeader } from './ExternalObjectCardHeader';
import { ExternalObjectCardHeaderModel } from './ExternalObjectCardHeaderModel';

/**
 * The ids of the group are one text written in two pieces. The space that ends the first piece is
 * needed, or the ids on both sides of the join would merge into one.
 */
export const ExternalObjectModelConfig: FormGeneratorConfig = {
  ...cardOptions(),
  fields: cardBlocks(cardFields('description', asNote), [
    cardGroup(
      'composition_feed_id',
      'feed_id creation_time property_type manually_added plot_area total_area building_type house_type ' +
        'balcony bathroom_type rooms_deal floors_total newobject_id is_studio template_id',
      { ...asInformation, title: 'Информация об объекте', appearanceType: 'text' },
    ),
  ]),
};

application(externalObjectAlias, {
  card: {
    config: ExternalObjectModelConfig,
    header: {
      HeaderComponent: ExternalObjectCardHeader,
      // A new header model is made from the parts of the card, because it formats its values only
      // once, on creation.
      parseHeaderModel: (parts) => new ExternalObjectCardHeaderModel(parts),
    },
  },
});
