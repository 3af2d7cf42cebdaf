import { action, autorun, computed, makeObservable, observable } from 'mobx';
import type { ComponentType, ReactNode } from 'react';
import { type EAVInitApplicationData, type EavModel, Status } from '@/eav/model';
import { EavMarkerModel, type SaveSpecificField, StatusColorfulTagModel } from '@/eav/tags';
import { type TabBarOptions, TabBarWithModelModel } from './TabBarWithModelModel';

export interface CardTopBarProps {
  model: AbstractEavCardDetailTopBarModel;
  onEntityUpdate?: SaveSpecificField;
  children?: ReactNode;
}

interface Options {
  /** Draws the model. */
  Component: ComponentType<CardTopBarProps>;
  topBarModelProps?: TabBarOptions;
  cardModel?: EavModel;
  initData?: EAVInitApplicationData;
}

/** A card's top bar: what it shows follows the record and its status. */
export class AbstractEavCardDetailTopBarModel {
  readonly Component: Options['Component'];
  readonly topBarModel: TabBarWithModelModel;
  statusTagModel: StatusColorfulTagModel | undefined = undefined;
  markerModel: EavMarkerModel | undefined = undefined;
  cardModel: EavModel | undefined;
  initData: EAVInitApplicationData | undefined;
  /** The bar's height without the safe area above it. */
  barHeight = 0;

  constructor({ Component, topBarModelProps, cardModel, initData }: Options) {
    this.Component = Component;
    this.topBarModel = new TabBarWithModelModel({ title: '', withSeparator: true, ...topBarModelProps });
    this.cardModel = cardModel;
    this.initData = initData;
    makeObservable<this, 'followRecord'>(this, {
      statusTagModel: observable.ref,
      markerModel: observable.ref,
      cardModel: observable.ref,
      initData: observable.ref,
      barHeight: observable,
      hasStatus: computed,
      setBarHeight: action,
      setCardModel: action,
      setInitData: action,
      followRecord: action,
    });
    autorun(() => this.followRecord(this.cardModel, this.initData, this.cardModel?.status));
  }

  get hasStatus(): boolean {
    return this.statusTagModel !== undefined;
  }

  setBarHeight(height: number) {
    this.barHeight = height;
  }

  setCardModel(cardModel: EavModel) {
    this.cardModel = cardModel;
  }

  setInitData(initData: EAVInitApplicationData) {
    this.initData = initData;
  }

  private followRecord(record?: EavModel, initData?: EAVInitApplicationData, status?: Status) {
    const { topBarModel } = this;
    if (!record || !status?.color) {
      topBarModel.setColors(Status.getDefaultGradientColor());
    } else {
      // Set before the colours, because only a change of these redraws the view.
      topBarModel.setColorTextBadge(status.getBadgeTextColor());
      topBarModel.setColors(status.getGradientColor());
    }
    if (!record || !status) return;
    this.markerModel = new EavMarkerModel({ cardModel: record });
    topBarModel.setSubtitle(record.subtitle);
    topBarModel.setTitle(record.getCardTitle());
    if (record.hasStatus && initData?.statuses.length) {
      this.statusTagModel = new StatusColorfulTagModel({
        currentStatus: status,
        statuses: initData.statuses.map((one) => new Status(one)),
      });
    }
  }
}
