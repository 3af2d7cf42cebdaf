/** Brings an event's name into the shape that the analytics service takes. */
export class AnalyticsEventBuilder {
  static readonly MAX_COUNT = 39;
  static readonly MIN_CHART_TO_PART = 2;

  string: string;

  constructor({ string }: { string: string }) {
    this.string = string;
  }

  /** Shortens the words from the first on, each down to two characters, until the name is short enough. */
  reduceString() {
    const { MAX_COUNT, MIN_CHART_TO_PART } = AnalyticsEventBuilder;
    let excess = Math.max(0, this.string.length - MAX_COUNT);
    const shorten = (part: string) => {
      const cut = Math.min(excess, Math.max(0, part.length - MIN_CHART_TO_PART));
      excess -= cut;
      return part.slice(0, part.length - cut);
    };
    this.string = this.string.split('_').map(shorten).join('_');
    return this;
  }

  formatEventString() {
    this.string = this.string.replaceAll('-', '_');
    return this;
  }

  build() {
    return this.string;
  }
}
