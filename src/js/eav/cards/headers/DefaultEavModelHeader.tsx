import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { Text } from '@/base/text';
import { toLeadsCardInformation } from '@/eav/cards/source';
import { EavMarker } from '@/eav/tags';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import type { AbstractEavModelHeader } from './AbstractEavModelHeader';
import type { CardPartProps } from './types';

const information = {
  name: 'Information',
  props: { width: 20, height: 20, Stroke: ColorTheme.DARK_GREY },
} as const;

export const DefaultEavModelHeader = observer(function DefaultEavModelHeader(
  props: CardPartProps<AbstractEavModelHeader>,
) {
  const { model, onEntityUpdate, children } = props;
  const { markerModel, editable, id, cardInformation } = model;
  return (
    <>
      <View style={styles.band}>
        <EavMarker
          model={markerModel}
          editable={editable}
          withText={editable}
          style={GlobalStyles.TextWrapper}
          onNewMarker={(marker) => markerModel.saveMarker(marker, onEntityUpdate)}
        />
        <Text style={styles.id}>{`ID ${id}`}</Text>
        <AppearancePressable
          hitSlop={5}
          Icon={information}
          onPress={() => toLeadsCardInformation({ params: cardInformation })}
        />
      </View>
      {children}
    </>
  );
});

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: DEFAULT_SPACING * 4,
    backgroundColor: ColorTheme.BLACK_0_04,
  },
  id: {
    marginRight: DEFAULT_SPACING * 2,
    ...FontStylesInter.Regular,
    ...FontSizeStyles['13_20'],
    color: ColorTheme.DARK_GREY,
  },
});
