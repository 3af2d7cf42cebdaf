import { Fragment } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { partHeading } from '@/base/headings';
import { type IconName, SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { ProfileCell } from '@/components/profileCell';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import { Color, ColorTheme, Typography } from '@/theme';
import type { SmaViewListModel, SmaViewModel } from './SmaViewModel';

const devices = new Map<unknown, IconName>([
  ['desktop', 'PC'],
  ['mobile', 'Mobile'],
]);

export function SmaViewCell({ model, style }: { model: SmaViewModel; style?: StyleProp<ViewStyle> }) {
  const { user, user_id, updated_at } = model;
  const device = devices.get(model.device);
  return (
    <AppearancePressable
      stateAppearancesType="defaultListItem"
      pressable={model.couldNavigate}
      hitSlop={0}
      style={[styles.row, style]}
      onPress={() =>
        user_id &&
        ApplicationRouteNavigationService.handleEavAlias({ facade_alias: 'user', modelId: user_id })
      }
    >
      <ProfileCell
        avatarProps={{ size: 32, url: user.avatar }}
        title={{ text: user.title, style: styles.name }}
        subTitle={user.subTitle ? { text: user.subTitle, style: styles.small } : undefined}
        style={styles.viewer}
      />
      {device && <SvgIcon name={device} Stroke={ColorTheme.DARK_GREY} />}
      <View style={styles.moment}>
        <Text style={styles.small}>{updated_at?.format('DATE_DOTS')}</Text>
        <Text style={styles.small}>{updated_at?.format('TIME')}</Text>
      </View>
    </AppearancePressable>
  );
}

/** The visits to the selection's page, with their device and time. */
export const SmaViewList = ({ model: { views } }: { model: SmaViewListModel }) => (
  <View>
    <Text {...partHeading} style={styles.heading}>
      Просмотры
    </Text>
    {views.length === 0 && <Text style={styles.none}>Не было просмотров</Text>}
    {views.map((view, index) => (
      <Fragment key={index}>
        {index > 0 && <View style={styles.line} />}
        <SmaViewCell model={view} />
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  heading: { ...Typography.title.l, marginHorizontal: 16, marginBottom: 4, color: ColorTheme.BLACK },
  none: { ...Typography.paragraph.s, marginHorizontal: 16, color: Color.text.secondary },
  line: { height: 1, marginHorizontal: 16, backgroundColor: ColorTheme.LIGHT_GREY },
  row: { columnGap: 8, paddingVertical: 12, paddingHorizontal: 16 },
  viewer: { flex: 1 },
  name: { ...Typography.label.xl, color: ColorTheme.BLACK },
  small: { ...Typography.label_light.l, color: Color.text.secondary },
  moment: { alignItems: 'flex-end' },
});
