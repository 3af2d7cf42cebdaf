import { action, computed, makeObservable, observable } from 'mobx';
import { mergeOptions } from './mergeOptions';
import { screenModule } from './screens';
import type { ComponentLayout, ScreenOptions } from './types';

/** Which way a screen moves now; when nothing moves it rests, seen or covered. */
export type Motion = 'enter' | 'leave' | 'cover' | 'uncover' | 'none';

let made = 0;

/** One component on the screen or beneath it. */
export class ShownComponent {
  /** Tells a component from an earlier one with the same fixed id. */
  readonly key = ++made;
  readonly id: string;
  readonly name: string;
  readonly passProps: object;
  motion: Motion = 'none';
  mounted = false;
  private merged: ScreenOptions;

  constructor(layout: ComponentLayout, defaults: ScreenOptions) {
    this.id = layout.id ?? `${layout.name}-${++made}`;
    this.name = layout.name;
    this.passProps = layout.passProps ?? {};
    this.merged = mergeOptions(mergeOptions(defaults, screenModule(layout.name).options), layout.options);
    makeObservable<this, 'merged'>(this, {
      motion: observable,
      mounted: observable,
      merged: observable.ref,
      options: computed,
      move: action.bound,
      setMounted: action.bound,
      merge: action,
    });
  }

  get options() {
    return this.merged;
  }

  /** Whether the component hides what lies beneath it. */
  get opaque() {
    return this.merged.backgroundColor !== 'transparent';
  }

  move(motion: Motion) {
    this.motion = motion;
  }

  /** Ends an animation, unless another one has begun since. */
  rest(after: Motion) {
    if (this.motion === after) this.move('none');
  }

  setMounted(mounted: boolean) {
    this.mounted = mounted;
  }

  merge(options: ScreenOptions) {
    this.merged = mergeOptions(this.merged, options);
  }
}

/** Screens over one another; all stay mounted, only the top one is seen. */
export class Stack {
  readonly key = ++made;
  readonly id: string;
  components: ShownComponent[];
  /** Options for the root screen of a tab that is not drawn yet. `attach` hands them over. */
  private waiting: ScreenOptions;

  constructor(components: ShownComponent[], id = `stack-${++made}`, waiting: ScreenOptions = {}) {
    this.id = id;
    this.components = components;
    this.waiting = waiting;
    makeObservable<this, 'waiting'>(this, {
      components: observable.shallow,
      waiting: observable.ref,
      top: computed,
      rootOptions: computed,
      mergeRootOptions: action,
      attach: action,
    });
  }

  get rootOptions(): ScreenOptions {
    return this.components[0]?.options ?? this.waiting;
  }

  mergeRootOptions(options: ScreenOptions) {
    const root = this.components[0];
    if (root) root.merge(options);
    else this.waiting = mergeOptions(this.waiting, options);
  }

  /** Adds the tab's own screens beneath those that were opened on it before. */
  attach(components: ShownComponent[]) {
    components[0]?.merge(this.waiting);
    this.components = [...components, ...this.components];
  }

  get top(): ShownComponent | undefined {
    return this.components.findLast((component) => component.motion !== 'leave');
  }

  holds(componentId: string) {
    return this.id === componentId || this.components.some(({ id }) => id === componentId);
  }
}
