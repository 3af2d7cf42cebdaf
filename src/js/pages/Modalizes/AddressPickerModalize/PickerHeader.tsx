/*
 * Renders the top row of the address picker and keeps the store informed about the input's focus.
 * The text is controlled: typing goes to the store through `onChangeText` and comes back as
 * `input.value`, which also decides whether the erase button is there. Leaving the screen is left
 * to the caller's `onBack`.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentProps, useEffect } from 'react';
import { View } from 'react-native';
import { AppearancePressable, Appearances } from '@/base/appearance';
import { TextInput } from '@/base/text';
import { usePressingTextInputProps } from '@/components/inputs';
import { ColorTheme } from '@/theme';
import styles from './AddressPickerModalize.styles';
import type { AddressPickerStore } from './AddressPickerStore';

interface Props {
  picker: AddressPickerStore;
  /** The distance between the screen's edge and the row. */
  inset: number;
  onBack: () => void;
}

/**
 * Kept outside the component, so the icon description is the same object on every render.
 */
const cross: ComponentProps<typeof AppearancePressable>['Icon'] = {
  name: 'Cross',
  props: { width: 24, height: 24, Stroke: ColorTheme.DARK_GREY },
};

/** The back button and the input for the address. */
export const PickerHeader = observer(function PickerHeader({ picker, inset, onBack }: Props) {
  // `setTyping` is called without its store in front, so it must not depend on `this` being set by
  // the call.
  const { input, setTyping } = picker;
  // These props are spread before the value and the handlers below, so whatever the row sets
  // itself wins over them.
  const { state, textInputProps } = usePressingTextInputProps();
  const isTyping = state === 'focused';
  // Runs after the first render too, so the store starts with the real focus state. The arrow
  // returns the result of `setTyping` to React as the effect's cleanup, so that result must be
  // nothing or a function.
  useEffect(() => setTyping(isTyping), [isTyping, setTyping]);

  return (
    <View style={{ paddingTop: inset }}>
      <View style={styles.header}>
        <AppearancePressable
          stateAppearances={Appearances.icon}
          Icon={{ name: 'ArrowLeft', props: { width: 24, height: 24, Stroke: ColorTheme.BLACK } }}
          onPress={onBack}
        />
        <TextInput
          testID="address_text_input"
          {...textInputProps}
          aria-label={input.placeholder}
          placeholder={input.placeholder}
          placeholderTextColor={ColorTheme.DARK_GREY}
          selectTextOnFocus={false}
          value={input.value}
          onChangeText={picker.onChangeText}
          style={styles.input}
        />
        {input.value ? (
          <AppearancePressable
            stateAppearances={Appearances.icon_gray}
            Icon={cross}
            aria-label="Стереть адрес"
            onPress={picker.clearInput}
          />
        ) : null}
      </View>
    </View>
  );
});
