import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks } from '../cardOptions';
import { creationOptions } from '../creationOptions';

/** The fields of the creation by steps, on one page. */
export const OrderDevelopmentCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  fields: cardBlocks('name', 'director responsible', 'priority finish_pln_at', 'note', 'type_project team'),
};
