import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Spinner } from '@/base/spinner';
import { Text } from '@/base/text';
import {
  attachmentsFileSystemService,
  type EavFile,
  FilePreviewService,
  humanFileSize,
} from '@/components/media';
import { API_URLS } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { Color, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { SPECIAL_SYMBOLS } from '@/utils/numbers';
import { extensionOf } from './extensionOf';

export type AttachedFile = Pick<EavFile, 'id' | 'name' | 'basename' | 'mime' | 'size'>;

interface Props {
  /** Absent while the file is being uploaded. */
  file?: AttachedFile | null;
  style?: StyleProp<ViewStyle>;
}

/** The downloaded copy. Another row may have downloaded it after this one was drawn. */
const copyOf = (file?: AttachedFile | null) =>
  file ? attachmentsFileSystemService.getFileById(String(file.id)) : undefined;

/** Returns the copy on the device, or downloads one. */
const download = (file: AttachedFile) =>
  attachmentsFileSystemService.downloadFile({
    id: String(file.id),
    extension: extensionOf(file),
    link: `${API_URLS.UPLOAD}/${file.id}`,
  });

async function open(file: AttachedFile) {
  try {
    const { path } = await download(file);
    await FilePreviewService.openFile({ path, mime: file.mime, name: file.basename ?? '' });
  } catch {
    void localNotifyService.showError('Не удалось открыть файл');
  }
}

/** An attached file: the first press downloads it, the next ones open it. */
export function FileComponent({ file, style }: Props) {
  const [hasCopy, setHasCopy] = useState(false);
  const [loading, setLoading] = useState(false);
  useEffect(() => setHasCopy(copyOf(file) !== undefined), [file]);

  const press = async () => {
    if (!file) return void localNotifyService.showWarning('Файл не готов');
    if (loading) return;
    if (copyOf(file)) {
      setHasCopy(true);
      return open(file);
    }
    setLoading(true);
    try {
      await download(file);
      setHasCopy(true);
    } catch {
      // The row still offers the download.
    } finally {
      setLoading(false);
    }
  };

  return (
    <AppearancePressable
      stateAppearancesType="default"
      pressableContainerStyle={styles.container}
      style={[styles.column, style]}
      onPress={() => void press()}
    >
      <SvgIcon
        name={hasCopy ? 'File' : 'Download'}
        width={20}
        height={20}
        Stroke={hasCopy ? ColorTheme.BLUE_600P : ColorTheme.DARK_GREY}
      />
      {loading || !file ? (
        <Spinner size={16} />
      ) : (
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {file.name}
          </Text>
          <Text numberOfLines={1} style={styles.kind}>
            {`${extensionOf(file)} ${SPECIAL_SYMBOLS.dot} ${file.size ? humanFileSize(file.size) : ''}`}
          </Text>
        </View>
      )}
    </AppearancePressable>
  );
}

const styles = StyleSheet.create({
  // The tile alone can be pressed, not the whole width of the row.
  container: { alignSelf: 'flex-start' },
  column: { flexDirection: 'column', justifyContent: 'center', padding: 4, rowGap: 4 },
  texts: { maxWidth: '100%' },
  name: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['10_14'],
    textAlign: 'center',
    color: ColorTheme.BLACK,
  },
  kind: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['10_12'],
    textAlign: 'center',
    color: Color.text.secondary,
  },
});
