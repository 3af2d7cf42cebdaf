/*
 * Shows a titled, selectable text that scrolls inside a sheet. Both the header's cross and the
 * sheet's own closing end in the same `closeModalize`, and nothing is returned to the opener.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/base/text';
import { BottomSheetWrapper, ModalizeHeader, SheetScrollView, useMyModalize } from '@/components/modalize';
import type { StringValueViewInputs } from '@/eav/sheets';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

/** A long text in full. */
export default function BottomSheetStringValueViewComponent(props: StringValueViewInputs) {
  // Each part carries a text and a style. The text's style is applied after the default one, so
  // the caller can override single properties such as the colour.
  const { headerTitle, text } = props;
  const { closeModalize } = useMyModalize();
  return (
    <BottomSheetWrapper
      handleComponent={null}
      paddingTopWhenFullScreen={16}
      onClose={closeModalize}
      HeaderComponent={
        <ModalizeHeader
          title={headerTitle.text}
          titleStyle={headerTitle.style}
          needShowLine
          onClosePressed={closeModalize}
        />
      }
    >
      <SheetScrollView contentContainerStyle={styles.content}>
        <Text selectable style={[styles.text, text.style]}>
          {text.text}
        </Text>
      </SheetScrollView>
    </BottomSheetWrapper>
  );
}

/**
 * `textAlignVertical` takes effect on Android, where it keeps the text at the top.
 */
const styles = StyleSheet.create({
  content: { padding: 16 },
  text: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['14_24'],
    color: ColorTheme.BLACK,
    textAlignVertical: 'top',
  },
});
