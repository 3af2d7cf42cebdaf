import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { TopBar } from '@/base/topBar';
import { SwitchCellWithDescription } from '@/components/switch';
import { violentContentService } from '@/stores/violentContent';
import { ColorTheme } from '@/theme';

export default observer(function MainUserSettings() {
  return (
    <View style={styles.page}>
      <TopBar title="Настройки" showBack withSeparator />
      <SwitchCellWithDescription
        title="Скрывать нежелательный контент"
        description="Здесь можно включить или выключить отображение нежелательного контента"
        selected={!violentContentService.isShownViolentContent}
        onToggle={() => violentContentService.toggleStrictMode()}
      />
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: ColorTheme.WHITE } });
