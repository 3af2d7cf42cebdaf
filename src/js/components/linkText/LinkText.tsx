import { useMemo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '@/base/text';
import { ColorTheme } from '@/theme';
import { type LinkMatcher, matchLinks } from './matchLinks';

interface Props {
  text: string;
  matchers: readonly LinkMatcher[];
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

/** A text in which the parts found by the matchers can be pressed. */
export function LinkText({ text, matchers, numberOfLines, style }: Props) {
  const parts = useMemo(() => matchLinks(text, matchers), [text, matchers]);
  return (
    <Text numberOfLines={numberOfLines} style={style}>
      {parts.map(({ text: shown, link }, index) =>
        link ? (
          <Text
            key={index}
            role={link.matcher.onPress ? 'link' : undefined}
            style={[styles.link, link.matcher.style]}
            onPress={link.matcher.onPress && (() => link.matcher.onPress?.(link.match))}
          >
            {shown}
          </Text>
        ) : (
          shown
        ),
      )}
    </Text>
  );
}

const styles = StyleSheet.create({ link: { color: ColorTheme.BLUE_700 } });
