import { computed, makeObservable } from 'mobx';
import {
  type AbstractFieldCategoryFormController,
  type AbstractFieldRelationFormController,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  type ChoiceItem,
} from '@/eav/forms';
import type { RelationItemModel } from '@/eav/relations';
import { EContractFields, EContractTemplate, EDocumentNameId, EDocumentTypeCode } from './constants';

/** A document's template. The name matters only for additional agreements: all but one end the contract. */
export function getContractTemplate(typeCode?: string, nameId?: number): EContractTemplate | undefined {
  switch (typeCode) {
    case EDocumentTypeCode.acts_works_performed:
      return EContractTemplate.act;
    case EDocumentTypeCode.AdditionAggreement:
      return nameId === EDocumentNameId.AdditionAgreement
        ? EContractTemplate.agreement
        : EContractTemplate.agreementDiscontinued;
    case EDocumentTypeCode.SecuringTheTransaction:
      return EContractTemplate.advance;
    case EDocumentTypeCode.ContractService:
      return EContractTemplate.contract;
    default:
      return undefined;
  }
}

const unlessSpecial = <T extends { isSpecial?: boolean }>(item: T | undefined) =>
  item?.isSpecial ? undefined : item;

/** The form of a document. Its template is determined by the document's type and name. */
export class DefaultContractStore extends BlocksOfFieldsStore {
  readonly documentTypeField = this.mapFields.get(EContractFields.documentType) as
    | AbstractFieldCategoryFormController
    | undefined;
  readonly documentNameField = this.mapFields.get(EContractFields.documentName) as
    | AbstractFieldRelationFormController
    | undefined;

  constructor(props: BlocksOfFieldsProps) {
    super(props);
    makeObservable(this, {
      documentTypeValue: computed,
      documentNameValue: computed,
      currentTemplateAlias: computed,
    });
  }

  get documentTypeValue(): ChoiceItem | undefined {
    return unlessSpecial(this.documentTypeField?.store.selectedItems[0]);
  }

  get documentNameValue(): RelationItemModel | undefined {
    return unlessSpecial(this.documentNameField?.store.selectedItems[0]);
  }

  get currentTemplateAlias(): EContractTemplate | undefined {
    const { documentTypeValue: type, documentNameValue: name } = this;
    return type && name && getContractTemplate(type.code, name.id);
  }

  override getSpecificEntities(): Record<string, unknown> {
    return { template_id: this.templatesByAlias.get(this.currentTemplateAlias ?? '')?.id };
  }

  override getEntityToCreate(mainUserId: number, onlySelected?: boolean): Record<string, unknown> {
    return { ...super.getEntityToCreate(mainUserId, onlySelected), ...this.getSpecificEntities() };
  }
}
