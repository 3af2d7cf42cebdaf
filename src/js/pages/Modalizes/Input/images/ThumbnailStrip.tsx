import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { useWindowSize } from '@/platform/window';
import { BorderRadius, ColorTheme } from '@/theme';
import type { PhotoEditor } from './PhotoEditor';
import type { PhotoModel } from './PhotoModel';
import { PhotoModelComponent } from './PhotoModelComponent';
import { type Strip, StripDrag } from './StripDrag';

const PADDING = 16;
const SIZE = 110;
const BORDER = 1.5;
const ITEM_WIDTH = SIZE + 2 * (3 + 4);

export interface StripHandle {
  /** Scrolls a thumbnail to the middle. */
  show(index: number, animated: boolean): void;
}

interface Props {
  ref?: Ref<StripHandle>;
  editor: PhotoEditor;
  onPress: (photo: PhotoModel, index: number) => void;
  /** Called after a photo was dropped at another place. */
  onDrop: (index: number) => void;
}

/** The photos in their order. After a long press a photo can be dragged to another place. */
export const ThumbnailStrip = observer(function ThumbnailStrip({ ref, editor, onPress, onDrop }: Props) {
  const { photos, selectedUid, select } = editor;
  const { width } = useWindowSize();
  const list = useRef<ScrollView>(null);
  const offset = useRef(0);
  const scrollTo = (x: number, animated = false) => list.current?.scrollTo({ x, animated });
  const show = (index: number, animated: boolean) =>
    scrollTo(Math.max(0, PADDING + (index + 0.5) * ITEM_WIDTH - width / 2), animated);
  useImperativeHandle(ref, () => ({ show }));

  const strip: Strip = {
    count: photos.length,
    itemWidth: ITEM_WIDTH,
    padding: PADDING,
    width,
    offset,
    scrollTo,
    onDrop(from, to) {
      const order = photos.filter((_, index) => index !== from);
      order.splice(to, 0, photos[from]!);
      editor.setPhotos(order);
      onDrop(to);
    },
  };
  const latest = useRef(strip);
  latest.current = strip;
  const [drag] = useState(() => new StripDrag(() => latest.current));
  useEffect(() => drag.end, [drag]);
  const dragged = drag.from;

  return (
    <View {...drag.handlers}>
      <ScrollView
        ref={list}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEnabled={dragged === undefined}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.x;
        }}
        onLayout={() => show(editor.index, false)}
        contentContainerStyle={styles.content}
      >
        {photos.map((photo, index) => (
          <Pressable
            key={photo.uid}
            role="button"
            aria-label={`Фото ${index + 1}`}
            aria-current={photo.uid === selectedUid}
            delayLongPress={300}
            onPress={() => onPress(photo, index)}
            onLongPress={() => {
              select(photo);
              drag.start(index);
            }}
            onPressOut={drag.letGo}
            style={[
              styles.item,
              { transform: [{ translateX: drag.shiftOf(index) }, { scale: index === dragged ? 1.1 : 1 }] },
              index === dragged && styles.dragged,
            ]}
          >
            <View style={[styles.frame, photo.uid === selectedUid && styles.selected]}>
              <PhotoModelComponent model={photo} style={styles.photo} />
            </View>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: PADDING, paddingVertical: 4 },
  item: { width: ITEM_WIDTH, alignItems: 'center', userSelect: 'none' },
  dragged: { zIndex: 1 },
  frame: {
    padding: 3 - BORDER,
    borderWidth: BORDER,
    borderColor: ColorTheme.TRANSPARENT,
    borderRadius: BorderRadius.Default + 3,
  },
  selected: { borderColor: ColorTheme.BASE_BLUE },
  photo: { width: SIZE, height: SIZE, borderRadius: BorderRadius.Default, overflow: 'hidden' },
});
