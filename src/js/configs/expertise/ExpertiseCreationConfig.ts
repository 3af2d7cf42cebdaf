/*
 * Creates an expertise from its object alone, with the shared creation options for the rest.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks } from '../cardOptions';
import { creationOptions } from '../creationOptions';

export const ExpertiseCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  fieldsWithoutCheckingDisabledProperty: new Set(['object']),
  fields: cardBlocks('object'),
};
