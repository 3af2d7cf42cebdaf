import { StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

/** A native view, not one of the components that draw it. */
export type NativeView = ReactTestInstance & { type: string };

export const isNative = (node: ReactTestInstance): node is NativeView => typeof node.type === 'string';

export const textOf = (node: ReactTestInstance | string): string =>
  typeof node === 'string' ? node : node.children.map(textOf).join('');

type Style = Partial<Record<keyof ViewStyle, unknown>>;

export const styleOf = ({ props }: NativeView): Style => StyleSheet.flatten((props as ViewProps).style) ?? {};

const touchRule = (view: NativeView | undefined) =>
  view?.props.pointerEvents ?? (view && styleOf(view).pointerEvents);

/** Android's other views take touches whatever `pointerEvents` says (TouchTargetHelper.kt). */
const heedsTouchRules = ({ type }: NativeView) => /^(View|RCTScrollView|RNSVG.+)$/.test(type);

function holderOf({ parent }: ReactTestInstance): NativeView | undefined {
  return !parent || isNative(parent) ? (parent ?? undefined) : holderOf(parent);
}

/** Rules for native views that a phone handles in another way than a browser, each with its source. */
const RULES: Record<string, (view: NativeView, style: Style) => unknown> = {
  'HTML element': ({ type }) => /^[a-z]/.test(type),
  'Ignores `pointerEvents` on Android': (view) => !heedsTouchRules(view) && touchRule(view),
  'Takes the touches on Android that its holder lets pass': (view, { position }) =>
    !heedsTouchRules(view) && position === 'absolute' && touchRule(holderOf(view)) === 'box-none',
  // ViewShadowNode.cpp: a view that shows nothing is left out.
  'Meant to take touches, and collapses': ({ type, props, children }, { position, ...style }) =>
    type === 'View' &&
    position === 'absolute' &&
    children.length === 0 &&
    props.collapsable !== false &&
    Object.keys(style).every((name) => /^(inset|top|bottom|left|right|width|height|margin.*)$/.test(name)),
  // VirtualizedList.js: Android 13 and later freeze on two nested views like this.
  'Turned along one axis on Android': (_, { transform }) =>
    Array.isArray(transform) && transform.some((part) => part.scaleY < 0 || part.scaleX < 0),
  // ReactFontManager and TextAttributeProps.kt: by default texts grow with the system's font size.
  "Grows with the system's font size": ({ type, props }) =>
    /^Text(Input)?$/.test(type) && props.allowFontScaling !== false,
  // ScrollView.js: while the keyboard is open, the first touch only closes it.
  'A strip that answers the first touch by hiding the keyboard': ({ props }) =>
    props.horizontal && !['handled', 'always'].includes(props.keyboardShouldPersistTaps),
  // ReactAccessibilityDelegate.kt: a view with the style "contents" cannot name the button around it.
  'Button without a name': (view) =>
    view.props.role === 'button' &&
    view.props.accessible !== false &&
    !textOf(view) &&
    view.findAll(({ props }) => props['aria-label'] ?? props.accessibilityLabel).length === 0,
};

export function faultsOf(view: NativeView): string[] {
  const style = styleOf(view);
  return Object.entries(RULES)
    .filter(([, applies]) => applies(view, style))
    .map(([name]) => `${name}: <${view.type}> ${textOf(view).slice(0, 40)} ${JSON.stringify(style)}`);
}
