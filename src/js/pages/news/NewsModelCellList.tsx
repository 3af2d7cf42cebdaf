import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { SupportedDiffTypesFile } from '@/components/media';
import {
  DefaultEavModelComponent,
  type FieldRowProps,
  TextEavModelFieldComponent,
  type VisibleField,
} from '@/eav/lists';
import { type EAVFieldsWithValues, fieldText } from '@/eav/model';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { BorderRadius, Color, ColorTheme, IMAGES_ASPECT_RATIO, Typography } from '@/theme';
import type { CellProps } from '../entities/listScreen';

/** A text field contains the address of the picture. */
function pictureOf(field: EAVFieldsWithValues) {
  if (field.type === 'string') return { uri: field.getMainValue<'string'>()?.value, mime: 'png' };
  const image = field.getMainValue<'image'>();
  return { uri: image?.link, mime: image?.mime };
}

/** A field's first picture across the top of a cell. */
function ImageEavModelFieldComponent({ field }: FieldRowProps) {
  const picture = pictureOf(field);
  return (
    <View style={styles.picture}>
      {picture.uri ? (
        <SupportedDiffTypesFile {...picture} resizeMode="cover" ContainerStyle={StyleSheet.absoluteFill} />
      ) : (
        <SvgIcon name="Gallery" width={64} height={64} Stroke={ColorTheme.DARK_GREY} />
      )}
    </View>
  );
}

const visibleFields: VisibleField[] = [
  { external_id: 'image', component: ImageEavModelFieldComponent },
  // The rows themselves keep 8 of the 12 points above it.
  {
    external_id: 'name',
    component: TextEavModelFieldComponent,
    props: { numberOfLines: 0, style: { marginTop: 4 } },
  },
];

const Byline = observer(function Byline({ model }: Pick<CellProps, 'model'>) {
  const { timezone } = mainUserInfoStore;
  const [date, author] = ['created_at', 'author_id'].map((id) => fieldText(model, id, { timezone }));
  return (
    <Text numberOfLines={1} style={styles.byline}>
      {`${date} • ${author}`}
    </Text>
  );
});

/** A news item in the list: picture, name, date and author. */
export const NewsModelCellList = (props: CellProps) => (
  <DefaultEavModelComponent
    {...props}
    visibleFields={visibleFields}
    Footer={<Byline model={props.model} />}
  />
);

const styles = StyleSheet.create({
  picture: {
    aspectRatio: IMAGES_ASPECT_RATIO.CARD_IMAGE,
    marginTop: -16,
    marginHorizontal: -16,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: BorderRadius.Default,
    borderTopRightRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.EXTRA_LIGHT_GREY,
  },
  byline: { ...Typography.label_light.l, marginTop: 8, color: Color.text.secondary },
});
