import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBottomInset } from '@/base/keyboard';
import { useHardwareBack } from '@/services/navigation';
import { BorderRadius, ColorTheme } from '@/theme';
import { SheetFrame, type SheetHandle } from './SheetFrame';

export type BottomSheetHandle = SheetHandle;

interface Props {
  ref?: Ref<BottomSheetHandle>;
  children?: ReactNode;
  /** Called after every kind of closing. */
  onClose: () => void;
  /** Null hides the handle; a function draws something else in its place. */
  handleComponent?: (() => ReactNode) | null;
  HeaderComponent?: ReactNode;
  /** Must itself keep clear of the system's lower bar. Null if the children end with their own footer. */
  FooterComponent?: ReactNode;
  /** The height to rest at, in percent of the room below the status bar. */
  snapPoints?: readonly [`${number}%`];
  /** False if only a button or a confirmation can close the sheet. */
  enablePanDownToClose?: boolean;
  paddingTopWhenFullScreen?: number;
}

const Handle = () => <View style={styles.handle} />;

/** The tall sheet for long lists and forms. Its Back closes it, like a drag. */
export function BottomSheetWrapper({
  snapPoints: [height] = ['90%'],
  enablePanDownToClose = true,
  handleComponent = Handle,
  ...props
}: Props) {
  const bottom = useBottomInset();
  const sheet = useRef<SheetHandle>(null);
  const close = () => sheet.current?.close();
  useImperativeHandle(props.ref, () => ({
    close,
    get leaving() {
      return sheet.current?.leaving ?? true;
    },
  }));
  useHardwareBack(() => enablePanDownToClose && close());

  return (
    <SheetFrame
      ref={sheet}
      onClosed={props.onClose}
      closable={enablePanDownToClose}
      height={height}
      overlayStyle={styles.overlay}
      panelStyle={[styles.panel, height === '100%' && { paddingTop: props.paddingTopWhenFullScreen }]}
      title={
        <>
          {handleComponent?.()}
          {props.HeaderComponent}
        </>
      }
    >
      <View style={styles.content}>{props.children}</View>
      {props.FooterComponent === undefined ? <View style={{ height: bottom }} /> : props.FooterComponent}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  overlay: { backgroundColor: ColorTheme.BLACK_0_48 },
  panel: { flex: 1, borderTopLeftRadius: BorderRadius.Large, borderTopRightRadius: BorderRadius.Large },
  content: { flex: 1 },
  handle: {
    width: 36,
    height: 4,
    marginVertical: 8,
    alignSelf: 'center',
    borderRadius: 2,
    backgroundColor: ColorTheme.LIGHT_GREY,
  },
});
