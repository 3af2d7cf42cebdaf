import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { FitText } from '@/base/fitText';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { ChartPieWithInnerContent, type PieDatum } from '@/components/charts';
import { Color, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { NO_DATA, WidgetsCommonStyles } from '../../widget';

export const CARD_HEIGHT = 130;

interface Props {
  title: string;
  subtitle: string;
  chartData: readonly PieDatum[];
  shouldShowChart: boolean;
  onPress: () => void;
}

export function PotentialWidgetView({ title, subtitle, chartData, shouldShowChart, onPress }: Props) {
  // The numbers are shown before their chart.
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true));
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={[WidgetsCommonStyles.Content, styles.card]}>
      <View style={styles.figures}>
        <FitText style={styles.title}>{title}</FitText>
        <FitText style={styles.subtitle}>{subtitle}</FitText>
        {shouldShowChart && (
          <>
            <View style={styles.separator} />
            <DefaultCell
              stateAppearances={DefaultCellAppearances.link_blue}
              pressableContainerStyle={styles.link}
              style={styles.linkRow}
              Text={{ title: 'Подробнее', style: Typography.label.xl }}
              Right={<SvgIcon name="ArrowRight" width={16} height={16} Stroke={ColorTheme.BLUE_600P} />}
              onPress={onPress}
            />
          </>
        )}
      </View>
      {shouldShowChart && isShown && <ChartPieWithInnerContent data={chartData} size={98} lineWidth={28} />}
    </View>
  );
}

/** Shown if a month could not be loaded: zeros would be wrong. */
export const PotentialWidgetFailure = () => (
  <View style={[WidgetsCommonStyles.Content, styles.failure]}>
    <Text style={WidgetsCommonStyles.EmptyText}>{NO_DATA}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT, flexDirection: 'row', justifyContent: 'space-between' },
  failure: { height: CARD_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  figures: { width: '50%' },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['24_28'], color: ColorTheme.BLACK },
  subtitle: { ...Typography.label.l, color: Color.text.secondary },
  separator: { height: 1, marginVertical: 16, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  // Higher than the text, as a touch area.
  link: { width: 100, height: 44, marginVertical: -12, justifyContent: 'center' },
  linkRow: { justifyContent: 'flex-start', columnGap: 4 },
});
