import { observer } from 'mobx-react-lite';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { Text } from '@/base/text';
import { RefreshControl } from '@/components/refreshControl';
import { useCreationThenCard, useOwnWork } from '@/eav/navigation';
import { AppRoutesDictionary } from '@/services/navigation';
import { FIRST_DESKTOP_GRADIENT_COLOR, GlobalStyles } from '@/theme';
import { DesktopBackgroundColor, DesktopsCommonStyles, useNarrowDesktop } from '../styles';
import { DesktopToucheServiceContext, DesktopTouchService } from '../widget';
import { DesktopGradientHeader } from './DesktopGradientHeader';
import { DesktopHeaderActionsList } from './DesktopHeaderActionsList';
import { SpeedDialComponent } from './SpeedDialComponent';
import { DesktopListActionsModel } from './shortcuts';
import { UpdateRow } from './UpdateRow';

const dialItems = ['contact', 'bid', 'object-realty', 'deal', 'order-lawyer'].flatMap((key) => {
  const route = AppRoutesDictionary.get(key);
  if (!route) return [];
  const { icon: iconName, applicationInfo } = route;
  return { key, iconName, title: applicationInfo.title, applicationInfo };
});

interface Props {
  /** Whether the user's role has a desktop. */
  isAvailable: boolean;
  onRefresh?: (quietly: boolean) => void;
  children?: ReactNode;
}

/** The frame of the widgets: a header with shortcuts, pull to refresh, and the "+" button. */
export const DesktopWrapper = observer(function DesktopWrapper({ isAvailable, onRefresh, children }: Props) {
  const [touch] = useState(() => new DesktopTouchService());
  const [shortcuts] = useState(() => new DesktopListActionsModel());
  const create = useCreationThenCard();
  // In a narrow window this lets the last widget's chips scroll out from beneath the "+" button.
  const paddingBottom = useNarrowDesktop() ? 64 : 16;
  useLayoutEffect(() => void shortcuts.refresh(), [shortcuts]);
  const refresh = (quietly: boolean) => {
    onRefresh?.(quietly);
    return shortcuts.refresh();
  };
  useOwnWork(() => refresh(true));

  return (
    <View style={DesktopsCommonStyles.Container}>
      <SpeedDialComponent
        buttons={dialItems}
        onButtonPressed={({ applicationInfo }) => create({ applicationInfo })}
      >
        {isAvailable ? (
          <DesktopToucheServiceContext value={touch}>
            <ScrollView
              contentInsetAdjustmentBehavior="never"
              automaticallyAdjustContentInsets={false}
              showsVerticalScrollIndicator={false}
              scrollEnabled={!touch.hasActivatedTouchElements}
              contentContainerStyle={[styles.content, { paddingBottom }]}
              // No spinner here, since each widget shows its own.
              refreshControl={<RefreshControl refreshing={false} onRefresh={() => void refresh(false)} />}
            >
              <View style={styles.pulled} />
              <DesktopGradientHeader>
                <UpdateRow />
                <DesktopHeaderActionsList model={shortcuts} />
              </DesktopGradientHeader>
              {children}
            </ScrollView>
          </DesktopToucheServiceContext>
        ) : (
          <View style={styles.unavailable}>
            <Text style={GlobalStyles.EmptyText}>Для вашей роли пока нет рабочего стола</Text>
          </View>
        )}
      </SpeedDialComponent>
    </View>
  );
});

const styles = StyleSheet.create({
  content: { flexGrow: 1, backgroundColor: DesktopBackgroundColor },
  // Extends the header upwards, where a pull uncovers the background.
  pulled: {
    position: 'absolute',
    bottom: '100%',
    left: 0,
    right: 0,
    height: '100%',
    backgroundColor: FIRST_DESKTOP_GRADIENT_COLOR,
  },
  unavailable: { flex: 1, justifyContent: 'center', padding: 16 },
});
