/*
 * Shows a text value in a card, cut to three lines when it is longer, with a link that opens the
 * whole text in a sheet. Without a value a placeholder is shown. Whether the text is too long is
 * found by drawing it in full inside a clipped box and measuring it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/base/buttons';
import { Text } from '@/base/text';
import type { AbstractFilterFormController, FieldViewProps } from '@/eav/forms';
import { toBottomSheetStringValueViewComponent } from '@/eav/sheets';
import { GlobalStyles } from '@/theme';
import { standardTitle } from '../frame';
import { FieldCard } from './FieldCard';

interface Props extends FieldViewProps {
  controller: AbstractFilterFormController;
  style?: StyleProp<ViewStyle>;
}

/** The beginning of a long text, and a link to the rest of it. */
export const ExpandWithBottomSheetStaticTextComponent = observer(
  function ExpandWithBottomSheetStaticTextComponent({ controller, style }: Props) {
    const { title, selected, text = '', appearance } = controller;
    const showAll = () =>
      toBottomSheetStringValueViewComponent({ text: { text }, headerTitle: { text: title || 'Информация' } });
    // The text is the key of `Beginning`, so a new text mounts it afresh with `isCut` false and is
    // measured in full. Without the key, a short text that follows a long one would keep the link.
    return (
      <FieldCard title={title} titleStyle={standardTitle} style={style}>
        {selected ? (
          <Beginning key={text} text={text} onMore={showAll} />
        ) : (
          // The placeholder may repeat the title, which makes sense only in an input.
          <Text style={GlobalStyles.FieldNotSet}>
            {appearance.placeholder === title ? 'Не заполнено' : appearance.placeholder}
          </Text>
        )}
      </FieldCard>
    );
  },
);

const LINES = 3;
/**
 * Ties the clipped height to the line height of the text style, so both follow a change of that
 * style or of `LINES`.
 */
const HEIGHT = LINES * GlobalStyles.FieldText.lineHeight;

function Beginning({ text, onMore }: { text: string; onMore: () => void }) {
  // Only the whole text can be measured, so it is shortened after it was drawn.
  const [isCut, setCut] = useState(false);
  // The box limits the visible height from the first draw, so the full text doesn't push the
  // content below while it is measured. Once it is cut, `numberOfLines` shortens the text itself
  // and the link appears.
  return (
    <>
      <View style={styles.beginning}>
        <Text
          numberOfLines={isCut ? LINES : undefined}
          style={GlobalStyles.FieldText}
          onLayout={({ nativeEvent }) => {
            // The extra 1 allows for rounding in the measured height. With a line height of 20,
            // for example, `HEIGHT` is 60: three lines measure 60 and stay whole, four measure 80
            // and are cut. `isCut` is never set back here, since the shortened text measures only
            // three lines and would otherwise switch it off again.
            if (nativeEvent.layout.height > HEIGHT + 1) setCut(true);
          }}
        >
          {text}
        </Text>
      </View>
      {isCut && (
        <MainButton appearanceType="link_blue" title="Показать еще" style={styles.more} onPress={onMore} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  beginning: { maxHeight: HEIGHT, overflow: 'hidden' },
  more: { alignSelf: 'flex-start' },
});
