import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Appearances } from '@/base/appearance';
import { MainButton } from '@/base/buttons';
import { FilterFieldCell, StandardErrorFieldWrapper } from '@/eav/cells';
import type { AbstractFieldTextFormController, FieldViewProps, TextValue } from '@/eav/forms';
import { afterInteractions } from '@/platform/interactions';
import { toHtmlEditorModal } from '@/services/sheets';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';
import { keepLineBreaks } from '@/utils/html';
import { standardTitle, useLocalFieldError } from '../frame';
import HtmlText from './HtmlText';
import { inPage } from './inPage';
import { openLink } from './openLink';

/** A formatted text. It is edited on its own screen. */
export const HtmlTextComponent = observer(function HtmlTextComponent({
  controller,
  onUpdate,
  onEntityUpdate,
}: FieldViewProps<AbstractFieldTextFormController>) {
  const { appearance, editable, required, title } = controller;
  const row = controller.store.selectedItems[0] as TextValue;
  const { localError } = useLocalFieldError(controller);
  // On a phone the text is a web view: drawn at once, it would make the screen's animation stutter.
  const [isStill, setStill] = useState(false);
  useEffect(() => afterInteractions(() => setStill(true)), []);

  const edit = () =>
    toHtmlEditorModal({
      title: title || 'Редактор',
      text: keepLineBreaks(row.value),
      onNewText(html) {
        row.setValue(html);
        onUpdate?.({ external_id: controller.key, values: [row] });
        onEntityUpdate?.(controller.getEntityForCreate());
      },
    });

  return (
    <StandardErrorFieldWrapper error={localError} onLayout={controller.onLayout}>
      <FilterFieldCell
        stateAppearances={Appearances.FormAsTextField}
        state={localError ? 'error' : undefined}
        header={{ title: { text: title, style: standardTitle } }}
        showHeader={!appearance.alwaysHideHeader}
        required={required}
        editable={editable}
        pressable={false}
      >
        <View style={styles.text}>
          {isStill && <HtmlText html={keepLineBreaks(row.value)} onLink={openLink} dom={inPage} />}
        </View>
      </FilterFieldCell>
      {editable && (
        <MainButton
          title="Изменить"
          appearanceType="button"
          sizeAppearanceType="button"
          size="medium"
          style={styles.edit}
          onPress={edit}
        />
      )}
    </StandardErrorFieldWrapper>
  );
});

const styles = StyleSheet.create({
  edit: { marginTop: DEFAULT_SPACING * 2 },
  text: { flex: 1, minHeight: 24, backgroundColor: ColorTheme.TRANSPARENT },
});
