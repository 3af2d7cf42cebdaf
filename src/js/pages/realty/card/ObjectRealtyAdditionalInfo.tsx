import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { type IconName, SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { ObjectRealtyModel } from '@/configs/object-realty';
import { useComponentId } from '@/services/navigation';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';
import { toObjectRealtyCalls } from '../calls';
import { block } from './block';

interface Counter {
  label: string;
  count: number;
  icon: IconName;
  color: string;
  iconColor?: string;
  onPress?: () => void;
}

const Tile = ({ label, count, icon, color, iconColor = color, onPress }: Counter) => (
  <AppearancePressable
    stateAppearancesType="default"
    pressable={Boolean(onPress)}
    hitSlop={0}
    pressableContainerStyle={styles.half}
    style={styles.tile}
    onPress={onPress}
  >
    <SvgIcon name={icon} width={24} height={24} Stroke={iconColor} />
    <Text style={[styles.count, { color }]}>{count}</Text>
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
  </AppearancePressable>
);

/** The numbers that show the interest in an object, such as calls and offers. */
export function ObjectRealtyAdditionalInfo({ cardInitData: model }: { cardInitData: ObjectRealtyModel }) {
  const componentId = useComponentId();
  const count = (id: string) => Number(model.getField(id)?.getMainValue<'integer'>()?.value) || 0;
  const calls = count('count_call_by_obj');
  const showCalls = () => toObjectRealtyCalls(componentId ?? '', { objectRealtyId: model.id });
  return (
    <>
      <View style={styles.row}>
        <Tile
          label="Обращения"
          count={calls}
          icon="Call"
          color={ColorTheme.BASE_Green}
          onPress={calls ? showCalls : undefined}
        />
        <Tile
          label="Оферты"
          count={count('cont_offer')}
          icon="Docs"
          color={ColorTheme.BASE_TURQUOISE}
          iconColor={ColorTheme.ICON_SECONDARY}
        />
      </View>
      <View style={styles.row}>
        <Tile label="Подборы" count={count('in_selection_cnt')} icon="SMA" color={ColorTheme.BASE_BLUE} />
        <Tile
          label="Поиски"
          count={model.reverse_searches_count}
          icon="SaveSearch"
          color={ColorTheme.BASE_YELLOW}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: DEFAULT_SPACING * 2 },
  half: { flex: 1 },
  // No padding on the right: the longest label just fits on the narrowest phone.
  tile: { ...block, padding: 12, paddingRight: 0, columnGap: 6 },
  count: { ...FontStylesInter.Medium, ...FontSizeStyles['15_20'] },
  label: { ...FontStylesInter.Regular, ...FontSizeStyles['13_20'], flexShrink: 1, color: ColorTheme.BLACK },
});
