import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import {
  type AppearancePressableProps,
  type CellAppearanceName,
  type CellSizeGroup,
  DefaultCellAppearances,
  DefaultCellSizeAppearances,
  type SizeName,
  type StateName,
} from '@/base/appearance';
// Imported directly: the folder's index would bring the other cells into the first script.
import { DefaultCell } from '@/base/cells/DefaultCell';
import type { IconName } from '@/base/icons';

interface IconSide {
  Icon: { name: IconName };
}

export interface MainButtonProps {
  title?: string;
  appearanceType?: CellAppearanceName;
  sizeAppearanceType?: CellSizeGroup;
  size?: SizeName;
  state?: StateName;
  disabled?: boolean;
  loading?: boolean;
  /** Shows the loading state, but still takes presses. */
  waiting?: boolean;
  onPress?: AppearancePressableProps['onPress'];
  onLongPress?: AppearancePressableProps['onLongPress'];
  Left?: IconSide;
  Right?: IconSide;
  /** The style of the pressable. */
  style?: StyleProp<ViewStyle>;
  /** The style of the row inside the pressable, which has the background. */
  defaultCellStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  activityIndicatorColor?: string;
  /** With a keyboard, Ctrl+S presses the button, too. */
  saves?: boolean;
  testID?: string;
}

/** The app's standard button. While it loads it still shows that it is pressed, but does nothing. */
export function MainButton(props: MainButtonProps) {
  const { appearanceType, sizeAppearanceType, disabled, loading, waiting, onPress, Left, Right } = props;
  return (
    <DefaultCell
      testID={props.testID}
      style={props.defaultCellStyle}
      pressableContainerStyle={props.style}
      contentStyle={props.contentStyle}
      stateAppearances={appearanceType && DefaultCellAppearances[appearanceType]}
      sizesAppearance={sizeAppearanceType && DefaultCellSizeAppearances[sizeAppearanceType]}
      size={props.size}
      state={disabled ? 'disabled' : props.state}
      Left={Left && still(Left)}
      Right={
        loading || waiting ? (
          <ActivityIndicator
            aria-hidden
            color={props.activityIndicatorColor ?? 'white'}
            style={styles.spinner}
          />
        ) : (
          Right && still(Right)
        )
      }
      Text={{ title: props.title, style: [props.textStyle] }}
      onPress={(event) => {
        if (!disabled && !loading) onPress?.(event);
      }}
      onLongPress={props.onLongPress}
      additionalPressableProps={props.saves ? saving : plain}
    />
  );
}

const plain = { hitSlop: 5 };
const saving = { ...plain, 'aria-keyshortcuts': 'Control+S' };

const still = ({ Icon }: IconSide) => ({ Icon: { name: Icon.name }, pressable: false });

// As far from the title as an icon.
const styles = StyleSheet.create({ spinner: { marginHorizontal: 4 } });
