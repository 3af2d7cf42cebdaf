import type { FlatListProps, StyleProp, ViewStyle } from 'react-native';
import type { AbstractFilterFormController, BlockRecord } from '@/eav/forms';

/** A block of fields, or the part of it that is shown. */
export type FormSection = BlockRecord<{ forms: readonly AbstractFilterFormController[] }>;

export interface FieldListAppearance {
  /** Added to the style of the separator between blocks. */
  blockSeparator?: StyleProp<ViewStyle>;
  /** Added to the style of the separator between fields. */
  itemSeparator?: StyleProp<ViewStyle>;
  /** Draws fields as chips where they have such a view. */
  isChipsComponent?: boolean;
  blocksContentContainer?: StyleProp<ViewStyle>;
  /** Props of each block's list of fields. Fields one under the other take only a separator from it. */
  additionalFormFlatlistProps?: Partial<FlatListProps<AbstractFilterFormController>>;
  /** Props of the list of blocks, in place of its defaults. */
  additionalBlockFlatlistProps?: Partial<FlatListProps<FormSection>>;
}
