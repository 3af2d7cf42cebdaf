import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { Marker } from '@/eav/model';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';
import type { EavMarkerModel } from './EavMarkerModel';

interface Props {
  model: EavMarkerModel;
  editable?: boolean;
  /** Shows the action of a press as a text beside the icon. */
  withText?: boolean;
  onNewMarker?: (marker: Marker) => void;
  /** The colour of the icon. By default that of the marker. */
  markerColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A record's marker, which a press lets the user change. */
export const EavMarker = observer(function EavMarker(props: Props) {
  const { model, editable = true, withText = false, onNewMarker, markerColor, style } = props;
  const { currentMarker } = model;
  const label = currentMarker ? 'Изменить' : 'Добавить маркер';
  const showsText = editable && withText;
  const chooseMarker = async () => {
    const { marker } = await model.toSelectCurrentMarker();
    onNewMarker?.(marker);
  };
  return (
    <View style={style}>
      <AppearancePressable
        pressable={editable}
        onPress={editable ? chooseMarker : undefined}
        hitSlop={10}
        pressableContainerStyle={styles.pressable}
        {...(!editable && { additionalPressableProps: { role: 'img' } })}
        aria-label={showsText ? undefined : `Маркер: ${currentMarker?.title ?? 'нет'}`}
      >
        <SvgIcon
          name="Marker"
          width={20}
          height={20}
          Stroke={markerColor ?? currentMarker?.color ?? ColorTheme.DARK_GREY}
        />
        {showsText && <Text style={styles.text}>{label}</Text>}
      </AppearancePressable>
    </View>
  );
});

const styles = StyleSheet.create({
  pressable: { alignSelf: 'flex-start' },
  // The pressable itself leaves half of the distance.
  text: {
    marginLeft: DEFAULT_SPACING,
    ...FontStylesInter.Regular,
    ...FontSizeStyles['13_20'],
    color: ColorTheme.DARK_GREY,
  },
});
