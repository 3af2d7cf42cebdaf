import BottomSheet, {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  useBottomSheetTimingConfigs,
} from '@gorhom/bottom-sheet';
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHardwareBack } from '@/services/navigation';
import { BorderRadius, ColorTheme } from '@/theme';

export interface BottomSheetHandle {
  /** Sends the sheet away; `onClose` follows. */
  close(): void;
}

interface Props {
  ref?: Ref<BottomSheetHandle>;
  children?: ReactNode;
  /** Called once the sheet has gone, whatever closed it. */
  onClose: () => void;
  /** Null hides the handle; a function draws something else in its place. */
  handleComponent?: (() => ReactNode) | null;
  HeaderComponent?: ReactNode;
  FooterComponent?: ReactNode;
  /** Heights to rest at, in percent of the room below the status bar. */
  snapPoints?: string[];
  /** False where leaving takes a confirmation or a button. */
  enablePanDownToClose?: boolean;
  paddingTopWhenFullScreen?: number;
}

const DEFAULT_SNAP_POINTS = ['90%'];

const backdrop = (closable: boolean) =>
  function Backdrop(props: BottomSheetBackdropProps) {
    return (
      <BottomSheetBackdrop
        {...props}
        appearsOnIndex={0}
        disappearsOnIndex={-1}
        opacity={1}
        pressBehavior={closable ? 'close' : 'none'}
        style={[props.style, styles.backdrop]}
        accessible={closable}
        accessibilityLabel="Скрыть"
        accessibilityHint=""
      />
    );
  };
const ClosingBackdrop = backdrop(true);
const StayingBackdrop = backdrop(false);

/** The tall sheet that long lists and forms stand in. */
export function BottomSheetWrapper({
  snapPoints = DEFAULT_SNAP_POINTS,
  enablePanDownToClose = true,
  handleComponent,
  ...props
}: Props) {
  const { top } = useSafeAreaInsets();
  const sheet = useRef<BottomSheet>(null);
  const [index, setIndex] = useState(0);
  const animationConfigs = useBottomSheetTimingConfigs({ duration: 250, easing: Easing.out(Easing.quad) });
  const close = () => sheet.current?.close();
  useImperativeHandle(props.ref, () => ({ close }));
  useHardwareBack(() => enablePanDownToClose && close());

  const isFullScreen = snapPoints[index] === '100%';
  return (
    <BottomSheet
      ref={sheet}
      snapPoints={snapPoints}
      enableDynamicSizing={false}
      enablePanDownToClose={enablePanDownToClose}
      topInset={top}
      animationConfigs={animationConfigs}
      backdropComponent={enablePanDownToClose ? ClosingBackdrop : StayingBackdrop}
      handleComponent={handleComponent}
      handleIndicatorStyle={styles.handle}
      backgroundStyle={styles.ground}
      accessible={false}
      onChange={(next) => next >= 0 && setIndex(next)}
      onClose={props.onClose}
    >
      <View
        role="dialog"
        aria-modal
        style={[styles.content, isFullScreen && { paddingTop: props.paddingTopWhenFullScreen }]}
      >
        {props.HeaderComponent}
        <View style={styles.content}>{props.children}</View>
        {props.FooterComponent}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: ColorTheme.BLACK_0_48 },
  ground: {
    backgroundColor: ColorTheme.WHITE,
    borderTopLeftRadius: BorderRadius.Large,
    borderTopRightRadius: BorderRadius.Large,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  handle: { width: 36, height: 4, backgroundColor: ColorTheme.LIGHT_GREY },
  content: { flex: 1 },
});
