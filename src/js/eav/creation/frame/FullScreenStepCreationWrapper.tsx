import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { screenHeading } from '@/base/headings';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { Text } from '@/base/text';
import { FadeIn } from '@/components/fadeIn';
import { useHardwareBack } from '@/services/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { CloseButton, Steps, StepsFooter, showsSteps, WhenReady, type WrapperProps } from './parts';
import { useStepButtons } from './useStepButtons';

const Title = observer(function Title({ model: { title } }: WrapperProps) {
  return (
    <FadeIn key={title} style={styles.fill}>
      <Text {...screenHeading} numberOfLines={2} style={styles.title}>
        {title}
      </Text>
    </FadeIn>
  );
});

/** A form in steps on a page of its own. */
export function FullScreenStepCreationWrapper({ model }: WrapperProps) {
  const { top } = useSafeAreaInsets();
  const [footerHeight, setFooterHeight] = useState(0);
  const buttons = useStepButtons(model);
  useHardwareBack(() => showsSteps(model) && buttons.back());

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.header}>
        <Title model={model} />
        <CloseButton onPress={buttons.close} testID="full_screen_step_creation_header_cancel" />
      </View>
      <WhenReady model={model}>
        <ZemlarKeyboardAvoidingView style={styles.fill} keyboardVerticalOffset={footerHeight}>
          <Steps model={model} />
        </ZemlarKeyboardAvoidingView>
        <StepsFooter
          model={model}
          buttons={buttons}
          testID="full_screen_step_creation"
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        />
      </WhenReady>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 16,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: ColorTheme.EXTRA_LIGHT_GREY,
  },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['20_28'], color: ColorTheme.BLACK },
});
