import { type StackSectionsItemsOptions, StackSectionsItemsStore } from '@/components/selection';
import { AbstractFilterFormController, type FieldViewName, type FormProps } from '@/eav/forms';

interface Props<Item> {
  formProps: FormProps;
  storeProps: StackSectionsItemsOptions<Item>;
  Component?: FieldViewName;
}

/** A question of the app itself. The answer decides which steps follow, and is never sent. */
export class AbstractCustomItemPickerFormController<Item> extends AbstractFilterFormController<
  StackSectionsItemsStore<Item>
> {
  readonly initData: StackSectionsItemsOptions<Item>;
  readonly initKeys: ReadonlySet<string>;

  constructor({ formProps, storeProps, Component }: Props<Item>) {
    super({ formProps }, new StackSectionsItemsStore(storeProps));
    this.initData = storeProps;
    this.initKeys = new Set(this.store.selectedKeys);
    this.Component = Component;
  }

  override toInitData() {
    this.store.setSelectedItems(this.initData.selectedItems);
  }

  override checkDidChange(): boolean {
    const { selectedKeys } = this.store;
    return (
      selectedKeys.size !== this.initKeys.size || [...selectedKeys].some((key) => !this.initKeys.has(key))
    );
  }

  override getClone(): never {
    throw new Error('Method not implemented.');
  }
}

export interface Kind<Key extends string = string> {
  key: Key;
  title: string;
  subTitle?: string;
}

interface KindPickerProps<Key extends string> {
  key: string;
  /** The field's external id; by default the same as `key`. */
  external_id?: string;
  appearance: FormProps['appearance'];
  kinds: Kind<Key>[];
  initial?: NoInfer<Key>;
}

export type KindPicker<Key extends string> = AbstractCustomItemPickerFormController<Kind<Key>>;

/** Lets the user choose exactly one of a few kinds. */
export function kindPicker<Key extends string>(props: KindPickerProps<Key>): KindPicker<Key> {
  const { key, external_id = key, appearance, kinds, initial } = props;
  return new AbstractCustomItemPickerFormController<Kind<Key>>({
    ...AbstractFilterFormController.getRandomConstructorProps({
      key,
      appearance,
      formOptions: { required: true },
      fieldOptions: { external_id, excludeInCreate: true },
    }),
    storeProps: {
      sections: [{ key: '0', data: kinds }],
      selectedItems: kinds.filter((kind) => kind.key === initial),
      getKey: (kind) => kind.key,
      getTitle: (kind) => kind.title,
      getSubtitle: (kind) => kind.subTitle,
    },
    Component: 'StepCustomItemPickerComponent',
  });
}
