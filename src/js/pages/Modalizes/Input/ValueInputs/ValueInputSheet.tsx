import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentHeightSheet, ModalizeFooter, ModalizeHeader } from '@/components/modalize';
import type { SheetTitle } from '@/services/sheets';
import type { useAbstractValueModalize } from './useAbstractValueModalize';

interface Props {
  sheet: ReturnType<typeof useAbstractValueModalize>;
  title: SheetTitle;
  disabled?: boolean;
  onApply: () => void;
  /** The input, or the two of a pair. */
  children: ReactNode;
}

/** The frame of the sheets that ask for a value: title, inputs side by side, "Готово". */
export function ValueInputSheet({ sheet, title, disabled, onApply, children }: Props) {
  return (
    <ContentHeightSheet
      {...sheet}
      HeaderComponent={
        <ModalizeHeader
          title={title.text}
          titleStyle={title.style}
          needShowLine
          onClosePressed={sheet.closeModalize}
        />
      }
      FooterComponent={
        <ModalizeFooter
          needToShowLine
          Right={{ title: 'Готово', disabled, onPress: () => sheet.answer(onApply) }}
        />
      }
    >
      <View style={styles.row}>{children}</View>
    </ContentHeightSheet>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', columnGap: 8 } });
