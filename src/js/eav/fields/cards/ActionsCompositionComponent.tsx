/*
 * Lays out the forms of a composition as tiles with an icon and a title, two to a row. Pressing a
 * tile opens a sheet that is built at that moment from the tile's own forms. The tiles edit
 * nothing themselves.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import {
  AbstractCompositionCustomForm,
  type AbstractFilterFormController,
  type FieldViewProps,
} from '@/eav/forms';
import { AbstractFormsModalizeModel, toBottomSheetFormsModalize } from '@/eav/navigation';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, GlobalStyles, Typography } from '@/theme';

/**
 * Only a composition has forms of its own to show; for another kind of tile the sheet opens with
 * its title and an empty list. `updateModel` is empty, so no callback for changes is passed to the
 * sheet from here. `void` marks the result as deliberately unused.
 */
const open = (tile: AbstractFilterFormController) =>
  void toBottomSheetFormsModalize({
    model: new AbstractFormsModalizeModel({
      title: tile.title,
      forms: tile instanceof AbstractCompositionCustomForm ? tile.forms : [],
      updateModel: {},
    }),
  });

/** Groups of fields as tiles. A press shows the group's fields in a sheet. */
export const ActionsCompositionComponent = observer(function ActionsCompositionComponent({
  controller,
}: FieldViewProps<AbstractCompositionCustomForm>) {
  return (
    <View style={styles.tiles}>
      {controller.forms.map((tile) => {
        // `REPORT` stands in only when `iconName` is undefined. `iconColor` has no default and may
        // reach the icon as undefined.
        const { iconName = 'REPORT', iconColor } = tile.appearance;
        return (
          <AppearancePressable
            key={tile.key}
            stateAppearancesType="defaultListItem"
            pressableContainerStyle={styles.place}
            style={styles.tile}
            onPress={() => open(tile)}
          >
            <SvgIcon name={iconName} Stroke={iconColor} />
            <Text numberOfLines={1} style={styles.title}>
              {tile.title}
            </Text>
          </AppearancePressable>
        );
      })}
    </View>
  );
});

/**
 * Two tiles of 49% fill 98% of a row, and `space-between` puts the remaining 2% between them; a
 * third tile wraps. With an odd number of tiles the last one stands at the left.
 */
const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: DEFAULT_SPACING * 2,
  },
  place: { width: '49%' },
  tile: {
    columnGap: DEFAULT_SPACING * 2,
    padding: DEFAULT_SPACING * 3,
    borderRadius: BorderRadius.Medium,
    ...GlobalStyles.CardShadow,
  },
  title: { ...GlobalStyles.TextWrapper, ...Typography.label.xl, color: ColorTheme.BLACK },
});
