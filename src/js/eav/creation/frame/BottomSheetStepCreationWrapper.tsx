import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { screenHeading } from '@/base/headings';
import { Text } from '@/base/text';
import { BottomSheetWrapper } from '@/components/modalize';
import { useHardwareBack } from '@/services/navigation';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { CloseButton, Steps, StepsFooter, WhenReady, type WrapperProps } from './parts';
import { useStepButtons } from './useStepButtons';

/** A form in steps in a sheet that only its buttons close. */
export const BottomSheetStepCreationWrapper = observer(function BottomSheetStepCreationWrapper({
  model,
  onClose,
}: WrapperProps) {
  const buttons = useStepButtons(model);
  // Bound after the sheet's own handler, so this one is called.
  useHardwareBack(buttons.back);

  const header = (
    <View style={styles.header}>
      <Text {...screenHeading} numberOfLines={3} style={styles.title}>
        {model.title || 'Создать контакт'}
      </Text>
      <CloseButton onPress={buttons.close} />
    </View>
  );
  return (
    <BottomSheetWrapper
      enablePanDownToClose={false}
      onClose={onClose ?? buttons.close}
      handleComponent={() => header}
      FooterComponent={null}
    >
      <WhenReady model={model}>
        <Steps model={model} />
        <StepsFooter model={model} buttons={buttons} testID="bottom_sheet_step_creation" needToShowLine />
      </WhenReady>
    </BottomSheetWrapper>
  );
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 16,
    padding: 16,
    paddingBottom: 8,
    borderRadius: BorderRadius.Large,
    backgroundColor: ColorTheme.WHITE,
  },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['16_24'], flex: 1, color: ColorTheme.BLACK },
});
