import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { MainButton } from '@/base/buttons';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { deviceInfo } from '@/platform/device';
import { type Permission, permissions } from '@/platform/permissions';
import { useWindowSize } from '@/platform/window';
import { leaveApp } from '@/services/leaving';
import {
  NavigationService,
  type PreviewProps,
  useNavigationStatusBarAppearance,
} from '@/services/navigation';
import { initializeDataStore } from '@/stores/initializeData';
import { mainUserStore } from '@/stores/mainUser';
import { VerticalLayoutAnimationNext } from '@/utils/layoutAnimation';
import { useToggle } from '@/utils/useToggle';
import { GRADIENT, ICON_COLOR, STATIC_NOT_SVG_ICONS } from './appearance';
import { styles } from './Preview.styles';
import { PreviewStore } from './PreviewStore';

const WAY_OUT_AFTER = 500;

/** Asks only if nothing is allowed: Android would also ask users who have allowed some of their photos. */
async function ask(permission: Permission) {
  if ((await permissions.check(permission)) === 'denied') await permissions.request(permission);
}

async function askForFilesAndCamera() {
  if (deviceInfo.system !== 'android') return;
  await ask('gallery').catch(() => {});
  await ask('camera').catch(() => {});
}

/** The first screen after each start and each sign-in. */
export default function Preview({ fromAuthScreen }: PreviewProps) {
  const [store] = useState(() => new PreviewStore());
  const { state: hasWayOut, toggle } = useToggle();
  const { width } = useWindowSize();
  useNavigationStatusBarAppearance({ backgroundColor: GRADIENT[0] });

  // Before the first paint, so that the request is sent as early as possible.
  useLayoutEffect(() => {
    const timer = setTimeout(() => {
      VerticalLayoutAnimationNext();
      toggle();
    }, WAY_OUT_AFTER);
    mainUserStore.clear();
    initializeDataStore.clear();
    void store.run();
    void askForFilesAndCamera();
    return () => clearTimeout(timer);
  }, [store, toggle]);

  return (
    <LinearGradient colors={GRADIENT} style={styles.page}>
      <SafeAreaView style={styles.page}>
        {fromAuthScreen ? (
          <>
            <View style={styles.page} />
            <Image
              source={STATIC_NOT_SVG_ICONS.preview_dock}
              style={{ width, height: (width * 320) / 390 }}
            />
            <View style={styles.bottom}>
              <Text style={styles.greeting}>Здравствуйте</Text>
              <Progress store={store} iconSize={47} />
              {hasWayOut && <WayOut />}
            </View>
          </>
        ) : (
          <View style={styles.column}>
            <SvgIcon name="ZQLogo" width={100} height={100} Stroke={ICON_COLOR} />
            <Progress store={store} iconSize={24} />
            {hasWayOut && <WayOut />}
          </View>
        )}
      </SafeAreaView>
    </LinearGradient>
  );
}

const Progress = observer(function Progress({ store, iconSize }: { store: PreviewStore; iconSize: number }) {
  const { width } = useWindowSize();
  return (
    <>
      <View style={styles.status} role="status">
        <SvgIcon name="Load" width={iconSize} height={iconSize} Stroke={ICON_COLOR} />
        <Text style={styles.statusText}>{store.text}</Text>
      </View>
      {store.status === 'downloadingPackage' && (
        <View
          style={[styles.bar, { width: width * 0.9 }]}
          role="progressbar"
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={Math.round(store.progress * 100)}
        >
          <View style={[styles.loaded, { width: `${store.progress * 100}%` }]} />
        </View>
      )}
    </>
  );
});

const WayOut = () => (
  <MainButton
    title="Выйти"
    appearanceType="text_button"
    sizeAppearanceType="button"
    size="medium"
    style={styles.wayOut}
    defaultCellStyle={styles.wayOutGround}
    textStyle={styles.wayOutText}
    onPress={() => void leaveApp(() => void NavigationService.Logout())}
  />
);
