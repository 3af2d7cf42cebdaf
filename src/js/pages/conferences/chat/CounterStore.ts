import { action, makeObservable, observable } from 'mobx';
import { type Debounced, debounce } from '@/utils/debounce';

/** A count with a debounced value for display. */
export class CounterStore {
  count: number;
  debounceCount: number;
  private show: Debounced<[number]>;

  constructor({ count, delay }: { count: number; delay: number }) {
    this.count = count;
    this.debounceCount = count;
    this.show = debounce((rested) => this.setDebounceCount(rested), delay);
    makeObservable(this, {
      count: observable,
      debounceCount: observable,
      setCount: action,
      setDebounceCount: action,
      clear: action,
    });
  }

  setCount(count: number) {
    this.count = count;
    this.show(count);
  }

  setDebounceCount(count: number) {
    this.debounceCount = count;
  }

  clear() {
    this.show.cancel();
    this.count = 0;
    this.debounceCount = 0;
  }
}
