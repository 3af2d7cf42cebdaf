import { action, makeObservable, observable } from 'mobx';

interface Tag {
  text?: string;
  /** `BLACK_0_04` when absent. */
  backgroundColor?: string;
  /** `BLACK` when absent. */
  textColor?: string;
}

/** A small label; its text can change, its colours never do. */
export class ColorfulTagModel {
  text?: string;
  readonly backgroundColor?: string;
  readonly textColor?: string;

  constructor({ text, backgroundColor, textColor }: Tag) {
    this.text = text;
    this.backgroundColor = backgroundColor;
    this.textColor = textColor;
    makeObservable(this, { text: observable, setText: action, clear: action });
  }

  setText(text: string | undefined) {
    this.text = text;
  }

  clear() {
    this.text = undefined;
  }
}
