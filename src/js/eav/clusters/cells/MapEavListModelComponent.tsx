import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RowPress } from '@/base/appearance';
import { Text } from '@/base/text';
import { MarkerBadge } from '@/components/markerBadge';
import { useEavModelComponent, type VisibleField } from '@/eav/lists/cells';
import type { EavModel } from '@/eav/model';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, Typography } from '@/theme';

interface Props<M> {
  model: M;
  visibleFields: readonly VisibleField[];
  onPress?: (model: M) => void;
  Header?: ReactNode;
  Footer?: ReactNode;
  showTitle?: boolean;
  showShortInfo?: boolean;
  /** The style of the column of fields. */
  flatListStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

function MapCard<M extends EavModel>(props: Props<M>) {
  const { model, onPress, showTitle, showShortInfo } = props;
  const { markerColor, onModelPressed, fields, renderField } = useEavModelComponent(props);
  return (
    <View style={[styles.card, props.style]}>
      <RowPress role={onPress && 'button'} onPress={onModelPressed}>
        {props.Header}
        {showTitle && <Text style={styles.title}>{model.title}</Text>}
        {showShortInfo && !!model.short_info_param_text && (
          <Text style={styles.shortInfo}>{model.short_info_param_text}</Text>
        )}
        <View style={[styles.fields, props.flatListStyle]}>{fields.map(renderField)}</View>
        {props.Footer}
      </RowPress>
      {markerColor && <MarkerBadge color={markerColor} />}
    </View>
  );
}

/** The frame of a record's card in the list under a map, redrawn only with other inputs. */
export const MapEavListModelComponent = memo(MapCard) as typeof MapCard;

const styles = StyleSheet.create({
  card: { marginBottom: DEFAULT_SPACING * 2 },
  title: { ...Typography.title.m, color: ColorTheme.BLACK },
  shortInfo: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['15_20'],
    marginTop: DEFAULT_SPACING,
    color: ColorTheme.BLACK,
  },
  fields: { marginTop: DEFAULT_SPACING, rowGap: DEFAULT_SPACING },
});
