import { StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

/** A view of the phone's system, as opposed to the components that draw it. */
export type NativeView = ReactTestInstance & { type: string };

export const isNative = (node: ReactTestInstance): node is NativeView => typeof node.type === 'string';

export const textOf = (node: ReactTestInstance | string): string =>
  typeof node === 'string' ? node : node.children.map(textOf).join('');

type Style = Partial<Record<keyof ViewStyle, unknown>>;

export const styleOf = ({ props }: NativeView): Style => StyleSheet.flatten((props as ViewProps).style) ?? {};

const touchRule = (view: NativeView | undefined) =>
  view?.props.pointerEvents ?? (view && styleOf(view).pointerEvents);

/** Android's other views are touched wherever they are drawn (TouchTargetHelper.kt). */
const heedsTouchRules = ({ type }: NativeView) => /^(View|RCTScrollView|RNSVG.+)$/.test(type);

function holderOf({ parent }: ReactTestInstance): NativeView | undefined {
  return !parent || isNative(parent) ? (parent ?? undefined) : holderOf(parent);
}

/** Each says of a native view what a phone would make of it, with the source that says so. */
const RULES: Record<string, (view: NativeView, style: Style) => unknown> = {
  'HTML element': ({ type }) => /^[a-z]/.test(type),
  'Ignores `pointerEvents` on Android': (view) => !heedsTouchRules(view) && touchRule(view),
  'Takes the touches on Android that its holder lets pass': (view, { position }) =>
    !heedsTouchRules(view) && position === 'absolute' && touchRule(holderOf(view)) === 'box-none',
  // ViewShadowNode.cpp: no view is made of what shows nothing.
  'Meant to take touches, and collapses': ({ type, props, children }, { position, ...style }) =>
    type === 'View' &&
    position === 'absolute' &&
    children.length === 0 &&
    props.collapsable !== false &&
    Object.keys(style).every((name) => /^(inset|top|bottom|left|right|width|height|margin.*)$/.test(name)),
  // VirtualizedList.js: Android 13 and later freeze on two of them in each other.
  'Turned along one axis on Android': (_, { transform }) =>
    Array.isArray(transform) && transform.some((part) => part.scaleY < 0 || part.scaleX < 0),
  // ReactFontManager and TextAttributeProps.kt: texts grow with the system's setting unless told otherwise.
  "Grows with the system's font size": ({ type, props }) =>
    /^Text(Input)?$/.test(type) && props.allowFontScaling !== false,
  // ScrollView.js: it keeps the first touch to itself while there is a keyboard.
  'A strip that answers the first touch by hiding the keyboard': ({ props }) =>
    props.horizontal && !['handled', 'always'].includes(props.keyboardShouldPersistTaps),
  // ReactAccessibilityDelegate.kt finds no view of the style "contents" to name it by.
  'Button without a name': (view) =>
    view.props.role === 'button' &&
    view.props.accessible !== false &&
    !textOf(view) &&
    view.findAll(({ props }) => props['aria-label'] ?? props.accessibilityLabel).length === 0,
};

/** What is wrong with a native view on a phone. */
export function faultsOf(view: NativeView): string[] {
  const style = styleOf(view);
  return Object.entries(RULES)
    .filter(([, applies]) => applies(view, style))
    .map(([name]) => `${name}: <${view.type}> ${textOf(view).slice(0, 40)} ${JSON.stringify(style)}`);
}
