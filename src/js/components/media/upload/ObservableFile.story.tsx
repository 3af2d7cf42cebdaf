import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { ScrollView } from '@/base/scrolling';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { API_URLS, NetworkService } from '@/services/network';
import { Color, ColorTheme, Typography } from '@/theme';
import { toPickFromCameraRollModalize } from '../openers';
import type { TFile } from '../TFile';
import { humanFileSize } from '../views/humanFileSize';
import type { EavFile } from './EavFile';
import { ObservableFile } from './ObservableFile';

const Action = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <MainButton
    title={title}
    appearanceType="link_button_gray"
    sizeAppearanceType="button"
    size="small"
    onPress={onPress}
  />
);

interface RowProps {
  file: ObservableFile;
  send: () => void;
}

const Row = observer(function Row({ file, send }: RowProps) {
  const { name, size, status, uploadProgress, localAttach } = file;
  const state = [status, localAttach && 'скачан', file.isUploading && `${Math.round(uploadProgress * 100)}%`];
  return (
    <View style={styles.row}>
      <Text role="button" style={styles.name} onPress={() => void file.onPressFile()}>
        {name}
      </Text>
      <Text style={styles.state}>{[humanFileSize(size ?? 0), ...state].filter(Boolean).join(' • ')}</Text>
      {file.isUploading && <Action title="Отменить" onPress={file.cancelUpload} />}
      {file.isError && <Action title="Повторить загрузку" onPress={send} />}
    </View>
  );
});

/** The files of a record: sent, fetched and opened. */
function Files() {
  const alias = knobs.text('alias', 'deal');
  const id = knobs.number('id', 3);
  const [files] = useState(() => observable.array<ObservableFile>([], { deep: false }));
  useEffect(() => {
    new NetworkService()
      .fetch<{ uploads: EavFile[] }>({
        url: API_URLS.UPLOAD,
        params: { model_alias: alias, model_id: String(id) },
      })
      .then(({ uploads }) =>
        runInAction(() => files.replace(uploads.map((file) => new ObservableFile({ file })))),
      )
      .catch(() => {});
  }, [alias, id, files]);

  const send = (file: ObservableFile) => {
    file.forceUploading();
    void file.uploadFile(alias, id);
  };
  const add = (picked: TFile[]) =>
    runInAction(() => {
      const added = picked.map((localFile) => new ObservableFile({ localFile }));
      files.push(...added);
      added.forEach(send);
    });
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Action
        title="Прикрепить"
        onPress={() => toPickFromCameraRollModalize({ contentTypes: ['allFiles'], onSelectedPaths: add })}
      />
      {files.map((file) => (
        <Row key={ObservableFile.getKey(file)} file={file} send={() => send(file)} />
      ))}
    </ScrollView>
  );
}

export default storyOf('Components', 'ObservableFile', Files);

const styles = StyleSheet.create({
  page: { padding: 16, rowGap: 12, backgroundColor: ColorTheme.WHITE },
  row: { rowGap: 4 },
  name: { ...Typography.paragraph.m, color: ColorTheme.BLUE_700 },
  state: { ...Typography.paragraph.s, color: Color.text.secondary },
});
