import { action, makeObservable, observable } from 'mobx';
import type { ReactNode, RefObject } from 'react';
import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { AppearancePressableProps } from '@/base/appearance';
import { ColorTheme } from '@/theme';

interface BarHandle {
  open(): void;
  close(): void;
}

export interface TabBarOptions {
  title?: ReactNode;
  subtitle?: string;
  titleStyle?: StyleProp<TextStyle>;
  backIconColor?: string;
  withSeparator?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  expanded?: boolean;
  showBack?: boolean;
  rightButtons?: readonly AppearancePressableProps[];
  colors?: BarColors;
}

/** The colours of the bar's background, from top to bottom. */
export type BarColors = readonly [ColorValue, ColorValue, ...ColorValue[]];

/** A top bar whose owner changes it while it is shown. */
export class TabBarWithModelModel {
  readonly ref: RefObject<BarHandle | null> = { current: null };
  title: string;
  subtitle: string;
  readonly titleStyle: TabBarOptions['titleStyle'];
  readonly backIconColor: string;
  readonly withSeparator: boolean;
  readonly contentStyle: TabBarOptions['contentStyle'];
  readonly style: TabBarOptions['style'];
  expanded: boolean;
  readonly showBack: boolean;
  rightButtons: TabBarOptions['rightButtons'];
  colors: BarColors;
  /** The colour of the text in the status tag. */
  colorTextBadge = 'black';

  constructor(options: TabBarOptions) {
    this.title = typeof options.title === 'string' ? options.title : '';
    this.subtitle = options.subtitle ?? '';
    this.titleStyle = options.titleStyle;
    this.backIconColor = options.backIconColor ?? '';
    this.withSeparator = options.withSeparator ?? false;
    this.contentStyle = options.contentStyle;
    this.style = options.style;
    this.expanded = options.expanded ?? true;
    this.showBack = options.showBack ?? false;
    this.rightButtons = options.rightButtons;
    this.colors = options.colors ?? [ColorTheme.WHITE, ColorTheme.WHITE];
    makeObservable(this, {
      title: observable,
      subtitle: observable,
      expanded: observable,
      rightButtons: observable.ref,
      colors: observable.ref,
      setColors: action,
      setColorTextBadge: action,
      setSubtitle: action,
      setTitle: action,
      setRightButtons: action,
    });
  }

  setColors(colors: BarColors) {
    this.colors = colors;
  }

  setColorTextBadge(color: string) {
    this.colorTextBadge = color;
  }

  setSubtitle(subtitle: string) {
    this.subtitle = subtitle;
  }

  setTitle(title: string) {
    this.title = title;
  }

  setRightButtons(rightButtons: TabBarOptions['rightButtons']) {
    this.rightButtons = rightButtons;
  }

  open() {
    this.ref.current?.open();
  }

  close() {
    this.ref.current?.close();
  }
}
