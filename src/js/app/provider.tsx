import { Component, type ComponentType, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureRoot } from '@/platform/motion';
import { NavigationProvider } from '@/platform/navigation';
import type { ScreenModule, ScreenProps } from '@/platform/navigation/types';
import { FallbackComponent } from './FallbackComponent';

/** Catches the rendering errors of a screen, so that the other screens stay. */
class ErrorBoundary extends Component<{ children: ReactNode }, { error?: Error }> {
  override state: { error?: Error } = {};

  static getDerivedStateFromError(error: unknown) {
    return { error: error instanceof Error ? error : new Error(String(error)) };
  }

  resetError = () => this.setState({ error: undefined });

  override render() {
    const { error } = this.state;
    return error ? <FallbackComponent error={error} resetError={this.resetError} /> : this.props.children;
  }
}

export const errorBoundaryProvider = (children: ReactNode) => <ErrorBoundary>{children}</ErrorBoundary>;

/** Adds the context and the error screen to a screen, but not the root for gestures. */
export const WithoutGestureHandlerProvider = (Screen: ComponentType<ScreenProps>) =>
  function Provided(props: ScreenProps) {
    return (
      <NavigationProvider value={props.componentId}>
        {errorBoundaryProvider(<Screen {...props} />)}
      </NavigationProvider>
    );
  };

/** Everything that surrounds a screen or sheet. */
export const provider = (Screen: ComponentType<ScreenProps>) => {
  const Inner = WithoutGestureHandlerProvider(Screen);
  return function Provided(props: ScreenProps) {
    return (
      <GestureRoot style={styles.fill}>
        <Inner {...props} />
      </GestureRoot>
    );
  };
};

export const MainBottomTabProvider = provider;

const bareProvider = (Screen: ComponentType<ScreenProps>) =>
  function Bare(props: ScreenProps) {
    return (
      <NavigationProvider value={props.componentId}>
        <Screen {...props} />
      </NavigationProvider>
    );
  };

export const wrapScreen = ({ default: Screen, bare }: ScreenModule) =>
  bare ? bareProvider(Screen) : provider(Screen);

const styles = StyleSheet.create({ fill: { flex: 1 } });
