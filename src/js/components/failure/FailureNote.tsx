import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/base/buttons';
import { Text } from '@/base/text';
import { ColorTheme, Typography } from '@/theme';

interface Props {
  text: string;
  onRetry: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A failure without an illustration: for one part of a page, or for the little room above a keyboard. */
export const FailureNote = ({ text, onRetry, style }: Props) => (
  <View style={[styles.note, style]}>
    <Text style={styles.text}>{text}</Text>
    <MainButton appearanceType="link" title="Попробовать снова" onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  note: { alignItems: 'center', justifyContent: 'center' },
  text: { ...Typography.paragraph.s, textAlign: 'center', color: ColorTheme.BLACK },
});
