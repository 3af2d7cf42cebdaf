import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { Color } from '@/theme';
import { ActionLabel, EActionLabelState } from './ActionLabel';

interface Props {
  oldValue: number;
  newValue?: number;
  style?: StyleProp<ViewStyle>;
}

/** A rate in percent, and struck through beside it the one that it replaces. */
export function OldNewValueWithLineThrough({ oldValue, newValue, style }: Props) {
  const hasChanged = newValue !== undefined && newValue !== oldValue;
  return (
    <ActionLabel
      state={EActionLabelState.success}
      title={hasChanged ? `${newValue}%\u00a0\u00a0` : `${oldValue}%`}
      style={style}
    >
      {hasChanged && <Text style={styles.old}>{oldValue}%</Text>}
    </ActionLabel>
  );
}

const styles = StyleSheet.create({ old: { textDecorationLine: 'line-through', color: Color.text.disabled } });
