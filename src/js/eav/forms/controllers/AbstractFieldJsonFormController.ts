import type { FieldEntity } from '../entity';
import type { JsonItem } from '../values/JsonItem';
import { SelectionFormController, type SelectionFormProps } from './SelectionFormController';

interface JsonFormProps extends SelectionFormProps<unknown> {
  parseValue: (value: unknown) => JsonItem;
}

/** A value that only the field's configuration can interpret. It is sent back as it was received. */
export class AbstractFieldJsonFormController extends SelectionFormController<unknown, JsonItem> {
  readonly parseValue: (value: unknown) => JsonItem;

  constructor({ parseValue, ...props }: JsonFormProps) {
    super(props, {
      toItem: parseValue,
      toRecord: ({ data }) => data,
      getKey: ({ data }) => JSON.stringify(data),
      getTitle: ({ title }) => title,
      getFilterValue: () => '',
    });
    this.parseValue = parseValue;
  }

  /** Compares the first value alone, as only that one is edited. */
  override checkDidChange(): boolean {
    const [before] = this.initData.selectedItems;
    const titleBefore = before === undefined ? undefined : this.parseValue(before).title;
    return titleBefore !== this.store.selectedItems[0]?.title;
  }

  override getEntityForCreate(): FieldEntity {
    const value = this.store.selectedItems[0]?.getEntityToCreate ?? null;
    return { type: this.fieldOptions.external_id, value };
  }

  override getClone(): AbstractFieldJsonFormController {
    return new AbstractFieldJsonFormController({ ...this.getCloneProps(), parseValue: this.parseValue });
  }
}
