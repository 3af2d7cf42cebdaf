import * as Kit from 'react-native';
import { ColorTheme } from '@/theme';

let done = false;

export function setTextDefaults() {
  if (done) return;
  done = true;
  const { FlatList, Text, TextInput } = Kit;
  const black = { color: ColorTheme.BLACK };
  // The kit's components no longer take default properties, so its exports give ones that bring them.
  const replace = (name: string, component: unknown) =>
    Object.defineProperty(Kit, name, { configurable: true, get: () => component });
  replace('Text', ({ style = black, ...props }: Kit.TextProps) => (
    <Text allowFontScaling={false} {...props} style={style} />
  ));
  replace('TextInput', (props: Kit.TextInputProps) => <TextInput allowFontScaling={false} {...props} />);
  // Android would cut off what rows draw beyond their own edges, such as badges.
  replace('FlatList', (props: Kit.FlatListProps<unknown>) => (
    <FlatList removeClippedSubviews={false} {...props} />
  ));
}
