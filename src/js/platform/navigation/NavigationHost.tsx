import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { navigationTree } from './NavigationTree';
import { Opening } from './Opening';
import { hidden, ScreenFrame } from './ScreenFrame';
import type { Stack } from './Shown';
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
      View={viewOf(component.name, wrap)}
    />
  ));
});

const Tabs = observer(function Tabs({ wrap }: { wrap: WrapScreen }) {
  const { stacks, currentStack, hasTabs } = navigationTree;
  const withBar = hasTabs && currentStack?.top?.options.bottomTabsVisible;
  return (
    <>
      <View style={styles.fill}>
        {stacks.map((stack) => (
          <View key={stack.key} style={[StyleSheet.absoluteFill, stack !== currentStack && styles.hiddenTab]}>
            <StackView stack={stack} wrap={wrap} />
          </View>
        ))}
      </View>
      {withBar ? <TabBar /> : null}
    </>
  );
});

const SystemBar = observer(function SystemBar() {
  // A sheet that darkens the page names the colour of the bar above it.
  const named = navigationTree.visible.findLast(({ options }) => options.statusBar);
  const { backgroundColor, style } = named?.options.statusBar ?? {};
  return (
    <StatusBar
      backgroundColor={backgroundColor}
      barStyle={style === 'light' ? 'light-content' : 'dark-content'}
    />
  );
});

/** Draws the whole navigation tree. `wrap` puts a screen's component into what surrounds every screen. */
export const NavigationHost = observer(function NavigationHost({ wrap }: { wrap: WrapScreen }) {
  useEffect(() => {
    navigationTree.drawn = true;
    return listenToSystemBack(() => navigationTree.handleBack());
  }, []);
  const { modals, overlays, opening } = navigationTree;
  // What lies under a sheet or a dialog is not read aloud; a toast covers nothing.
  const topSheet = overlays.findLastIndex(
    ({ options, motion }) => !options.outlivesRoot && motion !== 'leave',
  );
  return (
    <View style={styles.fill}>
      <SystemBar />
      <View style={styles.fill} aria-hidden={topSheet >= 0}>
        <View style={styles.fill} aria-hidden={modals.length > 0}>
          <Tabs wrap={wrap} />
        </View>
        {modals.map((modal, index) => (
          <View
            key={modal.key}
            style={StyleSheet.absoluteFill}
            pointerEvents="box-none"
            aria-hidden={index < modals.length - 1}
          >
            <StackView stack={modal} wrap={wrap} />
          </View>
        ))}
      </View>
      {overlays.map((component, index) => (
        <View
          key={component.key}
          style={StyleSheet.absoluteFill}
          pointerEvents="box-none"
          aria-hidden={index < topSheet && !component.options.outlivesRoot}
        >
          <ScreenFrame component={component} covered={false} View={viewOf(component.name, wrap)} overlay />
        </View>
      ))}
      {opening > 0 ? <Opening /> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  hiddenTab: { ...hidden, pointerEvents: 'none' },
});
