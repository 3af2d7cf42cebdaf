import { use } from 'react';
import type * as Kit from 'react-native';
import { ColorTheme } from '@/theme';

let done = false;

export function setTextDefaults() {
  if (done) return;
  done = true;
  // The module itself: `import * as` would give a copy, whose changes nobody else sees.
  const kit: typeof Kit = require('react-native');
  const { FlatList, ScrollView, Text, TextInput, unstable_TextAncestorContext: InText } = kit;
  const black = { color: ColorTheme.BLACK };
  // React Native's components no longer support `defaultProps`, so its exports are replaced with wrappers.
  const replace = (name: 'Text' | 'TextInput' | 'FlatList' | 'ScrollView', component: object) => {
    // Their static members, of which others make use.
    const { State, Context } = kit[name] as { State?: unknown; Context?: unknown };
    Object.assign(component, { State, Context });
    Object.defineProperty(kit, name, { configurable: true, get: () => component });
  };
  replace('Text', ({ style, ...props }: Kit.TextProps) => {
    // Within another text it has that one's colour.
    const inherited = use(InText) ? undefined : black;
    return <Text allowFontScaling={false} {...props} style={style ?? inherited} />;
  });
  replace('TextInput', (props: Kit.TextInputProps) => <TextInput allowFontScaling={false} {...props} />);
  // A strip of chips or photos within a page would answer a first touch by hiding the keyboard alone. Lists use it too.
  replace('ScrollView', (props: Kit.ScrollViewProps) => (
    <ScrollView keyboardShouldPersistTaps={props.horizontal ? 'handled' : undefined} {...props} />
  ));
  // Android would cut off what rows draw beyond their own edges, such as badges.
  replace('FlatList', (props: Kit.FlatListProps<unknown>) => (
    <FlatList removeClippedSubviews={false} {...props} />
  ));
}
