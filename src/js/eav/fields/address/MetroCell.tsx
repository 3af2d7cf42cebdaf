import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable, Appearances } from '@/base/appearance';
import { CellWrapper } from '@/base/cells';
import { CheckBoxCell } from '@/base/checkBox';
import { SvgIcon } from '@/base/icons';
import { Text, type TextInput } from '@/base/text';
import { ShapedTextInput } from '@/components/inputs';
import { maskText } from '@/components/maskedInput';
import type { StackItemStore } from '@/components/selection';
import type { FoundStation } from '@/eav/addresses';
import type { UndergroundStore } from '@/eav/forms';
import { toActionSheetModalize } from '@/services/sheets';
import {
  ColorTheme,
  DEFAULT_SPACING,
  FontSizeStyles,
  FontStylesInter,
  GlobalStyles,
  ICON_SIZE,
} from '@/theme';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';
import { SPECIAL_SYMBOLS } from '@/utils/numbers';
import { MetroButton } from './MetroButton';
import { pickStation } from './stationPicker';

interface Props {
  metro: UndergroundStore;
  /** All rows of the address; the chosen one is the main station. */
  store: StackItemStore<UndergroundStore>;
  editable?: boolean;
  onUpdate: (changed: UndergroundStore | FoundStation) => void;
}

const NOT_SET = 'Не заполнено';
const PADDING = DEFAULT_SPACING * 2;
const ANY_DIGITS = `[9${SPECIAL_SYMBOLS.mask_elliptical}]`;
const ways = [
  { key: 'bus', title: 'Транспорт' },
  { key: 'foot', title: 'Пешком' },
] as const;

/** One metro station near an address, and the way to it. */
export const MetroCell = observer(function MetroCell({ metro, store, editable = true, onUpdate }: Props) {
  const isMain = store.checkSelected(metro);
  useEffect(() => metro.setMetroMain(isMain), [metro, isMain]);

  const chooseStation = () =>
    pickStation((station) => {
      const { id, title: name, line } = station;
      metro.setUndergroundInfo({ id, name, line });
      onUpdate(station);
    });
  const chooseWay = () =>
    toActionSheetModalize({
      sections: [{ key: '0', data: ways }],
      selectedKeys: new Set([metro.isFoot ? 'foot' : 'bus']),
      onKeySelected: (key) => {
        metro.setIsFoot(key === 'foot');
        metro.setMetroMinuteOnWhat(ways.find((way) => way.key === key)!.title);
        onUpdate(metro);
      },
    });
  const toggleMain = () => {
    store.setSelectedItems(isMain ? [] : [metro]);
    onUpdate(metro);
  };
  const remove = () => {
    LayoutAnimationNext();
    store.deleteItemFromItems(metro);
    onUpdate(metro);
  };
  const { name } = metro.undergroundInfo ?? {};
  return (
    <View>
      <AppearancePressable
        stateAppearances={Appearances.default}
        pressable={editable}
        onPress={chooseStation}
      >
        <CellWrapper topBorder paddingVertical={PADDING} style={GlobalStyles.TextWrapper}>
          <Text style={styles.label}>Станция</Text>
          <Text style={name ? GlobalStyles.FieldText : GlobalStyles.FieldNotSet}>{name ?? NOT_SET}</Text>
        </CellWrapper>
      </AppearancePressable>
      <View style={styles.halves}>
        <Minutes metro={metro} editable={editable} onLeave={() => onUpdate(metro)} />
        <AppearancePressable
          stateAppearances={Appearances.default}
          pressable={editable}
          pressableContainerStyle={styles.half}
          style={styles.stretched}
          onPress={chooseWay}
        >
          <CellWrapper paddingVertical={PADDING} style={styles.way}>
            <Text numberOfLines={1} style={[GlobalStyles.FieldText, GlobalStyles.TextWrapper]}>
              {metro.metroMinuteOnWhat}
            </Text>
            <SvgIcon
              name="ChevroneDown"
              width={ICON_SIZE.Default}
              height={ICON_SIZE.Default}
              Stroke={ColorTheme.DARK_GREY}
            />
          </CellWrapper>
        </AppearancePressable>
      </View>
      <CellWrapper paddingVertical={PADDING}>
        <CheckBoxCell
          selected={isMain}
          pressable={editable}
          title={{ text: 'Основная станция', style: styles.main }}
          style={styles.boxAtEnd}
          onPress={toggleMain}
        />
      </CellWrapper>
      <MetroButton deleted title="Удалить" disabled={!editable} onPress={remove} />
    </View>
  );
});

interface MinutesProps extends Pick<Props, 'metro' | 'editable'> {
  onLeave: () => void;
}

/** A separate observer, so that a key redraws the minutes alone. */
const Minutes = observer(function Minutes({ metro, editable, onLeave }: MinutesProps) {
  const input = useRef<TextInput>(null);
  return (
    <CellWrapper paddingVertical={PADDING} style={styles.half}>
      <Text numberOfLines={1} style={styles.label}>
        До метро, мин
      </Text>
      <ShapedTextInput
        ref={input}
        aria-label="До метро, мин"
        editable={editable}
        keyboardType="number-pad"
        returnKeyType="done"
        placeholder={NOT_SET}
        placeholderTextColor={ColorTheme.DARK_GREY}
        value={metro.metroMinute}
        onChangeText={(text) => metro.setMetroMinute(maskText(ANY_DIGITS, text, metro.metroMinute).text)}
        onSubmitEditing={() => input.current?.blur()}
        onBlur={onLeave}
        style={[GlobalStyles.FieldText, styles.input]}
      />
    </CellWrapper>
  );
});

const styles = StyleSheet.create({
  label: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.DARK_GREY_EXTRA },
  halves: { flexDirection: 'row' },
  half: { width: '50%' },
  stretched: { flex: 1, alignItems: 'stretch' },
  way: { ...GlobalStyles.TextWrapper, flexDirection: 'row', alignItems: 'center' },
  input: { padding: 0, minWidth: 0 },
  boxAtEnd: { flexDirection: 'row-reverse' },
  main: { marginLeft: 0, ...FontSizeStyles['16_24'] },
});
