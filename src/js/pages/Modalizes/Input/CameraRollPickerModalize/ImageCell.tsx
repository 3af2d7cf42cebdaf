import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { StackSectionsItemsStore } from '@/components/selection';
import type { LibraryPhoto } from '@/platform/gallery';
import { RemoteImage } from '@/platform/images';
import { TransitionView } from '@/platform/motion';
import { BorderRadius, FIVE_SPACING } from '@/theme';
import { CellWrapper } from './CellWrapper';
import { CircleCheckBox } from './CircleCheckBox';

interface Props {
  item: LibraryPhoto;
  store: StackSectionsItemsStore<LibraryPhoto>;
  itemWidth: number;
  label: string;
}

/** A photo. After a press it is chosen, and shows its number among the chosen ones. */
export const ImageCell = observer(function ImageCell({ item, store, itemWidth, label }: Props) {
  const selected = store.checkSelected(item);
  const inset = selected ? FIVE_SPACING * 2 : 0;
  const number = selected ? String(store.selectedItems.indexOf(item) + 1) : undefined;
  return (
    <CellWrapper
      itemWidth={itemWidth}
      label={label}
      checked={selected}
      onPress={() => (selected ? store.deleteItem(item) : store.pushItem(item))}
    >
      <TransitionView
        transition={{ of: ['top', 'left'], duration: 300 }}
        style={[styles.picture, { top: inset, left: inset }]}
      >
        <RemoteImage uri={item.image.uri} style={styles.fill} />
      </TransitionView>
      <CircleCheckBox selected={selected} title={number} style={styles.mark} />
    </CellWrapper>
  );
});

const styles = StyleSheet.create({
  picture: { position: 'absolute', right: 0, bottom: 0, borderRadius: BorderRadius.Mini, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  mark: { position: 'absolute', top: 4, right: 4 },
});
