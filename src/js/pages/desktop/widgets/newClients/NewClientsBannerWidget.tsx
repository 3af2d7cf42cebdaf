import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgImage } from '@/base/illustrations';
import { Text } from '@/base/text';
import { BID_ALIAS } from '@/configs/bid';
import { useEavNavigation } from '@/eav/navigation';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { useWidgetLoad, type WidgetProps } from '../../widget';
import { deg } from './deg';
import { type NewClientsBannerWidgetModel, newClientsPrefilter } from './NewClientsBannerWidgetModel';

const gradient = {
  colors: [ColorTheme.PURPLE_GRADIENT_1, ColorTheme.PURPLE_GRADIENT_2] as const,
  ...deg(150),
};

interface Props extends Pick<WidgetProps, 'ref'> {
  model: NewClientsBannerWidgetModel;
}

/** Hidden while the user has no new clients. */
export const NewClientsBannerWidget = observer(function NewClientsBannerWidget({ ref, model }: Props) {
  const { toEavList } = useEavNavigation();
  useWidgetLoad(ref, model.loadData);
  if (!model.bannerVisible) return null;
  return (
    <AppearancePressable
      stateAppearancesType="default"
      pressableContainerStyle={styles.place}
      onPress={() => toEavList({ app: BID_ALIAS, passProps: { currentFilter: newClientsPrefilter } })}
    >
      <LinearGradient {...gradient} style={styles.banner}>
        <View style={styles.texts}>
          <Text style={styles.title}>{`Новые клиенты (${model.data.filtered})`}</Text>
          <View style={styles.pill}>
            <Text style={styles.action}>Перейти</Text>
          </View>
        </View>
        <SvgImage name="NewClient" height={84} />
      </LinearGradient>
    </AppearancePressable>
  );
});

const styles = StyleSheet.create({
  place: { margin: 16 },
  banner: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: BorderRadius.Default,
  },
  texts: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', rowGap: 12, padding: 8 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['15_20'], color: ColorTheme.WHITE },
  pill: {
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.WHITE,
  },
  action: { ...Typography.label_light.m, color: ColorTheme.BLACK },
});
