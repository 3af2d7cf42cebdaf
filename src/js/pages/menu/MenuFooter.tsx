import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { MainButton } from '@/base/buttons';
import { USER_MODEL_DETAIL_TEXT_MAP } from '@/configs/user';
import { leaveApp } from '@/services/leaving';
import { NavigationService } from '@/services/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { toPolicy, toTermOfUse } from './openers';

const Link = ({ title, onPress }: { title: string; onPress(): void }) => (
  <AppearancePressable Text={{ title, style: styles.link }} style={styles.linkBox} onPress={onPress} />
);

export function MenuFooter({ separated }: { separated: boolean }) {
  return (
    <View>
      {separated && <View style={styles.separator} />}
      <View style={styles.content}>
        <Link title="Условия использования" onPress={() => void toTermOfUse()} />
        <Link title="Политика конфиденциальности" onPress={() => void toPolicy()} />
        <MainButton
          title={USER_MODEL_DETAIL_TEXT_MAP.LOGOUT}
          appearanceType="button"
          sizeAppearanceType="button"
          size="medium"
          style={styles.button}
          onPress={() => void leaveApp(() => void NavigationService.Logout())}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  separator: { height: 1, backgroundColor: ColorTheme.BLACK_0_8 },
  content: { paddingHorizontal: 16, paddingVertical: 8, alignItems: 'flex-start' },
  linkBox: { minHeight: 44 },
  link: { ...FontStylesInter.Medium, ...FontSizeStyles['12_24'], color: ColorTheme.DARK_GREY },
  button: { alignSelf: 'stretch', marginVertical: 8 },
});
