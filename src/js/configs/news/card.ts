/*
 * Lays out the card of a news item as a single block: the image, then the HTML text with its
 * header hidden.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardFields, cardOptions } from '../cardOptions';

export const NewsModelConfig: FormGeneratorConfig = {
  ...cardOptions(),
  fields: cardBlocks([
    ...cardFields('image', { component: 'SingleImageFieldComponent' }),
    ...cardFields('content', { component: 'HtmlTextComponent', appearance: { alwaysHideHeader: true } }),
  ]),
};
