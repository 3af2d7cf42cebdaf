import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { GlobalStyles } from '@/theme';
import { type OfferProps, UIMPBankOfferCell } from './UIMPBankOfferCell';

const chosenIcon = { name: 'DoneFilled', props: { width: 20, height: 20 } } as const;

/** An offer in the list, to be adjusted or chosen. */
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
  // The icon, which follows the text in a pressable, is before it.
  button: { flexDirection: 'row-reverse', minHeight: 36, justifyContent: 'center' },
});
