import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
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
          <View
            key={stack.key}
            aria-hidden={stack !== currentStack}
            style={[StyleSheet.absoluteFill, stack !== currentStack && styles.hiddenTab]}
          >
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

const isToast = (layer: Layer) => !(layer instanceof Stack) && Boolean(layer.options.outlivesRoot);
const isLeaving = (layer: Layer) => (layer instanceof Stack ? !layer.top : layer.motion === 'leave');

/** Draws the whole navigation tree. `wrap` puts a screen's component into what surrounds every screen. */
export const NavigationHost = observer(function NavigationHost({ wrap }: { wrap: WrapScreen }) {
  useEffect(() => {
    navigationTree.drawn = true;
    return listenToSystemBack(() => navigationTree.handleBack());
  }, []);
  const { layers, opening } = navigationTree;
  // A toast covers nothing.
  const top = layers.findLastIndex((layer) => !isToast(layer) && !isLeaving(layer));
  return (
    <View style={styles.fill}>
      <SystemBar />
      <LayerView style={styles.fill} beneath={top >= 0}>
        <Tabs wrap={wrap} />
      </LayerView>
      {layers.map((layer, index) => (
        <LayerView
          key={layer.key}
          style={StyleSheet.absoluteFill}
          beneath={index < top}
          takesFocus={!isToast(layer)}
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
  hiddenTab: { ...hidden, pointerEvents: 'none' },
});
