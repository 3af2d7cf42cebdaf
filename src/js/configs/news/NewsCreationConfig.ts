/*
 * Lays out the form that creates a news item, with the recipient and document type sharing a
 * block.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks } from '../cardOptions';
import { creationOptions } from '../creationOptions';

export const NewsCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  fields: cardBlocks('name', 'image', 'content', 'recipient type_document'),
};
