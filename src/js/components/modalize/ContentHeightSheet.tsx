import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  runOnJS,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { beginInteraction } from '@/platform/interactions';
import { ColorTheme } from '@/theme';
import { ModalizeAppearanceProps } from './appearance';
import { SheetScrollContext } from './sheetScroll';
import type { SheetHandle } from './useMyModalize';

const TIME_IN = 250;
const TIME_OUT = 200;
/** Where content scrolls, the sheet itself is moved by its top edge. */
const TOP_EDGE = 44;

interface Props {
  ref?: Ref<SheetHandle>;
  onOpen?: () => void;
  onClosed?: () => void;
  HeaderComponent?: ReactNode;
  FooterComponent?: ReactNode;
  children?: ReactNode;
  overlayStyle?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  childrenStyle?: StyleProp<ViewStyle>;
  /** Without one no handle is seen. */
  handleStyle?: StyleProp<ViewStyle>;
}

/** A sheet as tall as its content, floating above the bottom edge. Drag, a tap beside it and Back send it away. */
export function ContentHeightSheet(props: Props) {
  const look = { ...ModalizeAppearanceProps.default, ...props };
  const { modalStyle } = ModalizeAppearanceProps.default;
  const { bottom, top } = useSafeAreaInsets();
  const reduced = useReducedMotion();
  const [scrolls, setScrolls] = useState(false);
  const height = useRef(0);
  const leaving = useRef(false);
  const moved = useSharedValue(0);
  const gone = useSharedValue(0);

  useImperativeHandle(props.ref, () => ({
    get leaving() {
      return leaving.current;
    },
  }));

  useEffect(() => {
    props.onOpen?.();
    const end = beginInteraction();
    const timer = setTimeout(end, TIME_IN);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, []);

  const closed = () => props.onClosed?.();
  const leave = () => {
    if (leaving.current) return;
    leaving.current = true;
    const out = { duration: TIME_OUT, easing: Easing.out(Easing.quad) };
    if (!reduced) moved.value = withTiming(height.current + bottom + 8, out);
    gone.value = withTiming(1, out, () => runOnJS(closed)());
  };
  const letGo = (distance: number, speed: number) => {
    if (distance > height.current / 3 || speed > 800) leave();
    else moved.value = withTiming(0, { duration: TIME_OUT });
  };

  const drag = Gesture.Pan()
    .activeOffsetY(10)
    .failOffsetY(-10)
    .failOffsetX([-20, 20])
    .hitSlop(scrolls ? { top: 0, height: TOP_EDGE } : undefined)
    .onChange(({ translationY }) => {
      moved.value = Math.max(0, translationY);
    })
    .onEnd(({ translationY, velocityY }) => {
      runOnJS(letGo)(translationY, velocityY);
    });

  const fading = useAnimatedStyle(() => ({ opacity: 1 - gone.value }));
  const moving = useAnimatedStyle(() => ({
    transform: [{ translateY: moved.value }],
    opacity: reduced ? 1 - gone.value : 1,
  }));

  return (
    <ZemlarKeyboardAvoidingView style={styles.screen}>
      <Animated.View style={[StyleSheet.absoluteFill, fadeIn]}>
        <Animated.View style={[StyleSheet.absoluteFill, look.overlayStyle, fading]}>
          <Pressable role="button" aria-label="Скрыть" style={StyleSheet.absoluteFill} onPress={leave} />
        </Animated.View>
      </Animated.View>
      <View pointerEvents="box-none" style={[styles.room, { paddingTop: top + 8 }]}>
        <Animated.View style={[styles.content, reduced ? fadeIn : riseIn]}>
          <GestureDetector gesture={drag}>
            <Animated.View
              role="dialog"
              aria-modal
              onLayout={({ nativeEvent }) => {
                height.current = nativeEvent.layout.height;
              }}
              style={[
                styles.panel,
                modalStyle,
                bottom > 0 && { marginBottom: bottom },
                props.modalStyle,
                moving,
              ]}
            >
              <SheetScrollContext value={setScrolls}>
                {props.handleStyle ? <View style={[styles.handle, props.handleStyle]} /> : null}
                {props.HeaderComponent}
                <View style={[styles.content, look.childrenStyle]}>{props.children}</View>
                {props.FooterComponent}
              </SheetScrollContext>
            </Animated.View>
          </GestureDetector>
        </Animated.View>
      </View>
    </ZemlarKeyboardAvoidingView>
  );
}

const entering = {
  animationDuration: TIME_IN,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'both',
} as const;
const fadeIn = { ...entering, animationName: { from: { opacity: 0 }, to: { opacity: 1 } } };
const riseIn = {
  ...entering,
  animationName: {
    from: { transform: [{ translateY: '100%' as const }] },
    to: { transform: [{ translateY: '0%' as const }] },
  },
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  room: { flex: 1, justifyContent: 'flex-end' },
  panel: { flexShrink: 1, backgroundColor: ColorTheme.WHITE, overflow: 'hidden' },
  content: { flexShrink: 1 },
  handle: { width: 36, height: 4, borderRadius: 2, marginTop: 8, alignSelf: 'center' },
});
