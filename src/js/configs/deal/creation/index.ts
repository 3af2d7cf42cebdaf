import type { OnePageConfig } from '@/eav/creation/onePage';
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, idSet } from '../../cardOptions';
import { creationOptions } from '../../creationOptions';
import { CreationDealsBlockFieldsStore } from './CreationDealsBlockFieldsStore';

const DealsCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  searchType: 'search',
  fieldsWithoutCheckingDisabledProperty: idSet('type object continueAdvertObject continueFid'),
  fields: cardBlocks(
    'type dateDeal',
    'object leads',
    'continueAdvertObject continueFid',
    'newBuilder flatNumber rooms square costObject',
    'contact',
  ),
};

export const dealCreation: OnePageConfig<CreationDealsBlockFieldsStore> = {
  formGeneratorConfig: DealsCreationConfig,
  customStore: (props) => new CreationDealsBlockFieldsStore(props),
};
