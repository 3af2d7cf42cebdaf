import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { ColorfulTag, ColorfulTagModel } from '@/components/colorfulTag';
import { AbstractEavModelHeader, type CardPartProps, type CardParts } from '@/eav/cards/headers';
import { EavMarker, StatusColorfulTag, StatusColorfulTagModel } from '@/eav/tags';
import { ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';

export class BidEavModelHeaderModel extends AbstractEavModelHeader {
  readonly needTagModel: ColorfulTagModel;
  readonly statusTagModel: StatusColorfulTagModel;

  constructor(parts: CardParts) {
    super(parts);
    const need = parts.cardModel.getField('need')?.getMainValue<'relation'>()?.value;
    this.needTagModel = new ColorfulTagModel({
      text: need?.title || 'Без потребности',
      backgroundColor: ColorTheme.BLACK_0_04,
      textColor: ColorTheme.BLACK,
    });
    this.statusTagModel = StatusColorfulTagModel.fromInterfaces({
      currentStatus: this.status,
      statuses: parts.initData.statuses,
    });
  }
}

/** The status of a bid, and what the client needs. */
export const BidEavModelHeader = observer(function BidEavModelHeader({
  model,
  onEntityUpdate,
}: CardPartProps<BidEavModelHeaderModel>) {
  const { statusTagModel, needTagModel, markerModel } = model;
  return (
    <View style={styles.ground}>
      <View style={styles.row}>
        <ScrollView
          horizontal
          bounces={false}
          showsHorizontalScrollIndicator={false}
          style={GlobalStyles.TextWrapper}
          contentContainerStyle={styles.tags}
        >
          <StatusColorfulTag model={statusTagModel} size="Medium" />
          <ColorfulTag model={needTagModel} size="Large" />
        </ScrollView>
        <EavMarker
          model={markerModel}
          onNewMarker={(marker) => markerModel.saveMarker(marker, onEntityUpdate)}
        />
      </View>
      <View style={GlobalStyles.FormBlockSeparator} />
    </View>
  );
});

const styles = StyleSheet.create({
  ground: { backgroundColor: ColorTheme.WHITE },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: DEFAULT_SPACING * 4,
    paddingRight: DEFAULT_SPACING * 4,
  },
  tags: { alignItems: 'center', columnGap: DEFAULT_SPACING * 2, paddingHorizontal: DEFAULT_SPACING * 4 },
});
