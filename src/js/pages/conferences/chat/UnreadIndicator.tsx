import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { FadeIn } from '@/components/fadeIn';
import { BorderRadius, ColorTheme, FontStylesInter } from '@/theme';
import type { CounterStore } from './CounterStore';

interface Props {
  store: CounterStore;
  onPress(): void;
}

/** The font size by the number of digits, so that they fit into the circle. */
const FONT_SIZES = [10, 10, 7];

/** The number of new messages that have not been visible yet. */
export const UnreadIndicator = observer(function UnreadIndicator({ store, onPress }: Props) {
  const count = store.debounceCount;
  if (count === 0) return null;
  return (
    <FadeIn style={styles.place}>
      <Pressable
        role="button"
        aria-label={`Новые сообщения: ${count}`}
        style={styles.press}
        onPress={onPress}
      >
        <View style={styles.button}>
          <SvgIcon name="ChevroneDown" width={24} height={24} Stroke={ColorTheme.BLACK} />
          <View style={styles.circle}>
            <Text style={[styles.count, { fontSize: FONT_SIZES[String(count).length - 1] ?? 5 }]}>
              {count}
            </Text>
          </View>
        </View>
      </Pressable>
    </FadeIn>
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 0, bottom: 0 },
  press: { padding: 8 },
  button: {
    padding: 8,
    borderRadius: BorderRadius.Medium,
    backgroundColor: ColorTheme.WHITE,
    shadowColor: ColorTheme.BLACK_0_28,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 1,
    shadowRadius: 8,
    elevation: 6,
  },
  circle: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorTheme.BLUE_600P,
  },
  count: { ...FontStylesInter.Medium, lineHeight: 16, color: ColorTheme.WHITE },
});
