import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { DefaultCellAppearances, DefaultCellSizeAppearances } from '@/base/appearance';
import { DefaultCell, type SideElement } from '@/base/cells';
import { Text, TextInput } from '@/base/text';
import { FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { BasicTextInputColors, basicTextInputStyles as styles } from './BasicTextInput.styles';

export interface BasicTextInputHandle {
  focus(): void;
}

export interface BasicTextInputProps {
  ref?: Ref<BasicTextInputHandle>;
  value?: string;
  onChangeText?(text: string): void;
  placeholder?: string;
  /** A caption above the field. */
  Label?: { title?: string; titleStyle?: StyleProp<TextStyle> };
  /** Whether a secret text is hidden at first. Either value adds a button that shows and hides the text. */
  isHidden?: boolean;
  isDisabled?: boolean;
  isSearchBar?: boolean;
  size?: 'small' | 'medium';
  /** Replaces the show-or-hide button. */
  CustomRight?: SideElement;
  TextInputProps?: TextInputProps;
  onFocus?(): void;
  onBLur?(): void;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** Only the input takes the focus: if the field were a button, screen readers would skip the input. */
const noButton = { role: 'none', accessible: false, focusable: false, tabIndex: -1 } as const;

/** No autocorrection for a password, even while it is shown. */
const secret = { autoCapitalize: 'none', autoCorrect: false, spellCheck: false } as const;

const searchIcon: SideElement = { Icon: { name: 'Search' }, pressable: false };

/** The shared one-line text field. */
export const BasicTextInput = observer(function BasicTextInput(props: BasicTextInputProps) {
  const { isDisabled = false, size = 'small', Label } = props;
  const input = useRef<TextInput>(null);
  const [hidden, setHidden] = useState(!!props.isHidden);
  const [focused, setFocused] = useState(false);
  const [pressed, setPressed] = useState(false);
  const focus = () => input.current?.focus();
  useImperativeHandle(props.ref, () => ({ focus: () => input.current?.focus() }), []);

  const toggle: SideElement | undefined =
    props.isHidden === undefined
      ? undefined
      : {
          Icon: { name: hidden ? 'Hidden' : 'Shown' },
          'aria-label': hidden ? 'Показать текст' : 'Скрыть текст',
          onPress: () => setHidden(!hidden),
        };
  const press = { onPressIn: () => setPressed(true), onPressOut: () => setPressed(false) };

  return (
    <View style={[styles.Container, props.containerStyle]}>
      {Label && <Text style={[styles.Label, Label.titleStyle]}>{Label.title}</Text>}
      <DefaultCell
        stateAppearances={DefaultCellAppearances.textInput}
        sizesAppearance={DefaultCellSizeAppearances.textInput}
        size={size}
        state={isDisabled ? 'disabled' : focused ? 'focused' : pressed ? 'pressed' : undefined}
        style={props.contentStyle}
        Left={props.isSearchBar ? searchIcon : undefined}
        Right={props.CustomRight ?? toggle}
        additionalPressableProps={noButton}
        onPress={focus}
        {...press}
      >
        <TextInput
          accessibilityLabel={Label?.title ?? props.placeholder}
          {...(props.isHidden !== undefined && secret)}
          {...props.TextInputProps}
          {...press}
          ref={input}
          style={[
            styles.TextInput,
            FontStylesInter.Regular,
            FontSizeStyles['14_24'],
            GlobalStyles.default_padding_0,
          ]}
          secureTextEntry={hidden}
          editable={!isDisabled}
          placeholder={props.placeholder}
          placeholderTextColor={
            isDisabled ? BasicTextInputColors.DisabledColor : BasicTextInputColors.DefaultColor
          }
          value={props.value}
          onChangeText={props.onChangeText}
          onFocus={() => {
            props.onFocus?.();
            setFocused(true);
          }}
          onBlur={() => {
            props.onBLur?.();
            setFocused(false);
          }}
        />
      </DefaultCell>
    </View>
  );
});
