import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback, useMemo } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { iconLabels } from '@/base/icons';
import { Text } from '@/base/text';
import { AnalyticsService } from '@/services/analytics';
import { type AppearanceName, Appearances } from './appearances';
import { IconComponent } from './IconComponent';
import { RowPress } from './RowPress';
import { sizeEntry } from './sizes';
import {
  completeStates,
  drawAppearanceComponent,
  getAppearancePropsForState,
  getLocalStateForAppearanceComponent,
} from './states';
import { buttonRole, chosenState, HitArea, switchedOff } from './touch';
import type {
  DrawnState,
  ForcedAppearance,
  IconSlot,
  PressableAppearance,
  SizeEntry,
  SizeName,
  SizeTable,
  StateName,
  StateTable,
  TextSlot,
} from './types';

type Handler = (event: GestureResponderEvent) => void;

export interface AppearancePressableProps {
  stateAppearances?: StateTable<PressableAppearance>;
  /** A shared table by its name; it wins over `stateAppearances`. */
  stateAppearancesType?: AppearanceName;
  state?: StateName;
  sizesAppearance?: SizeTable;
  size?: SizeName;
  forcedAppearance?: ForcedAppearance;
  pressable?: boolean;
  /** Whether a button that stands for one of several choices is the current one. */
  chosen?: boolean;
  /** The element contains buttons or inputs, so its own press target lies beneath them. See `RowPress`. */
  holdsButtons?: boolean;
  onPress?: Handler;
  onLongPress?: Handler;
  onPressIn?: Handler;
  onPressOut?: Handler;
  /** The analytics event of every press. */
  event?: string;
  hitSlop?: PressableProps['hitSlop'];
  additionalPressableProps?: PressableProps;
  pressableContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  Text?: TextSlot;
  Icon?: IconSlot;
  children?: ReactNode | ((drawn: DrawnState<PressableAppearance>) => ReactNode);
  testID?: string;
  /** The text for screen readers. By default a button with only an icon is named by the icon's label. */
  'aria-label'?: string;
}

const notByKeys = { tabIndex: -1 } as const;

export function AppearancePressable(props: AppearancePressableProps) {
  const { stateAppearances, stateAppearancesType, state, sizesAppearance, size, event, onPress } = props;
  const { pressable, holdsButtons, hitSlop, additionalPressableProps, Icon } = props;

  const table = useMemo(
    () => (stateAppearancesType ? Appearances[stateAppearancesType] : completeStates(stateAppearances)),
    [stateAppearancesType, stateAppearances],
  );
  const entry = useMemo(() => sizeEntry(sizesAppearance, size), [sizesAppearance, size]);
  const press = useCallback(
    (touch: GestureResponderEvent) => {
      if (event) AnalyticsService.logEvent(event);
      onPress?.(touch);
    },
    [event, onPress],
  );

  const passive = pressable === false;
  const disabled = passive || state === 'disabled';
  const iconOnly = Icon !== undefined && props.Text === undefined && props.children === undefined;
  const reacts = !passive && Boolean(onPress ?? event ?? props.onLongPress);
  const { role: ownRole } = additionalPressableProps ?? {};
  // The role `undefined` means that the element is no button, for example a field for typing.
  const roleGiven = additionalPressableProps !== undefined && 'role' in additionalPressableProps;
  const isButton = reacts && !roleGiven;
  const Frame = holdsButtons ? RowPress : Pressable;

  return (
    <Frame
      testID={props.testID}
      hitSlop={hitSlop ?? 8}
      {...(holdsButtons ? { role: isButton ? 'button' : undefined } : !ownRole && buttonRole(isButton))}
      aria-label={props['aria-label'] ?? (reacts && iconOnly ? iconLabels[Icon.name] : undefined)}
      {...chosenState(props.chosen)}
      {...(!reacts && notByKeys)}
      {...additionalPressableProps}
      style={props.pressableContainerStyle}
      disabled={passive ? switchedOff : disabled}
      onPress={press}
      onPressIn={props.onPressIn}
      onPressOut={props.onPressOut}
      onLongPress={props.onLongPress}
    >
      {({ pressed }) => (
        <>
          {reacts && !disabled && !holdsButtons && (
            <HitArea slop={additionalPressableProps?.hitSlop ?? hitSlop} small={iconOnly} />
          )}
          <Content {...{ table, entry, pressed, state, Icon }} {...contentOf(props)} />
        </>
      )}
    </Frame>
  );
}

const contentOf = ({ Text: text, forcedAppearance, style, children }: AppearancePressableProps) => ({
  text,
  forced: forcedAppearance,
  style,
  draw: children,
});

interface ContentProps extends ReturnType<typeof contentOf> {
  table?: StateTable<PressableAppearance>;
  entry: SizeEntry;
  pressed: boolean;
  state?: StateName;
  Icon?: IconSlot;
}

/** An observer, because a child that is a function runs here, not in the component that defines it. */
const Content = observer(function Content(props: ContentProps) {
  const { table, entry, pressed, text, Icon, forced, style, draw } = props;
  const state = getLocalStateForAppearanceComponent(pressed, props.state);
  const appearance = getAppearancePropsForState({ state, stateAppearances: table });
  return (
    <View style={[entry.container, appearance?.style, forced?.style, styles.container, style]}>
      {text && (
        <Text
          {...text.props}
          style={[styles.text, entry.textStyle, appearance?.textStyle, forced?.textStyle, text.style]}
        >
          {text.title}
        </Text>
      )}
      {Icon && <IconComponent {...{ Icon, pressed, appearance, entry, forced }} />}
      {drawAppearanceComponent({ component: draw, props: { state, appearance } })}
    </View>
  );
});

const styles = StyleSheet.create({
  // This style overrides the appearance, so nothing else may be added to it.
  container: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  // A long text wraps or is cut, also on the phone, where texts keep their width by default.
  text: { flexShrink: 1 },
});
