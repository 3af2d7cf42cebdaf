import { StyleSheet } from 'react-native';
import { AppearancePressable, PressableSizeAppearances } from '@/base/appearance';
import { ClipboardService } from '@/services/device';

export class SmaCopyButtonModel {
  constructor(readonly url: string) {}

  readonly copyLink = () => ClipboardService.setClipboard({ str: this.url });
}

export const SmaCopyButton = ({ model }: { model: SmaCopyButtonModel }) => (
  <AppearancePressable
    stateAppearancesType="default"
    state="focused"
    sizesAppearance={PressableSizeAppearances.Button}
    size="medium"
    pressableContainerStyle={styles.place}
    style={styles.button}
    Text={{ title: 'Копировать ссылку на подбор' }}
    Icon={{ name: 'Copy' }}
    onPress={model.copyLink}
  />
);

const styles = StyleSheet.create({ place: { marginHorizontal: 16 }, button: { justifyContent: 'center' } });
