import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { SPECIAL_SYMBOLS } from '@/utils/numbers';
import { humanFileSize } from './humanFileSize';

export interface ShownFile {
  basename?: string;
  size?: number | null;
  extension?: string;
}

/** Shown for a file that is not a picture, or whose picture cannot be shown. */
export function SupportedFileTypesDocView({ file }: { file?: ShownFile }) {
  const icon = <SvgIcon name="Docs" width={20} height={20} Stroke={ColorTheme.DARK_GREY} />;
  if (!file) return icon;
  const { basename, size, extension = '' } = file;
  return (
    <View style={styles.column}>
      {icon}
      <Text numberOfLines={1} style={styles.name}>
        {basename}
      </Text>
      <Text numberOfLines={1} style={styles.kind}>
        {`${extension} ${SPECIAL_SYMBOLS.dot} ${size ? humanFileSize(size) : ''}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { maxWidth: '100%', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  name: { ...FontStylesInter.Regular, ...FontSizeStyles['10_16'], color: ColorTheme.BLACK },
  kind: { ...FontStylesInter.Regular, ...FontSizeStyles['10_12'], color: ColorTheme.DARK_GREY },
});
