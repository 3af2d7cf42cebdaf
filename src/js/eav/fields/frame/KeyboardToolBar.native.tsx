import { InputAccessoryView, Keyboard, Platform, StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { ColorTheme } from '@/theme';
import type { KeyboardToolBar as Declared } from './KeyboardToolBar';

export const KeyboardToolBar: typeof Declared = ({
  nativeID,
  title = 'Готово',
  onPress = Keyboard.dismiss,
}) =>
  Platform.OS === 'ios' ? (
    <InputAccessoryView nativeID={nativeID}>
      <View style={styles.bar}>
        <MainButton appearanceType="link" title={title} onPress={onPress} />
      </View>
    </InputAccessoryView>
  ) : null;

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    alignItems: 'flex-end',
    paddingRight: 16,
    backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY,
  },
});
