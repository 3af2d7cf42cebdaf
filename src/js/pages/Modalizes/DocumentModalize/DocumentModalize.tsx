import { StyleSheet, View } from 'react-native';
import { TopBar } from '@/base/topBar';
import { FileView, files, type OpenedFile } from '@/platform/files';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { localNotifyService } from '@/services/toasts';
import { ColorTheme } from '@/theme';

/** A document on the whole screen. It can be shared with other apps, as in the system's own viewers. */
export default function DocumentModalize({ componentId, ...file }: OpenedFile & ScreenProps) {
  const share = () =>
    void files.open(file).catch(() => localNotifyService.showError('Не удалось открыть файл'));
  return (
    <View style={styles.screen}>
      <TopBar
        title={file.name}
        showBack
        withSeparator
        onSpecificBack={() => void NavigationService.dismissModal(componentId)}
        rightButtons={[{ Icon: { name: 'Export' }, onPress: share }]}
      />
      <FileView path={file.path} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorTheme.WHITE },
});
