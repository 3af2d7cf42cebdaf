import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { GlobalStyles } from '@/theme';
import { type OfferProps, UIMPBankOfferCell } from './UIMPBankOfferCell';

const chosenIcon = { name: 'DoneFilled', props: { width: 20, height: 20 } } as const;

/** An offer in the list. It can be adjusted or selected. */
export const MortgageProgramBankOfferCell = observer(function MortgageProgramBankOfferCell({
  model,
  style,
  onAdjust,
}: OfferProps & { onAdjust: (model: OfferProps['model']) => void }) {
  const { isSelected } = model;
  return (
    <UIMPBankOfferCell model={model} style={style}>
      <View style={styles.buttons}>
        <AppearancePressable
          stateAppearancesType="secondary-button-accent"
          pressableContainerStyle={GlobalStyles.TextWrapper}
          style={styles.button}
          Text={{ title: 'Изменить' }}
          onPress={() => onAdjust(model)}
        />
        <AppearancePressable
          stateAppearancesType={isSelected ? 'primary_button_enable' : 'primary_button'}
          pressableContainerStyle={GlobalStyles.TextWrapper}
          style={styles.button}
          Icon={isSelected ? chosenIcon : undefined}
          Text={{ title: isSelected ? 'Выбрано' : 'Выбрать' }}
          onPress={() => model.setIsSelected(!isSelected)}
        />
      </View>
    </UIMPBankOfferCell>
  );
});

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', columnGap: 8, marginTop: 4 },
  // In a pressable the icon comes after the text. Here it must come before it.
  button: { flexDirection: 'row-reverse', minHeight: 36, justifyContent: 'center' },
});
