import type { OnePageConfig } from '@/eav/creation/onePage';
import type { FormGeneratorConfig } from '@/eav/forms';
import type { InitData } from '@/eav/model';
import { EHttpStatus } from '@/services/network';
import { cardBlocks, idSet } from '../../cardOptions';
import { creationOptions } from '../../creationOptions';
import { EContractTemplate } from '../constants';
import { CreationContractBlockFieldsStore } from './CreationContractBlockFieldsStore';

const ContractCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  searchType: 'search',
  fieldsWithoutCheckingDisabledProperty: idSet('documentType'),
  fields: cardBlocks('documentType documentName', 'legalEntity formsAcceptedUser', 'quantity'),
};

/** Puts the contract's template first: a field of several templates is created from the first of them. */
function contractFirst(initData: InitData): InitData {
  const isOther = ({ alias }: { alias: string }) => Number(alias !== EContractTemplate.contract);
  const templates = initData.templates && [...initData.templates].sort((a, b) => isOther(a) - isOther(b));
  return { ...initData, templates };
}

/** Documents are blank forms, issued several at a time. */
export const contractCreation: OnePageConfig<CreationContractBlockFieldsStore> = {
  formGeneratorConfig: ContractCreationConfig,
  customStore: (props) => new CreationContractBlockFieldsStore(props),
  parseInitData: contractFirst,
  createType: 'mass_create',
  success_status: EHttpStatus.success,
};
