import { humanFileSize, nameOfFile, type TFile } from '@/components/media';
import { type FieldEntity, SelectionFormController, type SelectionFormProps } from '@/eav/forms';

/** The key of the files among a form's values. They are uploaded separately, after the record was created. */
export const UPLOAD_FILES = 'upload_files';

export interface StepFileItem {
  uri: string;
  mime: string;
  originalName: string;
  /** The file's size as it is shown. */
  size: string | null;
}

export const toStepFileItem = (file: TFile): StepFileItem => ({
  uri: file.path,
  mime: file.type,
  originalName: nameOfFile(file),
  size: file.size ? humanFileSize(file.size) : null,
});

/** Files of the phone that are to be attached to a new record. */
export class AbstractFieldFileFormController extends SelectionFormController<StepFileItem, StepFileItem> {
  constructor(props: SelectionFormProps<StepFileItem>) {
    super(props, { toItem: (file) => file, toRecord: (file) => file, getKey: ({ uri }) => uri });
  }

  override getEntityForCreate(): FieldEntity {
    return { type: UPLOAD_FILES, value: [...this.store.selectedItems] };
  }

  override toInitData() {}

  override getClone(): AbstractFieldFileFormController {
    return new AbstractFieldFileFormController(this.getCloneProps());
  }
}
