import { cardInformation } from '@/eav/cards/source';
import type { EAVInitApplicationData, EavModel, Status } from '@/eav/model';
import { EavMarkerModel } from '@/eav/tags';
import type { InformationParam } from '@/services/sheets';

/** What the models of a card's header and footer are made of. */
export interface CardParts {
  cardModel: EavModel;
  initData: EAVInitApplicationData;
}

/** What is between a card's top bar and its fields. */
export class AbstractEavModelHeader {
  readonly status: Status;
  readonly id: number;
  readonly editable: boolean;
  readonly cardInformation: readonly InformationParam[];
  readonly markerModel: EavMarkerModel;

  constructor({ cardModel, editable = cardModel.editable }: CardParts & { editable?: boolean }) {
    this.status = cardModel.status;
    this.id = cardModel.id;
    this.editable = editable;
    this.cardInformation = cardInformation(cardModel);
    this.markerModel = new EavMarkerModel({ cardModel });
  }
}

/** What is after a card's fields. Applications add what their view needs. */
export class AbstractEavModelFooter {}
