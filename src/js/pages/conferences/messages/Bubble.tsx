import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { LinkText } from '@/components/linkText';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { webLinkMatcher } from './webLinks';

interface Props {
  /** The user's own messages are on the right. */
  own: boolean;
  author?: string | null;
  authorColor?: string;
  time: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of a message. The row places it on the left or the right. */
export const Bubble = ({ own, author, authorColor, time, style, children }: Props) => (
  <View style={[styles.bubble, own ? styles.own : styles.foreign, style]}>
    {!!author && (
      <Text numberOfLines={1} style={[styles.author, !!authorColor && { color: authorColor }]}>
        {author}
      </Text>
    )}
    {children}
    <Text style={styles.time}>{time}</Text>
  </View>
);

const matchers = [webLinkMatcher];

/** A plain text whose web addresses can be pressed. */
export const BubbleText = ({ text }: { text: string }) =>
  !!text && <LinkText text={text} matchers={matchers} style={styles.text} />;

const styles = StyleSheet.create({
  bubble: {
    maxWidth: '80%',
    flexShrink: 1,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: BorderRadius.Large,
  },
  own: { backgroundColor: ColorTheme.BLUE_50, borderBottomRightRadius: BorderRadius.Mini },
  foreign: { backgroundColor: ColorTheme.EXTRA_LIGHT_GREY, borderBottomLeftRadius: BorderRadius.Mini },
  author: { ...FontStylesInter.Medium, ...FontSizeStyles['13_20'], color: ColorTheme.BLUE_600P },
  text: { ...FontStylesInter.Regular, ...FontSizeStyles['15_20'], color: ColorTheme.BLACK },
  time: { ...Typography.label_light.m, textAlign: 'right', color: ColorTheme.DARK_GREY },
});
