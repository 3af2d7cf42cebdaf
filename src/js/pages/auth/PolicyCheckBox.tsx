import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { CheckBoxCell } from '@/base/checkBox';
import { Text } from '@/base/text';
// Imported directly: the folder's index would bring the menu's cells into the first script.
import { toPolicy, toTermOfUse } from '@/pages/menu/openers';
import { Color, FontSizeStyles, FontStylesInter } from '@/theme';

const URL_COLOR = Color.text.primary_on_light;

interface Props {
  style?: StyleProp<ViewStyle>;
  isConfidenceSelected: boolean;
  toggleConfidence: () => void;
}

export const PolicyCheckBox = ({ style, isConfidenceSelected, toggleConfidence }: Props) => (
  <CheckBoxCell
    selected={isConfidenceSelected}
    onPress={toggleConfidence}
    checkboxProps={{ iconColor: URL_COLOR }}
    style={[styles.row, style]}
  >
    <Text style={styles.text}>
      Согласны c{' '}
      <Text role="link" style={styles.link} onPress={() => void toPolicy()}>
        политикой конфиденциальности
      </Text>
      , а также{' '}
      <Text role="link" style={styles.link} onPress={() => void toTermOfUse()}>
        с правилами использования приложения
      </Text>
      ?
    </Text>
  </CheckBoxCell>
);

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start' },
  text: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['15_20'],
    flex: 1,
    color: Color.text.on_color_primary,
    // Without this a browser underlines the space at the end of a link's line, too.
    ...({ whiteSpace: 'normal' } as object),
  },
  link: { color: URL_COLOR, textDecorationLine: 'underline' },
});
