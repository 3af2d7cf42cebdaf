import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { EavModel, RelationValue } from '@/eav/model';
import { AppRoutesDictionary } from '@/services/navigation';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import { localNotifyService } from '@/services/toasts';
import { initializeDataStore } from '@/stores/initializeData';
import { BorderRadius, Color, ColorTheme, GlobalStyles, Typography } from '@/theme';

function open(record: RelationValue['value'] | undefined) {
  if (!record) return void localNotifyService.showInfo('Данный раздел еще не готов');
  ApplicationRouteNavigationService.handleEavAlias({ facade_alias: record.app.alias, modelId: record.id });
}

function ApplicationLabel({ alias }: { alias: string }) {
  const application = initializeDataStore.getApplicationByAlias(alias);
  if (!application) return null;
  const icon = AppRoutesDictionary.get(alias)?.icon ?? 'Circle';
  return (
    <View style={styles.label}>
      <SvgIcon name={icon} width={16} height={16} Stroke={Color.text.secondary} />
      <Text numberOfLines={1} style={styles.application}>
        {application.title}
      </Text>
    </View>
  );
}

/** A favourite. A press opens its record. */
export const FavoriteListItem = memo(function FavoriteListItem({ model }: { model: EavModel }) {
  const record = model.getField('model')?.getMainValue<'relation'>()?.value;
  const status = record?.status;
  return (
    <AppearancePressable
      stateAppearancesType="defaultListItem"
      style={styles.row}
      onPress={() => open(record)}
    >
      <View style={GlobalStyles.TextWrapper}>
        <Text numberOfLines={1} style={styles.title}>
          {record?.title || 'Без названия'}
        </Text>
        <View style={styles.details}>
          {status && (
            <Text
              style={[
                styles.status,
                { color: status.color ?? undefined, backgroundColor: status.bg_color ?? undefined },
              ]}
            >
              {status.title}
            </Text>
          )}
          {record && <ApplicationLabel alias={record.app.alias} />}
        </View>
      </View>
      <SvgIcon name="Favorite" width={20} height={20} fill={ColorTheme.Red_600P} Stroke={ColorTheme.WHITE} />
    </AppearancePressable>
  );
});

const styles = StyleSheet.create({
  row: { paddingVertical: 12, columnGap: 12 },
  title: { ...Typography.title.m, color: ColorTheme.BLACK },
  details: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, marginTop: 4 },
  status: {
    ...Typography.label.l,
    paddingVertical: 4,
    paddingHorizontal: 8,
    overflow: 'hidden',
    borderRadius: BorderRadius.Default,
  },
  label: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, columnGap: 4 },
  application: { ...Typography.label_light.l, flexShrink: 1, color: Color.text.secondary },
});
