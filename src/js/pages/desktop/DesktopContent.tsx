import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { ZemlarBookMenuItem } from '@/pages/menu';
import { CurrentEnvironment } from '@/services/environment';
import {
  NAVIGATION_COMPONENTS,
  NavigationService,
  setBlankPreview,
  useComponentId,
} from '@/services/navigation';
import { DesktopAgent } from './DesktopAgent';

const toTestNavigationScreen = (componentId: string) =>
  NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.TestNavigationScreen.name });

function DeveloperEntries() {
  const componentId = useComponentId();
  return (
    <View style={styles.entries}>
      <ZemlarBookMenuItem />
      <MainButton
        {...large}
        title="Перейти в TestNavigationScreen"
        onPress={() => componentId && void toTestNavigationScreen(componentId)}
      />
      <MainButton {...large} title="Перейти в blank" onPress={() => void setBlankPreview()} />
    </View>
  );
}

export const DesktopContent = () => (
  <>
    {CurrentEnvironment.showZemlarbook && <DeveloperEntries />}
    <DesktopAgent />
  </>
);

const styles = StyleSheet.create({ entries: { marginTop: 50 }, button: { marginTop: 10 } });

const large = {
  appearanceType: 'button',
  sizeAppearanceType: 'button',
  size: 'large',
  style: styles.button,
} as const;
