import { action, computed, makeObservable } from 'mobx';
import type { StyleProp, TextStyle } from 'react-native';
import { DateInputModel, TimeInputModel } from '@/components/maskedInput';
import type { TimeStore } from '@/utils/time';

interface Options {
  timeStore: TimeStore;
  /** Shown before the row. */
  Left?: { text: string; style?: StyleProp<TextStyle> };
  placeholder: string;
}

/** A point in time with separate inputs for the day and the time of day. */
export class DateTimePickerModel {
  readonly timeStore: TimeStore;
  readonly dateModel: DateInputModel;
  readonly timeModel: TimeInputModel;
  readonly Left: Options['Left'];
  readonly placeholder: string;

  constructor({ timeStore, Left, placeholder }: Options) {
    this.timeStore = timeStore;
    this.dateModel = new DateInputModel({ timeStore });
    this.timeModel = new TimeInputModel({ timeStore });
    this.Left = Left;
    this.placeholder = placeholder;
    makeObservable(this, {
      isEmpty: computed,
      isFocused: computed,
      focus: action.bound,
      focusTime: action.bound,
      unFocus: action.bound,
      clear: action.bound,
    });
  }

  get isEmpty() {
    return this.timeStore.isEmpty;
  }

  get isFocused() {
    return this.dateModel.isFocused || this.timeModel.isFocused;
  }

  focus() {
    this.dateModel.focus();
  }

  focusTime() {
    this.timeModel.focus();
  }

  unFocus() {
    this.dateModel.unFocus();
    this.timeModel.unFocus();
  }

  clear() {
    this.timeStore.clear();
    this.timeModel.clear();
    this.dateModel.clear();
  }
}
