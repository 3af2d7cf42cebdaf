import { type ReactNode, type Ref, useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { KeyframesView, useReducedMotion } from '@/platform/motion';
import { isWatched, leave } from '@/services/leaving';
import { useComponentId } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { arrival, between, fadeIn, fadeOut, TIME_OUT } from './movements';
import { SheetHoldersContext } from './sheetScroll';
import { SheetTitleContext } from './sheetTitle';
import { useDragDown } from './useDragDown';

export interface SheetHandle {
  /** Closes the sheet, and first asks the user if unsaved input would be lost. Then `onClosed` is called. */
  close(): void;
  /** True once closing has begun. */
  readonly leaving: boolean;
}

interface Props {
  ref?: Ref<SheetHandle>;
  onOpen?: () => void;
  onClosed?: () => void;
  /** False if neither a drag nor a tap beside the sheet closes it. */
  closable?: boolean;
  /** Stands above the content. The sheet can always be dragged by it. */
  title?: ReactNode;
  children?: ReactNode;
  /** The part of the room that a tall sheet takes. Other sheets are as tall as their content. */
  height?: ViewStyle['height'];
  /** Room kept free above the tallest sheet, below the status bar. */
  gap?: number;
  overlayStyle?: StyleProp<ViewStyle>;
  panelStyle: StyleProp<ViewStyle>;
}

/** What all sheets share: the backdrop, the rising panel, room for the keyboard, and the ways to close. */
export function SheetFrame({ closable = true, gap = 0, ...props }: Props) {
  const { top } = useSafeAreaInsets();
  const reduced = useReducedMotion();
  const [leaves, setLeaves] = useState(false);
  const [movement, setMovement] = useState(reduced ? fadeIn : arrival);
  const height = useRef(0);
  const leaving = useRef(false);
  const [holders] = useState(() => new Set<string>());
  const titleId = useId();

  const slideOut = (from: number) => {
    if (leaving.current) return;
    leaving.current = true;
    setLeaves(true);
    setMovement(reduced ? fadeOut : between(from, height.current));
    setTimeout(() => props.onClosed?.(), TIME_OUT);
  };
  const componentId = useComponentId();
  const close = (from = 0) => {
    if (!componentId || !isWatched(componentId)) return slideOut(from);
    // If the user is asked first, the dragged sheet returns to its place meanwhile.
    void leave(componentId, () => slideOut(0));
  };
  const drag = useDragDown(holders, (distance, speed) => {
    setMovement(between(distance, 0));
    if (closable && (distance > height.current / 3 || speed > 0.8)) close(distance);
  });
  useImperativeHandle(props.ref, () => ({
    close: () => close(),
    get leaving() {
      return leaving.current;
    },
  }));
  useEffect(() => props.onOpen?.(), []);

  return (
    <>
      <KeyframesView
        movement={leaves ? fadeOut : fadeIn}
        style={[StyleSheet.absoluteFill, props.overlayStyle]}
      >
        {closable ? (
          <Pressable
            role="button"
            aria-label="Скрыть"
            style={StyleSheet.absoluteFill}
            onPress={() => close()}
          />
        ) : null}
      </KeyframesView>
      <ZemlarKeyboardAvoidingView pointerEvents="box-none" style={[styles.room, { paddingTop: top + gap }]}>
        <KeyframesView
          {...drag.panel}
          movement={drag.distance ? undefined : movement}
          style={[styles.moving, { height: props.height, transform: [{ translateY: drag.distance }] }]}
          onLayout={({ nativeEvent }) => {
            height.current = nativeEvent.layout.height;
          }}
        >
          <View
            ref={drag.ref}
            role="dialog"
            aria-modal
            aria-labelledby={titleId}
            style={[styles.panel, props.panelStyle]}
          >
            <SheetHoldersContext value={holders}>
              <View {...drag.title}>
                <SheetTitleContext value={titleId}>{props.title}</SheetTitleContext>
              </View>
              {props.children}
            </SheetHoldersContext>
          </View>
        </KeyframesView>
      </ZemlarKeyboardAvoidingView>
    </>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, justifyContent: 'flex-end' },
  // A browser would take the drag for a scroll of the page.
  moving: { flexShrink: 1, touchAction: 'none' } as ViewStyle,
  panel: { flexShrink: 1, backgroundColor: ColorTheme.WHITE, overflow: 'hidden' },
});
