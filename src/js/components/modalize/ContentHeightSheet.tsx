import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useBottomInset } from '@/base/keyboard';
import { ModalizeAppearanceProps } from './appearance';
import { SheetFrame, type SheetHandle } from './SheetFrame';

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
  /** The look of the handle; without a style no handle is seen. */
  handleStyle?: StyleProp<ViewStyle>;
}

/** A sheet as tall as its content, above the bottom edge. A drag, a tap beside it and Back close it. */
export function ContentHeightSheet(props: Props) {
  const { overlayStyle, childrenStyle } = { ...ModalizeAppearanceProps.default, ...props };
  const { modalStyle } = ModalizeAppearanceProps.default;
  const bottom = useBottomInset();
  return (
    <SheetFrame
      ref={props.ref}
      onOpen={props.onOpen}
      onClosed={props.onClosed}
      gap={8}
      overlayStyle={overlayStyle}
      panelStyle={[modalStyle, bottom > 0 && { marginBottom: bottom }, props.modalStyle]}
      title={
        <>
          {props.handleStyle ? <View style={[styles.handle, props.handleStyle]} /> : null}
          {props.HeaderComponent}
        </>
      }
    >
      <View style={[styles.content, childrenStyle]}>{props.children}</View>
      {props.FooterComponent}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1 },
  handle: { width: 36, height: 4, borderRadius: 2, marginTop: 8, alignSelf: 'center' },
});
