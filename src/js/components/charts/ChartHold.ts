import { debounceHof } from '@/utils/debounce';

export interface HoldListeners {
  /** The finger has rested on the chart for a while. */
  onDebouncedActivated?: () => void;
  /** The finger has been lifted, or the chart has been removed. */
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
    // Else the hold would start later, and stop the scrolling that has begun.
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
