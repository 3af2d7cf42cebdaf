/** Maps the offset range `from` to the value range `to`, clamped at both ends. */
export interface Span {
  readonly from: readonly [number, number];
  readonly to: readonly [number, number];
}

export interface Following {
  opacity?: Span;
  translateY?: Span;
}

function along({ from: [start, end], to: [first, last] }: Span, offset: number) {
  'worklet';
  if (offset <= start) return first;
  return offset >= end ? last : first + ((last - first) * (offset - start)) / (end - start);
}

/** The style of a view that follows the scrolling, at this offset. */
export function placeAt({ opacity, translateY }: Following, offset: number) {
  'worklet';
  return {
    opacity: opacity ? along(opacity, offset) : 1,
    translateY: translateY ? along(translateY, offset) : 0,
  };
}
