import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AppearancePressable, type AppearancePressableProps } from '@/base/appearance';
import { FitText } from '@/base/fitText';
import { partHeading } from '@/base/headings';
import type { IconName } from '@/base/icons';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { useNarrowDesktop, WidgetHorizontalMargin, WidgetsCommonStyles } from '../styles';

/** Shown where records could not be loaded. */
export const NO_DATA = 'Нет данных';

const preset = (title?: string, icon?: IconName, color: string = ColorTheme.BLUE_600P) =>
  ({
    stateAppearancesType: 'default',
    Text: { title, style: { ...FontStylesInter.Medium, ...FontSizeStyles['13_20'], color } },
    Icon: icon && { name: icon, props: { width: 20, height: 20, Stroke: color } },
  }) satisfies AppearancePressableProps;

/** Templates for a widget's buttons. The widget copies one, and adds its handler and a missing text. */
export const DesktopWidgetWrapperRightComponents = {
  period: preset(undefined, 'ChevroneDown'),
  byStatus: preset('По статусам', 'Chart'),
  calendar: preset(undefined, 'Calendar'),
  allBids: preset('Смотреть все'),
  activeText: preset(),
  inactiveText: preset(undefined, undefined, ColorTheme.DARK_GREY),
};

/** A button with the name of the shown period. It lets the user choose another one. */
export const periodButton = (title: string, onPress: () => void): AppearancePressableProps => {
  const { period } = DesktopWidgetWrapperRightComponents;
  return { ...period, Text: { ...period.Text, title }, onPress };
};

interface Props {
  title: string;
  /** The buttons in the header, from the right to the left. */
  rightComponents?: readonly AppearancePressableProps[];
  /** Whether the widget is meant for the user's role. */
  supported?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of every widget: a title with small buttons, then the content. */
export function DesktopWidgetWrapper({ title, rightComponents = [], supported = true, ...props }: Props) {
  // Measuring a text costs a layout, so only windows too narrow for the longest titles do it.
  const Title = useNarrowDesktop() ? FitText : Text;
  return (
    <View role="region" aria-label={title} style={props.containerStyle}>
      <View style={[styles.header, props.headerStyle]}>
        <Title {...partHeading} numberOfLines={1} style={[styles.title, props.textStyle]}>
          {title}
        </Title>
        <View style={styles.buttons}>
          {rightComponents.map((button, index) => (
            <AppearancePressable key={index} pressableContainerStyle={styles.button} {...button} />
          ))}
        </View>
      </View>
      <View style={props.contentStyle}>
        {supported ? (
          props.children
        ) : (
          <Text style={styles.unsupported}>Для вашей роли этот виджет еще не поддерживается</Text>
        )}
      </View>
    </View>
  );
}

/** The frame of a widget that lists records, with a link to all of them. */
export function ListWidgetWrapper({ onShowAll, ...props }: Props & { onShowAll?: () => void }) {
  return (
    <DesktopWidgetWrapper
      headerStyle={WidgetsCommonStyles.ListHeader}
      contentStyle={WidgetsCommonStyles.ListContent}
      rightComponents={onShowAll && [{ ...DesktopWidgetWrapperRightComponents.allBids, onPress: onShowAll }]}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: 24, columnGap: 8 },
  title: { ...Typography.title.l, flex: 1, color: ColorTheme.BLACK },
  buttons: { flexDirection: 'row-reverse', columnGap: 16 },
  // Higher than the row, as a touch area.
  button: { height: 44, justifyContent: 'center' },
  unsupported: {
    ...Typography.paragraph.s,
    color: ColorTheme.DARK_GREY,
    marginHorizontal: WidgetHorizontalMargin,
  },
});
