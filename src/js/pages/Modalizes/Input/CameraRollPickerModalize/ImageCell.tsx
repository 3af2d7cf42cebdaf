import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { StackSectionsItemsStore } from '@/components/selection';
import type { LibraryPhoto } from '@/platform/gallery';
import { RemoteImage } from '@/platform/images';
import { BorderRadius, FIVE_SPACING } from '@/theme';
import { CellWrapper } from './CellWrapper';
import { CircleCheckBox } from './CircleCheckBox';

interface Props {
  item: LibraryPhoto;
  store: StackSectionsItemsStore<LibraryPhoto>;
  itemWidth: number;
  label: string;
}

/** A photo that a press chooses; it then shows its place among the chosen ones. */
export const ImageCell = observer(function ImageCell({ item, store, itemWidth, label }: Props) {
  const selected = store.checkSelected(item);
  const inset = useSharedValue(selected ? FIVE_SPACING * 2 : 0);
  useEffect(() => {
    inset.value = withTiming(selected ? FIVE_SPACING * 2 : 0);
  }, [selected, inset]);
  const place = useAnimatedStyle(() => ({ top: inset.value, left: inset.value }));
  const number = selected ? String(store.selectedItems.indexOf(item) + 1) : undefined;
  return (
    <CellWrapper
      itemWidth={itemWidth}
      label={label}
      checked={selected}
      onPress={() => (selected ? store.deleteItem(item) : store.pushItem(item))}
    >
      <Animated.View style={[styles.picture, place]}>
        <RemoteImage uri={item.image.uri} style={styles.fill} />
      </Animated.View>
      <CircleCheckBox selected={selected} title={number} style={styles.mark} />
    </CellWrapper>
  );
});

const styles = StyleSheet.create({
  picture: { position: 'absolute', right: 0, bottom: 0, borderRadius: BorderRadius.Mini, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  mark: { position: 'absolute', top: 4, right: 4 },
});
