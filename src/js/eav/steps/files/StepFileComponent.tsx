import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { CreationButton } from '@/base/buttons';
import { SvgImage } from '@/base/illustrations';
import { ScrollView } from '@/base/scrolling';
import { Text } from '@/base/text';
import { SupportedDiffTypesFile, toPickFromCameraRollModalize } from '@/components/media';
import type { FieldViewProps } from '@/eav/forms';
import { BorderRadius, Color, ColorTheme, GlobalStyles, Typography } from '@/theme';
import {
  type AbstractFieldFileFormController,
  type StepFileItem,
  toStepFileItem,
} from './AbstractFieldFileFormController';

function FileFieldCell({ file, onDelete }: { file: StepFileItem; onDelete: (file: StepFileItem) => void }) {
  return (
    <View style={styles.row}>
      <SupportedDiffTypesFile
        uri={file.uri}
        mime={file.mime}
        resizeMode="contain"
        ContainerStyle={styles.preview}
      />
      <View style={GlobalStyles.TextWrapper}>
        <Text numberOfLines={1} style={styles.name}>
          {file.originalName}
        </Text>
        <Text style={styles.grey}>{file.size}</Text>
      </View>
      <AppearancePressable
        stateAppearancesType="icon_gray"
        Icon={{ name: 'Delete' }}
        onPress={() => onDelete(file)}
      />
    </View>
  );
}

function EmptyFilesList({ onAdd }: { onAdd: () => void }) {
  return (
    <ScrollView contentContainerStyle={styles.empty}>
      <SvgImage name="EmptyFiles" />
      <Text style={styles.title}>Загрузите файлы</Text>
      <Text style={[styles.grey, styles.centred]}>
        {'Если вы знаете, что понадобятся \nдополнительные файлы — загрузите их'}
      </Text>
      <CreationButton title="Загрузить" onPress={onAdd} containerStyle={styles.button} />
    </ScrollView>
  );
}

export const StepFileComponent = observer(function StepFileComponent({
  controller: { store },
}: FieldViewProps<AbstractFieldFileFormController>) {
  const add = () =>
    void toPickFromCameraRollModalize({
      contentTypes: ['allFiles'],
      assetType: 'All',
      onSelectedPaths: (files) => store.pushItems(files.map(toStepFileItem)),
    });
  if (!store.selected) return <EmptyFilesList onAdd={add} />;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {store.selectedItems.map((file, index) => (
        <Fragment key={file.uri}>
          {index > 0 && <View style={styles.line} />}
          <FileFieldCell file={file} onDelete={() => store.deleteItem(file)} />
        </Fragment>
      ))}
      <CreationButton title="Загрузить" onPress={add} containerStyle={styles.button} />
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  list: { paddingVertical: 8, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 12, paddingVertical: 8 },
  preview: {
    width: 40,
    height: 40,
    borderRadius: BorderRadius.Default,
    overflow: 'hidden',
    backgroundColor: ColorTheme.BLACK_0_04,
  },
  line: { width: '90%', height: 1, alignSelf: 'center', backgroundColor: ColorTheme.BLACK_0_8 },
  name: { ...Typography.title.s, color: ColorTheme.BLACK },
  grey: { ...Typography.paragraph.s, color: Color.text.secondary },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16, rowGap: 8 },
  title: { ...Typography.title.l, color: ColorTheme.BLACK },
  centred: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 12 },
});
