import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { Skeleton } from '@/components/skeleton';
import { useWindowSize } from '@/platform/window';
import { BorderRadius, Color, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { Placeholder } from '../../widget';
import type {
  MyObjectsWidgetStatusesModel,
  MyObjectsWidgetStatusModel,
} from './MyObjectsWidgetStatusesModel';
import { MY_OBJECT_STATUSES_LIST } from './tiles';

const HEIGHT = 54;
const IN_ROW = 3;

function MyObjectWidgetStatusesSkeleton() {
  const width = useWindowSize().width / IN_ROW - 20;
  return (
    <Placeholder style={[styles.row, styles.wrapped]}>
      {MY_OBJECT_STATUSES_LIST.map(({ key }) => (
        <Skeleton key={key} width={width} height={HEIGHT} style={styles.spaced} />
      ))}
    </Placeholder>
  );
}

function MyObjectsWidgetStatus({
  model,
  onPress,
}: {
  model: MyObjectsWidgetStatusModel;
  onPress: () => void;
}) {
  const { value, title, emptyText, backgroundColor } = model;
  if (value === 0) {
    return (
      <View style={[styles.tile, styles.spaced, { backgroundColor: backgroundColor.inactive }]}>
        <Text style={styles.title}>{emptyText}</Text>
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [
        styles.tile,
        styles.spaced,
        { backgroundColor: backgroundColor.active },
        pressed && styles.pressed,
      ]}
      onPress={onPress}
    >
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.count}>{value}</Text>
    </Pressable>
  );
}

export const MyObjectsWidgetStatuses = observer(function MyObjectsWidgetStatuses({
  model,
}: {
  model: MyObjectsWidgetStatusesModel;
}) {
  if (model.loading || model.total === 0) return <MyObjectWidgetStatusesSkeleton />;
  return [0, IN_ROW].map((first) => (
    <View key={first} style={styles.row}>
      {model.statusModels.slice(first, first + IN_ROW).map((tile) => (
        <MyObjectsWidgetStatus key={tile.key} model={tile} onPress={() => model.onPress(tile)} />
      ))}
    </View>
  ));
});

const color = Color.text.primary_on_dark;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 10 },
  wrapped: { flexWrap: 'wrap' },
  spaced: { margin: 6 },
  tile: {
    width: '30%',
    flexShrink: 1,
    height: HEIGHT,
    paddingVertical: 8,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BorderRadius.Default,
  },
  pressed: { opacity: 0.8 },
  title: { ...Typography.label.m, color, textAlign: 'center' },
  count: { ...FontStylesInter.SemiBold, ...FontSizeStyles['16_20'], color, marginTop: 2 },
});
