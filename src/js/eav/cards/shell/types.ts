import type { ComponentType, ReactNode, RefObject } from 'react';
import type { AppearancePressableProps } from '@/base/appearance';
import type { FlatList } from '@/base/flatList';
import type { CardPartProps, CardParts } from '@/eav/cards/headers';
import type { RelatedRecords } from '@/eav/cards/menu';
import type { CardDetailStore, EavCardDetailResult } from '@/eav/cards/source';
import type { FieldEntities, FormListRef } from '@/eav/forms';
import type { BlockFlatFieldViewerProps, FieldListAppearance, FormSection } from '@/eav/list-fields-viewer';
import type { EAVInitApplicationData, EavModel, EavRecord } from '@/eav/model';
import type { CardActions } from '@/eav/records';
import type { SaveSpecificField } from '@/eav/tags';
import type { ScrollOffset } from '@/platform/motion/scrolling';

/** The store of the shown card. Some pages have only its blocks. */
export type ShownCardStore = Pick<CardDetailStore, 'blocks'> & Partial<CardDetailStore>;

/** A header or footer; its model is recreated with each record. */
type PartView = ComponentType<CardPartProps<never>>;
type ParsePart = (parts: CardParts) => unknown;

export interface EavPageModelDetailWrapperProps {
  cardInitData?: EavModel;
  initData?: EAVInitApplicationData;
  cardDetailStore?: ShownCardStore;
  model_rights?: EavModel['model_rights'];
  loading?: boolean;
  /** Why the card failed to load; shown in place of the skeleton. */
  failureText?: string;
  retry?: () => void;
  updatingCard?: boolean;
  didChangeValues?: boolean;
  onEntityUpdate?: (entities: FieldEntities) => void;
  onSpecificEntityUpdate?: SaveSpecificField;
  /** Shows the record as an action has left it. */
  setCardInitData?: (record: EavRecord) => void;
  /** Loads the record again, after a new record that refers to it was created. */
  refresh?: () => unknown;
  applyChanges?: () => unknown;
  toInitData?: () => unknown;
  toCardServiceInformation?: () => void;
  toCardInformation?: () => void;
  onSpecificBack?: () => void;
  title?: string;
  cardInfo?: EavCardDetailResult['cardInfo'];
  /** The type of the notification that opened the card. It decides which section opens, too. */
  notificationType?: string;
  listRef?: { current: FormListRef['current'] };

  /** Replaces the list of fields. */
  Content?: ReactNode;
  /** Shown in place of the store's blocks. */
  forcedBlocks?: readonly FormSection[];
  forcedTitles?: BlockFlatFieldViewerProps['titles'];
  filterForm?: BlockFlatFieldViewerProps['filterForm'];
  mainListStyle?: BlockFlatFieldViewerProps['mainListStyle'];
  appearance?: FieldListAppearance;
  /** Drawn under the card's menu. */
  children?: ReactNode;

  /** By default true. */
  hideHeader?: boolean;
  HeaderComponent?: PartView;
  parseHeaderModel?: ParsePart;
  hideFooter?: boolean;
  ListFooterAdditionalComponent?: PartView;
  parseFooterModel?: ParsePart;
  /** Shown instead of the button for the service information. */
  ListFooterComponent?: ReactNode;
  withFooterSeparator?: boolean;

  /** The buttons before those that every card has. */
  rightButtons?: readonly AppearancePressableProps[];
  actionProps?: Partial<CardActions>;
}

type CardValues = Omit<EavPageModelDetailWrapperProps, 'cardInitData'>;

declare module '@/eav/navigation/contexts' {
  interface CardPageContext extends CardValues {
    /** How far the card is scrolled. */
    scrollY?: ScrollOffset;
    /** The list that the top bar lies over. */
    fieldList?: RefObject<FlatList | null>;
    /** How much of the list the top bar covers. */
    barHeight?: number;
    /** Opens the section with this key, if the card has it. */
    selectTab?: (key: string) => void;
    relationModel?: RelatedRecords;
  }
}
