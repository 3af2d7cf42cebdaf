import { action, computed, makeObservable, observable } from 'mobx';

export interface SwiperOptions {
  currentPage?: number;
  dataLength?: number;
  /** The first page follows the last. */
  isLooped?: boolean;
}

/** Which of several pages is shown. */
export class AbstractSwiper {
  currentPage = 0;
  dataLength = 0;
  isLooped: boolean;

  constructor({ currentPage, dataLength, isLooped = false }: SwiperOptions = {}) {
    this.isLooped = isLooped;
    makeObservable(this, {
      currentPage: observable,
      dataLength: observable,
      isLooped: observable,
      isStart: computed,
      isEnd: computed,
      setCurrentPage: action,
      setDataLength: action,
    });
    this.setCurrentPage(currentPage);
    this.setDataLength(dataLength);
  }

  get isStart(): boolean {
    return this.currentPage === 0;
  }

  get isEnd(): boolean {
    return this.dataLength === 0 || this.currentPage === this.dataLength - 1;
  }

  /** There is no upper limit, since the pages may be added later. */
  setCurrentPage(page = 0) {
    this.currentPage = Math.max(page, 0);
  }

  setDataLength(length = 0) {
    this.dataLength = Math.max(length, 0);
  }

  nextPage() {
    if (!this.isEnd) this.setCurrentPage(this.currentPage + 1);
    else if (this.isLooped || this.dataLength === 0) this.setCurrentPage(0);
  }

  prevPage() {
    if (this.dataLength === 0) return;
    if (!this.isStart) this.setCurrentPage(this.currentPage - 1);
    else if (this.isLooped) this.setCurrentPage(this.dataLength - 1);
  }

  toPage(page: number) {
    this.setCurrentPage(Math.min(page, this.dataLength - 1));
  }
}

/** The pages of a `ModelPagerView`: no swiping, no looping. */
export class ReanimatedNonScrollSwiperModel extends AbstractSwiper {
  constructor({ currentPage, dataLength }: Omit<SwiperOptions, 'isLooped'> = {}) {
    super({ currentPage, dataLength });
  }
}
