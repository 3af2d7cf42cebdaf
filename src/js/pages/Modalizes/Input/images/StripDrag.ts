import { action, makeObservable, observable } from 'mobx';
import { PanResponder } from 'react-native';

export interface Strip {
  count: number;
  itemWidth: number;
  /** The space before the first item and after the last one. */
  padding: number;
  /** The width of the visible part. */
  width: number;
  /** The scroll position of the strip. */
  offset: { current: number };
  scrollTo(x: number): void;
  onDrop(from: number, to: number): void;
}

const TICK = 16;
/** How far the strip scrolls in each tick while an item is held at its edge. */
const STEP = 8;

const between = (least: number, value: number, most: number) => Math.max(least, Math.min(value, most));

/** Moves an item of a strip after a long press. While the item is held at an edge, the strip scrolls. */
export class StripDrag {
  /** The index of the dragged item. */
  from: number | undefined = undefined;
  /** How far the item was dragged within the strip. */
  private moved = 0;
  private finger = 0;
  private startedAt = 0;
  /** Whether the strip has taken over the touch from the item. */
  private isTaken = false;
  private timer: ReturnType<typeof setInterval> | undefined;

  readonly handlers = PanResponder.create({
    onMoveShouldSetPanResponderCapture: () => this.from !== undefined,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.isTaken = true;
    },
    onPanResponderMove: (_, { dx }) => this.follow(dx),
    onPanResponderRelease: () => this.drop(),
    onPanResponderTerminate: () => this.drop(),
  }).panHandlers;

  constructor(private readonly strip: () => Strip) {
    makeObservable<this, 'moved' | 'follow'>(this, {
      from: observable,
      moved: observable,
      start: action,
      follow: action,
      end: action.bound,
    });
  }

  start(from: number) {
    this.end();
    this.from = from;
    this.startedAt = this.strip().offset.current;
    this.timer = setInterval(() => this.scrollAtEdge(), TICK);
  }

  /** Called when the item loses the touch: the finger was lifted, unless the strip takes the touch over. */
  readonly letGo = () => void setTimeout(() => !this.isTaken && this.end());

  end() {
    clearInterval(this.timer);
    this.from = undefined;
    this.moved = 0;
    this.finger = 0;
    this.isTaken = false;
  }

  /** How far an item is from its place: the dragged one, or one that makes room for it. */
  shiftOf(index: number): number {
    const { from, moved } = this;
    if (from === undefined) return 0;
    if (index === from) return moved;
    const to = this.targetOf(from);
    const { itemWidth } = this.strip();
    if (index > from && index <= to) return -itemWidth;
    return index < from && index >= to ? itemWidth : 0;
  }

  private targetOf(from: number) {
    const { count, itemWidth } = this.strip();
    return between(0, from + Math.round(this.moved / itemWidth), count - 1);
  }

  private follow(finger: number) {
    this.finger = finger;
    this.moved = finger + this.strip().offset.current - this.startedAt;
  }

  private drop() {
    const { from } = this;
    if (from === undefined) return;
    const to = this.targetOf(from);
    this.end();
    if (to !== from) this.strip().onDrop(from, to);
  }

  private scrollAtEdge() {
    if (this.from === undefined || !this.isTaken) return;
    const { count, itemWidth, padding, width, offset, scrollTo } = this.strip();
    const seenAt = padding + this.from * itemWidth + this.finger - this.startedAt;
    const step = seenAt < 0 ? -STEP : seenAt + itemWidth > width ? STEP : 0;
    const end = Math.max(0, count * itemWidth + 2 * padding - width);
    const next = between(0, offset.current + step, end);
    if (next === offset.current) return;
    offset.current = next;
    scrollTo(next);
    this.follow(this.finger);
  }
}
