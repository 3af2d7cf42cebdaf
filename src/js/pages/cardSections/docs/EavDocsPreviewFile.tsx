import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { Spinner } from '@/base/spinner';
import { type ObservableFile, SupportedDiffTypesFile } from '@/components/media';
import { BorderRadius, ColorTheme } from '@/theme';

const SIDE = 40;

/** The box before a file's name: a preview, or the state of its transfer. */
export const EavDocsPreviewFile = observer(function EavDocsPreviewFile({ file }: { file: ObservableFile }) {
  return (
    <View style={styles.box}>
      <Preview file={file} />
    </View>
  );
});

const Preview = observer(function Preview({ file }: { file: ObservableFile }) {
  if (file.isError) return <SvgIcon name="Warning" width={24} height={24} Stroke={ColorTheme.Red_600P} />;
  if (file.isLoading) return <Spinner />;
  if (file.isImage) {
    // A picked file has no preset: only the platform knows these, and the address would not be found.
    const source = file.localFile?.path
      ? { uri: file.localFile.path }
      : ({ uri: file.link, mime: file.mime, preset: 'upload_preview' } as const);
    return <SupportedDiffTypesFile {...source} resizeMode="cover" ContainerStyle={styles.picture} />;
  }
  return (
    <SvgIcon
      name={file.isUploading || file.hasLocalAttach ? 'Docs' : 'Download'}
      width={24}
      height={24}
      Stroke={file.hasLocalAttach ? ColorTheme.BLUE_600P : ColorTheme.DARK_GREY}
    />
  );
});

const styles = StyleSheet.create({
  box: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BorderRadius.Default,
    overflow: 'hidden',
    backgroundColor: ColorTheme.BLACK_0_04,
  },
  picture: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center' },
});
