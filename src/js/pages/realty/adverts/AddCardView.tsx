import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { AdLinkRecord } from '@/configs/object-realty';
import { ShareService } from '@/services/device';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';

const running = { text: 'Активно', ground: ColorTheme.Green_0_16, isShared: true };

/** The texts for an advert's status, by the name on the board. Other names are shown unchanged. */
const statuses = new Map([
  ['Активно', running],
  ['Успешно опубликовано', running],
  ['Неактивно', { text: 'Неактивно', ground: 'rgba(255, 215, 66, 0.16)', isShared: false }],
  ['Отклонено', { text: 'Отклонено', ground: ColorTheme.Red_0_8, isShared: true }],
]);

const counters = [
  { name: 'views', icon: 'Eye', label: 'Просмотры' },
  { name: 'contacts', icon: 'Call', label: 'Обращения' },
  { name: 'favorites', icon: 'Star', label: 'В избранном' },
] as const;

/** An object's advert on one board. */
export function AddCardView({ add: { channel, status, info, stat, url } }: { add: AdLinkRecord }) {
  const known = statuses.get(status ?? '');
  const counts = counters
    .map((one) => ({ ...one, count: stat?.[one.name]?.[0] }))
    .filter(({ count }) => count);
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.channel}>{channel}</Text>
        <Text style={[styles.badge, { backgroundColor: known?.ground }]}>{known?.text ?? status}</Text>
        {known?.isShared && url ? (
          <AppearancePressable
            stateAppearancesType="icon"
            pressableContainerStyle={styles.share}
            Icon={{ name: 'Export', props: { Stroke: ColorTheme.DARK_GREY } }}
            // Closing the share sheet without a choice is reported as a failure, too.
            onPress={() => ShareService.shareLink({ url }).catch(() => {})}
          />
        ) : null}
      </View>
      {info ? <Text style={styles.info}>{info}</Text> : null}
      {counts.length > 0 && (
        <View style={styles.counts}>
          {counts.map(({ name, icon, label, count }) => (
            <View key={name} role="img" aria-label={`${label}: ${count}`} style={styles.counter}>
              <SvgIcon name={icon} width={20} height={20} Stroke={ColorTheme.GREY} />
              <Text style={styles.count}>{count}</Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { rowGap: 8, padding: 16, borderRadius: BorderRadius.Medium, backgroundColor: ColorTheme.WHITE },
  header: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  channel: { ...Typography.title.m, flexShrink: 1, color: ColorTheme.BLACK },
  badge: {
    ...Typography.label.l,
    flexShrink: 0,
    maxWidth: '50%',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: BorderRadius.Default,
    overflow: 'hidden',
    color: ColorTheme.BLACK,
  },
  share: { marginLeft: 'auto' },
  info: { ...FontStylesInter.Regular, ...FontSizeStyles['13_16'], color: ColorTheme.DARK_GREY },
  counts: { flexDirection: 'row', columnGap: 16 },
  counter: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  count: { ...Typography.label.l, color: ColorTheme.DARK_GREY },
});
