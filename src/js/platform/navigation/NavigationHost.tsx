import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useEffect, useMemo } from 'react';
import { Keyboard, StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { inert } from '../inert';
import { LayerView } from './LayerView';
import { type Layer, navigationTree } from './NavigationTree';
import { Opening } from './Opening';
import { hidden, ScreenFrame } from './ScreenFrame';
import { Stack } from './Shown';
import { screenModule } from './screens';
import { listenToSystemBack } from './systemBack';
import { TabBar } from './TabBar';
import type { ScreenModule, ScreenProps } from './types';

export type WrapScreen = (module: ScreenModule) => ComponentType<ScreenProps>;

const wrapped = new WeakMap<ScreenModule, ComponentType<ScreenProps>>();

function viewOf(name: string, wrap: WrapScreen) {
  const module = screenModule(name);
  const view = wrapped.get(module) ?? wrap(module);
  wrapped.set(module, view);
  return view;
}

const StackView = observer(function StackView({ stack, wrap }: { stack: Stack; wrap: WrapScreen }) {
  const { components, top } = stack;
  return components.map((component) => (
    <ScreenFrame
      key={component.key}
      component={component}
      covered={component !== top && component.motion !== 'leave'}
      pushed={component !== components[0]}
      View={viewOf(component.name, wrap)}
    />
  ));
});

/**
 * Above the tab bar, screens need no space for the system's lower bar. The library's provider measures a
 * screen where it is at the moment: a rising modal would get the space for the status bar late, and jump.
 */
function AboveTabBar({ withBar, children }: { withBar: boolean; children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const above = useMemo(() => (insets.bottom > 0 ? { ...insets, bottom: 0 } : insets), [insets]);
  return <SafeAreaInsetsContext value={withBar ? above : insets}>{children}</SafeAreaInsetsContext>;
}

const Tabs = observer(function Tabs({ wrap }: { wrap: WrapScreen }) {
  const { stacks, currentStack, hasTabs } = navigationTree;
  const top = currentStack?.top;
  // A selected tab that is not drawn yet keeps the bar.
  const withBar = Boolean(hasTabs && (!top || top.options.bottomTabsVisible));
  return (
    <>
      {withBar ? <TabBar /> : null}
      <View style={styles.fill}>
        <AboveTabBar withBar={withBar}>
          {stacks.map((stack) => (
            <View
              key={stack.key}
              // Else React Native would add or drop this native view as tabs change, and move its lists.
              collapsable={false}
              {...inert(stack !== currentStack)}
              style={[StyleSheet.absoluteFill, stack !== currentStack && styles.hiddenTab]}
            >
              <StackView stack={stack} wrap={wrap} />
            </View>
          ))}
        </AboveTabBar>
      </View>
    </>
  );
});

const SystemBar = observer(function SystemBar() {
  // The top screen or sheet that names a colour decides: a sheet that darkens the page darkens the bar, too.
  const named = navigationTree.visible.findLast(({ options }) => options.statusBar);
  const { backgroundColor, style } = named?.options.statusBar ?? {};
  return (
    <StatusBar
      backgroundColor={backgroundColor}
      barStyle={style === 'light' ? 'light-content' : 'dark-content'}
    />
  );
});

const covers = (layer: Layer) =>
  layer instanceof Stack ? Boolean(layer.top) : layer.motion !== 'leave' && !layer.options.besideScreen;

/** A covered screen keeps its views, and would keep its keyboard. This runs before the next screen is drawn. */
const hideKeyboardWithScreen = () =>
  reaction(
    () => navigationTree.visible[0],
    () => Keyboard.dismiss(),
  );

function notePress() {
  navigationTree.notePress();
  return false;
}

/** Draws the whole navigation tree. `wrap` puts a screen's component into what surrounds every screen. */
export const NavigationHost = observer(function NavigationHost({ wrap }: { wrap: WrapScreen }) {
  useEffect(() => {
    navigationTree.drawn = true;
    return listenToSystemBack(() => navigationTree.handleBack());
  }, []);
  useEffect(hideKeyboardWithScreen, []);
  const { layers, opening, currentStack } = navigationTree;
  const top = layers.findLastIndex(covers);
  return (
    <View style={styles.fill} onStartShouldSetResponderCapture={notePress}>
      <SystemBar />
      <LayerView style={styles.root} beneath={top >= 0} holdsFocus={top < 0} screen={currentStack?.top}>
        <Tabs wrap={wrap} />
      </LayerView>
      {layers.map((layer, index) => (
        <LayerView
          key={layer.key}
          style={StyleSheet.absoluteFill}
          beneath={index < top}
          holdsFocus={index === top}
          screen={layer instanceof Stack ? layer.top : layer}
        >
          {layer instanceof Stack ? (
            <StackView stack={layer} wrap={wrap} />
          ) : (
            <ScreenFrame component={layer} covered={false} View={viewOf(layer.name, wrap)} overlay />
          )}
        </LayerView>
      ))}
      {opening > 0 ? <Opening /> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  /** The tab bar comes first in the page: behind an endless list the Tab key would never reach it. */
  root: { flex: 1, overflow: 'hidden', flexDirection: 'column-reverse' },
  hiddenTab: { ...hidden, pointerEvents: 'none' },
});
