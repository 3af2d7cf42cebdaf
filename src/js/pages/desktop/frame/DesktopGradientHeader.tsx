import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { screenHeading } from '@/base/headings';
import { Text } from '@/base/text';
import { ProfileCell } from '@/components/profileCell';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { ColorTheme, DESKTOP_GRADIENT, Typography } from '@/theme';

const [first, second, ...paler] = DESKTOP_GRADIENT;

/** The height of the gradient's pale end, whatever the header's height, so that no white text lies on it. */
const FADE = 48;
const fadeStops = [0, 1 - 32 / FADE, 1 - 20 / FADE, 1] as const;

export const DesktopGradientHeader = observer(function DesktopGradientHeader(props: {
  children?: ReactNode;
}) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top || 16 }]}>
      <View style={StyleSheet.absoluteFill}>
        <LinearGradient colors={[first, second]} style={styles.ground} />
        <LinearGradient colors={[second, ...paler]} locations={fadeStops} style={styles.fade} />
      </View>
      <View style={styles.row}>
        <Text {...screenHeading} style={styles.title}>
          Рабочий стол
        </Text>
        <ProfileCell
          title={{ text: '' }}
          avatarProps={{ url: mainUserInfoStore.avatar, containerStyle: styles.avatar }}
          contentStyle={styles.noTexts}
        />
      </View>
      {props.children}
    </View>
  );
});

const styles = StyleSheet.create({
  header: { paddingBottom: 16 },
  ground: { flex: 1 },
  fade: { height: FADE },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 16 },
  title: { ...Typography.title.xl, color: ColorTheme.WHITE },
  // Without this the grey icon of a person without a photo would vanish on the blue header.
  avatar: { backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  noTexts: { display: 'none' },
});
