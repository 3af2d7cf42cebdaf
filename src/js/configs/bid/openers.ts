import type { EAVInitApplicationData, EavModel } from '@/eav/model';
import type { CardPage } from '@/eav/records';
import type { Entity } from '@/eav/requests';
import { NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import type { ContactResult } from './results/ContactResult';

export interface BidRejectInputs {
  /** The init data of bids. Their template has the fields for the reason. */
  initData: EAVInitApplicationData;
  /** When this resolves, the sheet closes. If it rejects, the sheet stays open for another attempt. */
  onReasonEntity: (entity: Entity) => Promise<void>;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    BidRejectModalizes: BidRejectInputs;
    BidAddContactResult: BidAddResultInputs;
    BidSuccessfulClose: BidSuccessfulCloseInputs;
  }
}

export const toBidRejectModalize = (passProps: BidRejectInputs) =>
  NavigationService.showModalize({ name: NAVIGATION_COMPONENTS.BidRejectModalizes.name, passProps });

export interface BidAddResultInputs {
  bidId: number;
  model: EavModel;
  onNewResultAdded: (result: ContactResult) => void;
}

export const toBidAddResultContract = ({
  componentId,
  passProps,
}: {
  componentId: string;
  passProps: BidAddResultInputs;
}) =>
  NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.BidAddContactResult.name, passProps });

export interface BidSuccessfulCloseInputs {
  cardModel: CardPage;
}

export const toBidSuccessfulClose = (passProps: BidSuccessfulCloseInputs) =>
  NavigationService.showModal({ name: NAVIGATION_COMPONENTS.BidSuccessfulClose.name, passProps });
