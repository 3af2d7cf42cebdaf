import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CreationButton } from '@/base/buttons';
import { partHeading } from '@/base/headings';
import { Text } from '@/base/text';
import { TopBar } from '@/base/topBar';
import { ObservableFile, toPickFromCameraRollModalize } from '@/components/media';
import { RefreshControl } from '@/components/refreshControl';
import {
  type DocItem,
  EAV_MODEL_DOCS_TEXT_MAP,
  type EavModelDocsModel,
  type FileActionHandlers,
  useItemActionsFileModalize,
} from '@/eav/cards/sections/files';
import { EmptySection } from '@/eav/lists';
import { ColorTheme, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { EavDocsEmptyElement } from './docs/EavDocsEmptyElement';
import { EavDocsFooter, EavDocsSelectableButtons } from './docs/EavDocsFooter';
import { EavDocsRenderDoc } from './docs/EavDocsRenderDoc';

/** The actions in the sheet of a file. */
const actionsOf = ({ store, alias, modelId, removeFile }: EavModelDocsModel): FileActionHandlers => ({
  SELECT: store.selectFile,
  DOWNLOAD: store.downloadFileById,
  REPEAT: (id) => store.repeatFileUpload(id, alias, modelId),
  REMOVE: removeFile,
  REMOVE_LOCAL: removeFile,
});

/** The files of a card's record, grouped by the people who have added them. */
export default observer(function EavModelDocs({ model }: { model: EavModelDocsModel }) {
  const { store } = model;
  const { bottom } = useSafeAreaInsets();
  const openActions = useItemActionsFileModalize(useMemo(() => actionsOf(model), [model]));
  const refreshing = model.networkService.loading;
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <TopBar title={model.title} showBack />
      <View style={styles.list}>
        <FlashList<DocItem>
          data={store.groupedSectionsByUser}
          keyExtractor={ObservableFile.getKey}
          getItemType={ObservableFile.getItemType}
          renderItem={({ item }) =>
            item instanceof ObservableFile ? (
              <EavDocsRenderDoc item={item} store={store} kebabMenuPress={openActions} />
            ) : (
              <EavDocsRenderSectionHeader fio={item.fio} />
            )
          }
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={model.init} />}
          ListEmptyComponent={
            <EmptySection
              refreshing={refreshing}
              onRetry={model.init}
              answer={model.answer}
              hint={<EavDocsEmptyElement />}
            />
          }
        />
      </View>
      <EavDocsFooter
        isSelected={store.isSelected}
        CreationComponent={<AddButton model={model} />}
        SelectableComponents={<EavDocsSelectableButtons store={store} deleteFile={model.removeFile} />}
      />
    </View>
  );
});

const EavDocsRenderSectionHeader = ({ fio }: { fio: string }) => (
  <Text {...partHeading} style={styles.author}>
    {fio}
  </Text>
);

function AddButton({ model: { store, alias, modelId } }: { model: EavModelDocsModel }) {
  const add = () =>
    void toPickFromCameraRollModalize({
      contentTypes: ['allFiles'],
      onSelectedPaths: (files) => void store.setFilesWithUpload(files, alias, modelId),
    });
  return <CreationButton title={EAV_MODEL_DOCS_TEXT_MAP.ADD_FILES} buttonStyle={styles.add} onPress={add} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  list: { flex: 1 },
  author: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['12_16'],
    color: ColorTheme.DARK_GREY,
    paddingTop: 16,
    paddingBottom: 4,
    paddingHorizontal: 16,
  },
  add: { ...GlobalStyles.DefaultShadow, height: 40, justifyContent: 'center' },
});
