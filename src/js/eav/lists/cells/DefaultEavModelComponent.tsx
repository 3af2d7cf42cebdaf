import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { MarkerBadge } from '@/components/markerBadge';
import type { EavModel } from '@/eav/model';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { RecordTouchable } from './RecordTouchable';
import type { VisibleField } from './types';
import { useEavModelComponent } from './useEavModelComponent';

export const EavModelAppearanceStyle = StyleSheet.create({
  grayBorder: { borderWidth: 1, borderColor: ColorTheme.BLACK_0_8, borderRadius: BorderRadius.Default },
  whitePanel: { backgroundColor: ColorTheme.WHITE, borderRadius: BorderRadius.Default },
});

interface Props<M> {
  model: M;
  visibleFields: readonly VisibleField[];
  onPress?: (model: M) => void;
  showTitle?: boolean;
  showShortInfo?: boolean;
  Header?: ReactNode;
  Footer?: ReactNode;
  flatListStyle?: StyleProp<ViewStyle>;
  appearance?: keyof typeof EavModelAppearanceStyle;
  isGestureWrapper?: boolean;
  style?: StyleProp<ViewStyle>;
}

function RecordCard<M extends EavModel>(props: Props<M>) {
  const { model, appearance = 'grayBorder', isGestureWrapper = true, showTitle, showShortInfo } = props;
  const { markerColor, onModelPressed, fields, renderField } = useEavModelComponent(props);
  return (
    <View>
      <RecordTouchable
        isGestureWrapper={isGestureWrapper}
        onPress={props.onPress && onModelPressed}
        style={[styles.column, props.style, EavModelAppearanceStyle[appearance], styles.card]}
      >
        {props.Header}
        {showTitle && <Text style={styles.text}>{model.title}</Text>}
        {showShortInfo && !!model.short_info_param_text && (
          <Text style={styles.text}>{model.short_info_param_text}</Text>
        )}
        <View style={[styles.fields, props.flatListStyle]}>{fields.map(renderField)}</View>
        {props.Footer}
      </RecordTouchable>
      {markerColor && <MarkerBadge color={markerColor} />}
    </View>
  );
}

/** A plain record as a card of a list, redrawn only with other inputs. */
export const DefaultEavModelComponent = memo(RecordCard) as typeof RecordCard;

const styles = StyleSheet.create({
  column: { flexDirection: 'column', alignItems: 'stretch' },
  card: { padding: 16, marginBottom: 16, overflow: 'visible' },
  text: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_24'],
    color: ColorTheme.BLACK,
    marginBottom: 8,
  },
  fields: { rowGap: 8 },
});
