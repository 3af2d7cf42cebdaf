import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Spinner } from '@/base/spinner';
import type { CameraRollPickerInputs, TFile } from '@/components/media';
import {
  convertCameraRollLibraryPhotoToTFile,
  handOver,
  MediaService,
  useCameraRoll,
  useFilePicker,
} from '@/components/media/sources';
import { BottomSheetWrapper, SheetFlatList } from '@/components/modalize';
import { StackSectionsItemsStore } from '@/components/selection';
import { gallery, type LibraryPhoto } from '@/platform/gallery';
import { useWindowSize } from '@/platform/window';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { localNotifyService } from '@/services/toasts';
import { FIVE_SPACING } from '@/theme';
import { CameraCell } from './CameraCell';
import { CameraRollPickerFooter } from './CameraRollPickerFooter';
import { CellWrapper, ITEM_MARGIN, NUMBER_OF_COLUMNS } from './CellWrapper';
import { ImageCell } from './ImageCell';

const LIST_MARGIN_HORIZONTAL = FIVE_SPACING * 2;
const PAGE = 20;
const CAMERA = 'camera';

const widthOfCell = (window: number) =>
  (window - 2 * LIST_MARGIN_HORIZONTAL - NUMBER_OF_COLUMNS * 2 * ITEM_MARGIN) / NUMBER_OF_COLUMNS;

const selection = () =>
  new StackSectionsItemsStore<LibraryPhoto>({
    sections: [],
    selectedItems: [],
    getKey: ({ image }) => image.uri,
    getTitle: () => '',
    getFilterValue: () => '',
  });

const showFailure = (failure: { message?: string }) =>
  void localNotifyService.showError(failure.message ?? 'Неизвестная ошибка');

/** Lets the user attach photos of the phone, a new photo, or documents. */
export default observer(function CameraRollPickerModalize(props: CameraRollPickerInputs & ScreenProps) {
  const { componentId, onSelectedPaths, contentTypes } = props;
  const [store] = useState(selection);
  const roll = useCameraRoll({ cameraRollProps: { first: PAGE }, firstLoadCount: PAGE });
  const { getFiles } = useFilePicker(contentTypes);
  const isTaking = useRef(false);
  const isAnswered = useRef(false);
  const itemWidth = widthOfCell(useWindowSize().width);

  const close = () => void NavigationService.dismissModal(componentId);
  const answer = (files: readonly TFile[]) => {
    if (isAnswered.current || !files.length) return;
    isAnswered.current = true;
    void handOver(files, onSelectedPaths);
    close();
  };

  const takePhoto = async () => {
    if (isTaking.current) return;
    isTaking.current = true;
    try {
      await MediaService.toTakePhoto({
        onNewAssets: ([photo]) => photo && answer([photo]),
        onFallback: ({ errorMessage }) => showFailure({ message: errorMessage }),
      });
    } catch (failure) {
      const told = JSON.stringify({ ...(failure as Error), message: (failure as Error).message });
      void localNotifyService.showError(`Неизвестная ошибка при открытии\n${told}`);
    } finally {
      isTaking.current = false;
    }
  };

  const attachChosen = () => {
    void gallery.forgetRescued?.(store.selectedItems);
    answer(store.selectedItems.map((file) => convertCameraRollLibraryPhotoToTFile({ file })));
  };

  const openTab = async (index: number) => {
    if (index === 0) return;
    try {
      answer(await getFiles());
    } catch {
      void localNotifyService.showError('Не удалось выбрать файл или формат не поддверживается');
    }
  };

  return (
    <BottomSheetWrapper
      onClose={close}
      FooterComponent={
        <CameraRollPickerFooter
          pickerStore={store}
          tabIndex={0}
          onSelectedTabIndex={openTab}
          onApply={attachChosen}
        />
      }
    >
      <SheetFlatList<LibraryPhoto | typeof CAMERA>
        data={[CAMERA, ...roll.photos]}
        keyExtractor={(item) => (item === CAMERA ? item : item.image.uri)}
        numColumns={NUMBER_OF_COLUMNS}
        style={styles.list}
        renderItem={({ item, index }) =>
          item === CAMERA ? (
            <CellWrapper itemWidth={itemWidth} label="Сделать фото" onPress={() => void takePhoto()}>
              <CameraCell />
            </CellWrapper>
          ) : (
            <ImageCell item={item} store={store} itemWidth={itemWidth} label={`Фото ${index}`} />
          )
        }
        onEndReached={() => void roll.nextPage()}
        ListFooterComponent={roll.loading ? <Spinner size="small" style={styles.loading} /> : null}
      />
    </BottomSheetWrapper>
  );
});

const styles = StyleSheet.create({
  list: { marginHorizontal: LIST_MARGIN_HORIZONTAL },
  loading: { margin: 16 },
});
