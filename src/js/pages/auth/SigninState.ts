import { action, makeObservable, observable } from 'mobx';
import type { LayoutChangeEvent } from 'react-native';
import { DEFAULT_SWIPER_ITEMS } from './texts';

interface SafeArea {
  top: number;
  bottom: number;
}

/** The layout of one sign-in screen. */
export class SigninState {
  activeIndex = 0;
  space = 1;
  spaceTop = 1;
  safeAreaBottom = 0;
  safeAreaTop = 0;
  isConfidenceSelected = true;
  readonly swiperItems = DEFAULT_SWIPER_ITEMS;

  constructor() {
    makeObservable(this, {
      activeIndex: observable,
      space: observable,
      spaceTop: observable,
      safeAreaBottom: observable,
      safeAreaTop: observable,
      isConfidenceSelected: observable,
      setActiveIndex: action.bound,
      setSpaceByNativeEvent: action.bound,
      setSpaceTopByNativeEvent: action.bound,
      setSafeAreaBottom: action.bound,
      setSafeAreaTop: action.bound,
      setSafeArea: action.bound,
      toggleIsConfidenceSelected: action.bound,
    });
  }

  setActiveIndex(index: number) {
    this.activeIndex = index;
  }

  /** Only the first layout counts, since the keyboard changes the later ones. */
  setSpaceByNativeEvent({ nativeEvent }: LayoutChangeEvent) {
    if (this.space === 1) this.space = nativeEvent.layout.height + this.safeAreaBottom;
  }

  setSpaceTopByNativeEvent({ nativeEvent }: LayoutChangeEvent) {
    if (this.spaceTop === 1) this.spaceTop = nativeEvent.layout.height + this.safeAreaTop;
  }

  setSafeAreaBottom(value: number) {
    this.safeAreaBottom = value;
  }

  setSafeAreaTop(value: number) {
    this.safeAreaTop = value;
  }

  setSafeArea({ bottom, top }: SafeArea) {
    this.setSafeAreaBottom(bottom);
    this.setSafeAreaTop(top);
  }

  toggleIsConfidenceSelected() {
    this.isConfidenceSelected = !this.isConfidenceSelected;
  }
}
