import { StripDrag } from './StripDrag';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

/** A strip of four photos, of which two and a half are visible, and a finger. */
function aStrip() {
  const offset = { current: 0 };
  const onDrop = jest.fn();
  const drag = new StripDrag(() => ({
    count: 4,
    itemWidth: 100,
    padding: 0,
    width: 250,
    offset,
    scrollTo() {},
    onDrop,
  }));
  let [at, time] = [0, 0];
  /** The event of the responder system for a finger at `x`. */
  const touch = (x: number) => {
    time += 1;
    const track = {
      touchActive: true,
      currentTimeStamp: time,
      previousPageX: at,
      currentPageX: x,
      previousPageY: 0,
      currentPageY: 0,
    };
    at = x;
    return {
      nativeEvent: { touches: [track] },
      touchHistory: {
        numberActiveTouches: 1,
        indexOfSingleActiveTouch: 0,
        mostRecentTimeStamp: time,
        touchBank: [track],
      },
    } as never;
  };
  return {
    drag,
    offset,
    onDrop,
    /** Holds the photo at an index and drags it by a distance. */
    carry(from: number, by: number) {
      drag.start(from);
      at = 0;
      drag.handlers.onResponderGrant?.(touch(0));
      drag.letGo();
      jest.advanceTimersByTime(0);
      drag.handlers.onResponderMove?.(touch(by));
    },
    lift: () => drag.handlers.onResponderRelease?.(touch(at)),
  };
}

test.each([
  { from: 0, by: 120, drops: [[0, 1]] },
  { from: 1, by: -300, drops: [[1, 0]] },
  { from: 1, by: 900, drops: [[1, 3]] },
  { from: 1, by: 40, drops: [] },
])('a photo carried from $from by $by', ({ from, by, drops }) => {
  const { carry, lift, drag, onDrop } = aStrip();
  carry(from, by);
  lift();
  expect([onDrop.mock.calls, drag.from]).toEqual([drops, undefined]);
});

test('a photo held at the edge takes the strip along to its end, and what is lifted stands still', () => {
  const { carry, lift, offset, onDrop } = aStrip();
  carry(0, 200);
  jest.advanceTimersByTime(1000);
  expect(offset.current).toBe(150);
  lift();
  expect(onDrop).toHaveBeenCalledWith(0, 3);
  jest.advanceTimersByTime(1000);
  expect(jest.getTimerCount()).toBe(0);
});

test('a photo that is held and let go is carried no longer, also after another one was', () => {
  const { carry, lift, drag, offset } = aStrip();
  carry(0, 120);
  lift();
  drag.start(2);
  jest.advanceTimersByTime(1000);
  // The photo is at the edge, but was not dragged there.
  expect(offset.current).toBe(0);
  drag.letGo();
  jest.advanceTimersByTime(0);
  expect(drag.from).toBeUndefined();
});
