import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { CurrentCellContext } from './cellModel';
import type { EavListCellModel } from './EavListCellModel';

export interface CellAction<M extends EavListCellModel = EavListCellModel> {
  title: string;
  primary?: boolean;
  /** Given the record of the cell in which it is pressed, so that all cells can share their actions. */
  onPress: (model: M) => void;
}

/** What can be done to a record straight from its cell. */
export function EavActionsComponent<M extends EavListCellModel>({
  actions,
}: {
  actions: readonly CellAction<M>[];
}) {
  const cell = useContext(CurrentCellContext);
  return (
    <View style={styles.row}>
      {actions.map(({ title, primary, onPress }) => (
        <AppearancePressable
          key={title}
          stateAppearancesType="default"
          pressableContainerStyle={styles.button}
          style={[styles.content, primary ? styles.primary : styles.other]}
          Text={{ title, style: [styles.text, primary && styles.primaryText], props: { numberOfLines: 1 } }}
          onPress={() => onPress(cell.current as M)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 8 },
  button: { flex: 1 },
  content: { justifyContent: 'center', padding: 10, borderRadius: BorderRadius.Default },
  primary: { backgroundColor: ColorTheme.BLUE_50 },
  other: { backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY },
  text: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['14_20'],
    textAlign: 'center',
    color: ColorTheme.GREY_PRIMARY,
  },
  primaryText: { color: ColorTheme.BLUE_700 },
});
