import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { screenHeading } from '@/base/headings';
import { ScrollView } from '@/base/scrolling';
import { Text } from '@/base/text';
import { NavigationService, type ScreenProps, useHardwareBack } from '@/services/navigation';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { closing, heading, introduction, sections } from './agreement';

const closeIcon = { name: 'CloseRound', props: { width: 40, height: 40, Stroke: ColorTheme.BLACK } } as const;

/** The user agreement above any screen. Reading it does not accept it. */
export default function TermsOfUseModalize({ componentId }: ScreenProps) {
  const close = () => void NavigationService.dismissOverlay(componentId);
  useHardwareBack(close);
  return (
    <View style={styles.dimming}>
      <View style={styles.card} role="dialog" aria-label={heading}>
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.agreement}
        >
          <Text style={styles.heading} {...screenHeading}>
            {heading}
          </Text>
          <Text style={styles.paragraph}>{introduction}</Text>
          {sections.map(({ title, clauses }) => (
            <View key={title} style={styles.section}>
              <Text style={styles.title}>{title}</Text>
              {clauses.map((clause) => (
                <Text key={clause} style={styles.paragraph}>
                  {clause}
                </Text>
              ))}
            </View>
          ))}
          <Text style={styles.paragraph}>{closing}</Text>
        </ScrollView>
        <AppearancePressable
          stateAppearancesType="icon"
          Icon={closeIcon}
          aria-label="Закрыть"
          onPress={close}
          pressableContainerStyle={styles.close}
        />
      </View>
    </View>
  );
}

const lineHeight = FontSizeStyles['14_20'].lineHeight;

const styles = StyleSheet.create({
  dimming: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: ColorTheme.BLACK_0_48 },
  card: { height: '80%', borderRadius: BorderRadius.Default, backgroundColor: ColorTheme.WHITE },
  agreement: { padding: 16, rowGap: lineHeight },
  /** An empty line between the clauses. */
  section: { rowGap: lineHeight },
  heading: { ...FontStylesInter.SemiBold, ...FontSizeStyles['24_32'], color: ColorTheme.BLACK },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
  paragraph: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
  close: { position: 'absolute', top: 4, right: 4 },
});
