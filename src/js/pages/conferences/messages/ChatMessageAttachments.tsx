import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FileComponent, type ObservableAttach } from '@/components/attachments';
import { SupportedDiffTypesFile, toImageListModalize } from '@/components/media';
import { BorderRadius, ColorTheme } from '@/theme';
import type { ObservableMessage } from '../stores';
import { getGridForItemsCount, isPicture } from './pictures';

interface Props {
  message: ObservableMessage;
  /** The text. It is shown between the pictures and the files. */
  children: ReactNode;
}

export const ChatMessageAttachments = observer(function ChatMessageAttachments({ message, children }: Props) {
  // A file that was not uploaded does not belong to the message.
  const attachments = message.attachments.filter(({ hasError }) => !hasError);
  const pictures = attachments.filter(isPicture);
  const files = attachments.filter((attach) => !isPicture(attach));
  return (
    <>
      {pictures.length > 0 && <Pictures pictures={pictures} />}
      {children}
      {files.length > 0 && (
        <View style={styles.files}>
          {files.map(({ key, uploadedAttach }) => (
            <FileComponent key={key} file={uploadedAttach} style={styles.file} />
          ))}
        </View>
      )}
    </>
  );
});

const Pictures = observer(function Pictures({ pictures }: { pictures: readonly ObservableAttach[] }) {
  const widths = getGridForItemsCount(pictures.length);
  const images = pictures.map(({ link, mime = '' }) => ({ uri: link, mime }));
  return (
    <View style={styles.pictures}>
      {images.map((image, index) => (
        <Pressable
          key={index}
          role="button"
          aria-label={`Изображение ${index + 1}`}
          style={[styles.frame, { width: widths[index] }]}
          onPress={() => void toImageListModalize({ images, initialIndex: index })}
        >
          <SupportedDiffTypesFile {...image} resizeMode="cover" ContainerStyle={styles.picture} />
        </Pressable>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  // The pictures with their frames end 4 points before the bubble's edge.
  pictures: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -10, marginBottom: 2 },
  frame: { aspectRatio: 1 },
  picture: {
    position: 'absolute',
    inset: 2,
    borderRadius: BorderRadius.Medium,
    overflow: 'hidden',
    backgroundColor: ColorTheme.BLACK_0_04,
  },
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginTop: 4 },
  file: { width: 96, minHeight: 64, borderRadius: BorderRadius.Default, backgroundColor: ColorTheme.WHITE },
});
