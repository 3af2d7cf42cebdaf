import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable, type AppearancePressableProps, Appearances } from '@/base/appearance';
import { Text } from '@/base/text';
import { MarkerBadge } from '@/components/markerBadge';
import { useEavModelComponent, type VisibleField } from '@/eav/lists';
import type { EavModel } from '@/eav/model';
import { ColorTheme, Typography } from '@/theme';

interface Props<M> {
  model: M;
  visibleFields: readonly VisibleField[];
  onPress?: (model: M) => void;
  showTitle?: boolean;
  showShortInfo?: boolean;
  Header?: ReactNode;
  Footer?: ReactNode;
  flatListStyle?: StyleProp<ViewStyle>;
  appearance?: AppearancePressableProps['stateAppearances'];
  style?: StyleProp<ViewStyle>;
}

function WidgetCard<M extends EavModel>({ appearance = Appearances.default, ...props }: Props<M>) {
  const { markerColor, onModelPressed, fields, renderField } = useEavModelComponent(props);
  const { title, short_info_param_text } = props.model;
  const texts = [props.showTitle && title, props.showShortInfo && short_info_param_text].filter(Boolean);
  return (
    <View>
      <AppearancePressable
        stateAppearances={appearance}
        style={[styles.card, props.style]}
        onPress={onModelPressed}
      >
        {props.Header}
        {texts.map((text, index) => (
          <Text key={index} style={styles.text}>
            {text}
          </Text>
        ))}
        <View style={[styles.fields, props.flatListStyle]}>{fields.map(renderField)}</View>
        {props.Footer}
      </AppearancePressable>
      {markerColor && <MarkerBadge color={markerColor} style={styles.marker} />}
    </View>
  );
}

/** A record as a card of a widget, redrawn only with other inputs. */
export const WidgetEavModelComponent = memo(WidgetCard) as typeof WidgetCard;

const styles = StyleSheet.create({
  card: { flexDirection: 'column', alignItems: 'flex-start', padding: 12, paddingBottom: 16 },
  text: { ...Typography.title.m, maxWidth: '100%', color: ColorTheme.BLACK, marginBottom: 8 },
  fields: { flexGrow: 1, alignSelf: 'stretch', rowGap: 8 },
  // Inside the card, since a carousel cuts off what extends above it.
  marker: { top: 0, pointerEvents: 'none' },
});
