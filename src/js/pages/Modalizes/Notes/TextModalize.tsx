import { StyleSheet } from 'react-native';
import { Text } from '@/base/text';
import { ContentHeightSheet, useMyModalize } from '@/components/modalize';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { seenHandle } from './seenHandle';

/** One text, such as a field's hint. */
export default function TextModalize({ title }: { title: { text: string } }) {
  return (
    <ContentHeightSheet {...useMyModalize()} handleStyle={seenHandle} childrenStyle={styles.content}>
      <Text style={styles.text}>{title.text}</Text>
    </ContentHeightSheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 8 },
  text: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_20'],
    color: ColorTheme.BLACK,
    textAlign: 'center',
  },
});
