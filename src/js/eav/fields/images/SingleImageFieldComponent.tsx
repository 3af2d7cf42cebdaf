import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { SupportedDiffTypesFile } from '@/components/media';
import type { AbstractFieldImageFormController, FieldViewProps } from '@/eav/forms';
import { BorderRadius, ColorTheme, IMAGES_ASPECT_RATIO } from '@/theme';

/** Shows only a field's first picture, without a frame. */
export const SingleImageFieldComponent = observer(function SingleImageFieldComponent({
  controller,
}: FieldViewProps<AbstractFieldImageFormController>) {
  const picture = controller.store.selectedItems[0];
  return (
    <SupportedDiffTypesFile
      uri={picture?.value?.link}
      mime={picture?.value?.mime}
      resizeMode="contain"
      ContainerStyle={[styles.box, !picture && styles.empty]}
      style={styles.picture}
    />
  );
});

const styles = StyleSheet.create({
  box: { width: '100%', aspectRatio: IMAGES_ASPECT_RATIO.CARD_IMAGE, paddingHorizontal: 16 },
  empty: { borderRadius: BorderRadius.Default, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  picture: { borderRadius: BorderRadius.Default },
});
