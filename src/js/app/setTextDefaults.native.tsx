import type * as Kit from 'react-native';
import { ColorTheme } from '@/theme';

let done = false;

export function setTextDefaults() {
  if (done) return;
  done = true;
  // The module itself: `import * as` would give a copy, whose changes nobody else sees.
  const kit: typeof Kit = require('react-native');
  const { FlatList, Text, TextInput } = kit;
  const black = { color: ColorTheme.BLACK };
  // React Native's components no longer support `defaultProps`, so its exports are replaced with wrappers.
  const replace = (name: 'Text' | 'TextInput' | 'FlatList', component: object) => {
    // Keeps static members such as `TextInput.State`.
    const { State } = kit[name] as { State?: unknown };
    Object.assign(component, State && { State });
    Object.defineProperty(kit, name, { configurable: true, get: () => component });
  };
  replace('Text', ({ style = black, ...props }: Kit.TextProps) => (
    <Text allowFontScaling={false} {...props} style={style} />
  ));
  replace('TextInput', (props: Kit.TextInputProps) => <TextInput allowFontScaling={false} {...props} />);
  // Android would cut off what rows draw beyond their own edges, such as badges.
  replace('FlatList', (props: Kit.FlatListProps<unknown>) => (
    <FlatList removeClippedSubviews={false} {...props} />
  ));
}
