import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FieldAppearance, FieldViewProps } from '@/eav/forms';
import { EavPageContext } from '@/eav/navigation';
import { DEFAULT_SPACING, GlobalStyles } from '@/theme';
import type { AbstractFilterFieldNumberFormController } from './AbstractFilterFieldNumberFormController';
import { CurrencyTextInput } from './CurrencyTextInput';

function nameEnd(appearance: FieldAppearance, end: 'от' | 'до'): FieldAppearance {
  const { placeholder = '', header } = appearance;
  const title = { ...header?.title, text: `${header?.title?.text ?? ''}, ${end}` };
  return { ...appearance, placeholder: `${placeholder}, ${end}`, header: { ...header, title } };
}

/** A filter by one number, or by the two ends of a range. */
export const StandartFilterNumberComponent = observer(function StandartFilterNumberComponent({
  controller,
}: FieldViewProps<AbstractFilterFieldNumberFormController>) {
  const { store, appearance } = controller;
  const { onUpdate } = useContext(EavPageContext);
  const input = { controller, onUpdate };
  if (!store.multiple) return <CurrencyTextInput {...input} model={store.from} appearance={appearance} />;
  return (
    <>
      <CurrencyTextInput {...input} model={store.from} appearance={nameEnd(appearance, 'от')} />
      <View style={[GlobalStyles.FormSeparator, styles.line]} />
      <CurrencyTextInput {...input} model={store.to} appearance={nameEnd(appearance, 'до')} />
    </>
  );
});

const styles = StyleSheet.create({ line: { marginHorizontal: DEFAULT_SPACING * 2 } });
