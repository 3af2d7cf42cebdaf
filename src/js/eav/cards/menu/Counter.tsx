import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { ColorTheme, Typography } from '@/theme';
import type { CardMenuItemModel } from './CardMenuItemModel';

interface Props {
  model: Pick<CardMenuItemModel, 'count' | 'countAppearanceType'>;
}

export const counterText = (count: number | undefined) =>
  count ? (count > 99 ? '99+' : String(count)) : undefined;

export const Counter = observer(function Counter({ model: { count, countAppearanceType } }: Props) {
  const accent = countAppearanceType === 'accent';
  return (
    <View style={[styles.badge, accent && styles.accentBadge]}>
      <Text style={[styles.text, accent && styles.accentText]}>{counterText(count)}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  badge: {
    minWidth: 18,
    height: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorTheme.EXTRA_LIGHT_GREY,
  },
  accentBadge: { backgroundColor: ColorTheme.Red_error_enabled },
  text: { ...Typography.label.s, color: ColorTheme.DARK_GREY_EXTRA },
  accentText: { color: ColorTheme.WHITE },
});
