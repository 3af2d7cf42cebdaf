import { StyleSheet } from 'react-native';
import { EllipseTextField } from '@/components/ellipseTextField';
import { ContentHeightSheet, useMyModalize } from '@/components/modalize';
import type { InformationParam } from '@/services/sheets';
import { FontSizeStyles, FontStylesInter } from '@/theme';
import { seenHandle } from './seenHandle';

/** Titles and their values: a card's service information. */
export default function InformationParamsModalize({ params }: { params: readonly InformationParam[] }) {
  return (
    <ContentHeightSheet {...useMyModalize()} handleStyle={seenHandle} childrenStyle={styles.content}>
      {params.map(({ title, value }) => (
        <EllipseTextField
          key={title}
          title={title}
          value={value}
          separator=" "
          textStyle={styles.title}
          valueStyle={text}
        />
      ))}
    </ContentHeightSheet>
  );
}

const text = { ...FontStylesInter.Regular, ...FontSizeStyles['16_20'] };
const styles = StyleSheet.create({
  content: { padding: 16, rowGap: 12 },
  // Leaves enough width to read the title beside a long name.
  title: { ...text, minWidth: 88 },
});
