import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { screenHeading } from '@/base/headings';
import { Text } from '@/base/text';
import { Color, ColorTheme, Typography } from '@/theme';
import type { DialogModel } from './DialogModel';

interface Props {
  model: DialogModel;
  onAccept: () => void;
  onDiscard: () => void;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

/** A question with two buttons: the secondary one on the left, and the primary one on the right. */
export function Dialog({ model, onAccept, onDiscard, style, testID }: Props) {
  return (
    <View role="alertdialog" aria-label={model.DisplayedLabel} style={[styles.card, style]}>
      <Text {...screenHeading} style={styles.label}>
        {model.DisplayedLabel}
      </Text>
      {model.DisplayedDescription ? (
        <Text style={styles.description}>{model.DisplayedDescription}</Text>
      ) : null}
      <View style={styles.buttons}>
        <AppearancePressable
          testID={`${testID}_accept`}
          stateAppearancesType="DialogDiscardButton"
          Text={{ title: model.ActionText }}
          onPress={onAccept}
        />
        <AppearancePressable
          testID={`${testID}_cancel`}
          stateAppearancesType={model.IsDestructive ? 'DialogActionButtonDestructive' : 'DialogActionButton'}
          Text={{ title: model.DiscardText }}
          pressableContainerStyle={styles.emphasised}
          onPress={onDiscard}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 24, padding: 20, borderRadius: 16, backgroundColor: ColorTheme.WHITE },
  label: { ...Typography.title.l, color: ColorTheme.BLACK },
  description: { ...Typography.paragraph.s, color: Color.text.secondary, marginTop: 8 },
  // The text of the secondary button aligns with the title, not its edge.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 20, marginLeft: -12 },
  // On a narrow phone two long buttons need two rows.
  emphasised: { marginLeft: 'auto' },
});
