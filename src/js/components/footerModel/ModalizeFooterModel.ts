import { action, makeObservable, observable } from 'mobx';
import type { ComponentProps } from 'react';
import type { ModalizeFooter } from '@/components/modalize';

type FooterProps = ComponentProps<typeof ModalizeFooter>;

interface Options<Store> extends Pick<FooterProps, 'Left' | 'Right' | 'loading' | 'supportBottomSafeArea'> {
  /** Kept for the owner of the model. Neither the model nor the footer uses it. */
  store?: Store;
}

/** A footer whose texts change while it is shown. */
export class ModalizeFooterModel<Store = unknown> {
  Left: FooterProps['Left'];
  Right: FooterProps['Right'];
  /** Without a text the secondary button is not shown. */
  leftText: string;
  rightText: string;
  loading: boolean;
  readonly supportBottomSafeArea: boolean;
  readonly store: Store | undefined;

  constructor({ Left, Right, loading = false, supportBottomSafeArea = true, store }: Options<Store>) {
    this.Left = Left;
    this.Right = Right;
    this.leftText = Left?.title ?? '';
    this.rightText = Right.title ?? '';
    this.loading = loading;
    this.supportBottomSafeArea = supportBottomSafeArea;
    this.store = store;
    makeObservable(this, {
      Left: observable.ref,
      Right: observable.ref,
      leftText: observable,
      rightText: observable,
      loading: observable,
      setLeftText: action,
      setRightText: action,
      setLoading: action,
    });
  }

  setLeftText(text: string) {
    this.leftText = text;
  }

  setRightText(text: string) {
    this.rightText = text;
  }

  setLoading(loading: boolean) {
    this.loading = loading;
  }
}
