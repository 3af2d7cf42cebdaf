import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { links } from '@/platform/links';
import { checkStoreVersion, type StoreVersion } from '@/platform/storeVersion';
import { ColorTheme, Typography } from '@/theme';

const ignored = () => undefined;

/** Asks the store once. Without an answer no update is offered. */
function useNeedUpdate() {
  const [version, setVersion] = useState<StoreVersion>({ isNeeded: false, storeUrl: '' });
  useEffect(() => {
    checkStoreVersion().then((answer) => answer && setVersion(answer), ignored);
  }, []);
  return version;
}

const icon = { width: 20, height: 20, Stroke: ColorTheme.WHITE };

/** Opens the store, if that has a newer version of the app. */
export function UpdateRow() {
  const { isNeeded, storeUrl } = useNeedUpdate();
  if (!isNeeded) return null;
  return (
    <AppearancePressable
      stateAppearancesType="default"
      pressableContainerStyle={styles.place}
      style={styles.row}
      onPress={() => links.open(storeUrl).catch(ignored)}
    >
      <SvgIcon name="Mobile" {...icon} />
      <Text style={styles.text}>Обновите приложение</Text>
      <SvgIcon name="ArrowRight" {...icon} />
    </AppearancePressable>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: 16, marginHorizontal: 16 },
  row: {
    columnGap: 8,
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: ColorTheme.BLACK_0_8,
  },
  text: { ...Typography.label.l, flex: 1, color: ColorTheme.WHITE },
});
