import { StyleSheet } from 'react-native';
import { AppearancePressable, Appearances } from '@/base/appearance';
import { CellWrapper } from '@/base/cells';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  title: string;
  /** Whether the button deletes a station. Its border then completes the station's frame. */
  deleted?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

export const MetroButton = ({ title, deleted, disabled, onPress }: Props) => (
  <AppearancePressable
    stateAppearances={Appearances.default}
    state={disabled ? 'disabled' : undefined}
    onPress={onPress}
  >
    <CellWrapper topBorder={!deleted} bottomBorder paddingVertical={12} style={styles.button}>
      <Text style={[styles.title, deleted && styles.deleting, disabled && styles.disabled]}>{title}</Text>
    </CellWrapper>
  </AppearancePressable>
);

const styles = StyleSheet.create({
  button: { flex: 1 },
  title: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['14_20'],
    textAlign: 'center',
    color: ColorTheme.BLUE_600P,
  },
  deleting: { color: ColorTheme.Red_600P },
  disabled: { color: ColorTheme.GREY },
});
