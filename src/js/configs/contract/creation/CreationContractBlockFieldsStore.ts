import { reaction } from 'mobx';
import {
  AbstractFieldNumberFormController,
  type AbstractFieldRelationFormController,
  AbstractFilterFormController,
  BlockForFormsStore,
  type BlocksOfFieldsProps,
  convertOptionToRelationItem,
} from '@/eav/forms';
import type { FieldOption } from '@/eav/model';
import { SpecialItems } from '@/eav/relations';
import { CURRENCY_TEXT_INPUT_PROPS } from '@/utils/amount';
import { DefaultContractStore } from '../DefaultContractStore';

/** `type_alias` is the code of the document type to which the name belongs. */
type DocumentName = FieldOption & { type_alias?: string | null };

const QUANTITY = 'Количество документов';

/** How many documents to create. Not a field of a document: only the request contains it. */
const makeQuantityField = () =>
  new AbstractFieldNumberFormController({
    ...AbstractFilterFormController.getRandomConstructorProps({
      key: 'quantity',
      fieldOptions: { label: QUANTITY },
      formOptions: { type: 'integer', required: true },
      appearance: {
        placeholder: QUANTITY,
        header: { title: { text: QUANTITY } },
        numberTextInputProps: CURRENCY_TEXT_INPUT_PROPS.integer,
      },
    }),
    storeProps: { value: '' },
    Component: 'StandardNumberComponent',
  });

/** Empties the field, and offers only the names of one document type. */
function offerNames(field: AbstractFieldRelationFormController, typeCode: string | undefined) {
  const { options = [], reference_able_types } = field.originalConfig?.settings ?? {};
  const alias = reference_able_types?.[0]?.facade_application ?? '-1';
  const names = (options as DocumentName[])
    .filter(({ type_alias }) => (type_alias ?? undefined) === typeCode)
    .map((name) => convertOptionToRelationItem(name, alias));
  const toItem = field.formatInitialItemToModel;
  field.clear();
  field.store.setSections([
    { key: 'special', title: 'Специальные значения', data: [toItem(SpecialItems.not_selected)] },
    { key: 'static', data: names.map(toItem) },
  ]);
}

/** The form of new documents: how many, and of which type and name. */
export class CreationContractBlockFieldsStore extends DefaultContractStore {
  constructor({ blocks, ...props }: BlocksOfFieldsProps) {
    const quantity = { key: String(blocks.length), blocks: new BlockForFormsStore([makeQuantityField()]) };
    super({ ...props, blocks: [...blocks, quantity] });
    const { documentNameField } = this;
    if (!documentNameField) return;
    reaction(
      () => this.documentTypeValue,
      (type) => offerNames(documentNameField, type?.code),
      { fireImmediately: true },
    );
  }
}
