import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppearancePressable } from '@/base/appearance';
import { MainButton } from '@/base/buttons';
import { ScrollView } from '@/base/scrolling';
import type { ImageEditorInputs } from '@/components/media';
import { leave, useUnsaved } from '@/services/leaving';
import { NavigationService, type ScreenProps, useHardwareBack } from '@/services/navigation';
import { BorderRadius, ColorTheme } from '@/theme';
import { LargePhotos, type PagesHandle } from './LargePhotos';
import { PhotoEditor } from './PhotoEditor';
import { type StripHandle, ThumbnailStrip } from './ThumbnailStrip';

/** Sorts, rotates and deletes photos, and excludes some from adverts. Its opener gets the result. */
export default observer(function ImageEditorModalize(props: ImageEditorInputs & ScreenProps) {
  const { componentId, getImages, onPressSaveImage, initialIndex } = props;
  const { top, bottom } = useSafeAreaInsets();
  const [editor] = useState(() => new PhotoEditor(getImages(), initialIndex));
  const pages = useRef<PagesHandle>(null);
  const strip = useRef<StripHandle>(null);
  const isClosed = useRef(false);
  const { selected } = editor;
  const isEmpty = editor.photos.length === 0;

  const close = () => {
    isClosed.current = true;
    void NavigationService.dismissModal(componentId);
  };
  const save = () => {
    if (isClosed.current) return;
    onPressSaveImage(editor.getResult());
    close();
  };
  useUnsaved(() => editor.didChange);
  const cancel = () => void leave(componentId, close);
  useHardwareBack(cancel);
  useEffect(() => {
    if (isEmpty) save();
  }, [isEmpty]);

  const deletePhoto = () => {
    strip.current?.show(Math.max(0, editor.index - 1), true);
    editor.deleteSelected();
  };

  return (
    <View role="dialog" aria-modal aria-label="Редактор фотографий" style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom + 16 }]}>
        <LargePhotos
          ref={pages}
          editor={editor}
          onSwipe={(photo) => {
            editor.select(photo);
            strip.current?.show(editor.index, true);
          }}
        />
        <ThumbnailStrip
          ref={strip}
          editor={editor}
          onPress={(photo, index) => {
            pages.current?.show(index);
            strip.current?.show(index, true);
            editor.select(photo);
          }}
          onDrop={(index) => strip.current?.show(index, true)}
        />
        <View style={styles.tools}>
          <AppearancePressable
            stateAppearancesType="icon"
            Icon={{ name: selected?.showIconName ?? 'Shown' }}
            aria-label={selected?.notAdvertise ? 'Выгружать' : 'Не выгружать'}
            onPress={() => selected?.toggleAdvertise()}
          />
          <AppearancePressable
            stateAppearancesType="icon"
            Icon={{ name: 'Rotate_Left' }}
            onPress={() => selected?.rotateRight()}
          />
          <AppearancePressable
            stateAppearancesType="icon"
            Icon={{ name: 'Rotate_Right' }}
            onPress={() => selected?.rotateLeft()}
          />
          <AppearancePressable stateAppearancesType="icon" Icon={{ name: 'Delete' }} onPress={deletePhoto} />
        </View>
        <MainButton
          title="Готово"
          appearanceType="button"
          sizeAppearanceType="button"
          size="medium"
          style={styles.done}
          onPress={save}
        />
      </ScrollView>
      <AppearancePressable
        stateAppearancesType="icon"
        Icon={{ name: 'Close', props: { width: 18, height: 18 } }}
        pressableContainerStyle={[styles.close, { top: top + 12 }]}
        style={styles.closeGround}
        onPress={cancel}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorTheme.WHITE },
  content: { flexGrow: 1, rowGap: 24 },
  tools: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  done: { width: '90%', alignSelf: 'center' },
  close: { position: 'absolute', right: 12 },
  closeGround: {
    width: 32,
    height: 32,
    justifyContent: 'center',
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.WHITE,
  },
});
