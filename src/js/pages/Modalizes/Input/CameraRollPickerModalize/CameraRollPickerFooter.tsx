import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DefaultCellAppearances, DefaultCellSizeAppearances } from '@/base/appearance';
import { MainButton } from '@/base/buttons';
import { DefaultCell } from '@/base/cells';
import { SvgIcon } from '@/base/icons';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

const tabs = [
  { title: 'Галерея', iconName: 'Gallery' },
  { title: 'Файлы', iconName: 'File' },
] as const;

interface Props {
  pickerStore: { readonly selectedSize: number };
  /** The index of the highlighted tab. */
  tabIndex: number;
  onSelectedTabIndex: (index: number) => void;
  onApply: () => void;
}

/** Offers other sources until a photo is chosen, and then the button to attach the chosen ones. */
export const CameraRollPickerFooter = observer(function CameraRollPickerFooter(props: Props) {
  const { selectedSize } = props.pickerStore;
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { paddingBottom: Math.max(8, bottom) }]}>
      {selectedSize > 0 ? (
        <MainButton
          title={`Прикрепить файлы (${selectedSize})`}
          appearanceType="button"
          sizeAppearanceType="button"
          size="medium"
          style={styles.button}
          onPress={props.onApply}
        />
      ) : (
        tabs.map(({ title, iconName }, index) => {
          const isCurrent = index === props.tabIndex;
          const color = isCurrent ? ColorTheme.BLUE_600P : ColorTheme.DARK_GREY;
          return (
            <DefaultCell
              key={title}
              state="focused"
              stateAppearances={DefaultCellAppearances[isCurrent ? 'blue_text_button' : 'text_button']}
              sizesAppearance={DefaultCellSizeAppearances.button}
              size="medium"
              pressableContainerStyle={styles.button}
              Left={<SvgIcon name={iconName} Stroke={color} />}
              Text={{ title, style: [styles.title, { color }] }}
              onPress={() => props.onSelectedTabIndex(index)}
            />
          );
        })
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    columnGap: 8,
    paddingTop: 8,
    paddingHorizontal: 16,
    backgroundColor: ColorTheme.WHITE,
  },
  button: { flex: 1 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['14_24'], marginLeft: 4 },
});
