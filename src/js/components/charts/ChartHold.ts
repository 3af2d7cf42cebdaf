import { debounceHof } from '@/utils/debounce';

export interface HoldListeners {
  /** A finger has stayed on the chart. */
  onDebouncedActivated?: () => void;
  /** The finger has gone, or the chart has. */
  onDebouncedDeactivated?: () => void;
}

/** Distinguishes a hold on a chart from a swipe that scrolls the page. */
export class ChartHold {
  isHeld = false;
  private readonly hold = debounceHof(() => this.tell(true), 'CHART_ACTIVATED');
  private readonly letGo = debounceHof(() => this.tell(false), 'CHART_ACTIVATED');

  constructor(public listeners: HoldListeners) {}

  activate() {
    this.letGo.cancel();
    this.hold();
  }

  deactivate() {
    // A late hold would stop a scroll that has begun.
    this.hold.cancel();
    if (this.isHeld) this.letGo();
  }

  dispose() {
    this.deactivate();
    this.letGo.flush();
  }

  private tell(isHeld: boolean) {
    this.isHeld = isHeld;
    (isHeld ? this.listeners.onDebouncedActivated : this.listeners.onDebouncedDeactivated)?.();
  }
}
