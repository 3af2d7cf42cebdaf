import type { FlatListProps, StyleProp, ViewStyle } from 'react-native';
import type { AbstractFilterFormController, BlockRecord } from '@/eav/forms';

/** A block of fields, or the part of it that is shown. */
export type FormSection = BlockRecord<{ forms: readonly AbstractFilterFormController[] }>;

export interface FieldListAppearance {
  /** Over the separator between blocks. */
  blockSeparator?: StyleProp<ViewStyle>;
  /** Over the separator between fields. */
  itemSeparator?: StyleProp<ViewStyle>;
  /** Draws fields as chips where they have such a view. */
  isChipsComponent?: boolean;
  blocksContentContainer?: StyleProp<ViewStyle>;
  /** Of each block's fields. Those one under the other take only a separator from it. */
  additionalFormFlatlistProps?: Partial<FlatListProps<AbstractFilterFormController>>;
  /** Of the list of blocks, over its defaults. */
  additionalBlockFlatlistProps?: Partial<FlatListProps<FormSection>>;
}
