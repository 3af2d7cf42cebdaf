import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgImage, type SvgImageName } from '@/base/illustrations';
import { Text } from '@/base/text';
import { useCreationThenCard } from '@/eav/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { WidgetsCommonStyles } from '../styles';

export interface CreatorFormPanelModel {
  /** The application of the record to create. */
  alias: string;
  imageName: SvgImageName;
  title: string;
  subtitle: string;
}

/** Shown instead of an empty widget. It invites the user to create the first record. */
export function CreatorFormPanel({ model }: { model: CreatorFormPanelModel }) {
  const create = useCreationThenCard();
  return (
    <View style={WidgetsCommonStyles.Content}>
      <SvgImage name={model.imageName} width="100%" height={236} />
      <Text style={styles.title}>{model.title}</Text>
      <Text style={styles.subtitle}>{model.subtitle}</Text>
      <AppearancePressable
        stateAppearancesType="primary_button"
        style={styles.button}
        Text={{ title: 'Создать', style: Typography.button.l }}
        onPress={() => create({ applicationInfo: { title: '', alias: model.alias } })}
      />
    </View>
  );
}

const centred = { color: ColorTheme.BLACK, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  title: { ...Typography.title.l, ...centred, marginBottom: 12 },
  subtitle: { ...FontStylesInter.Medium, ...FontSizeStyles['14_24'], ...centred, marginBottom: 24 },
  button: { justifyContent: 'center', paddingVertical: 8 },
});
