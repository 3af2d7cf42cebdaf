/*
 * Names the blocks of an object's form and gives each an icon and a title. The enum's values are
 * the keys under which blockTables lists the groups.
 */
import type { IconName } from '@/base/icons';

/** The titled blocks of an object's form, in the order in which they are laid out. */
export enum EObjectRealtyBlockName {
  mainBlocks = 'mainBlocks',
  aboutObj = 'aboutObj',
  aboutLand = 'aboutLand',
  aboutHouse = 'aboutHouse',
  aboutBuilding = 'aboutBuilding',
  aboutDeal = 'aboutDeal',
  media = 'media',
  prices = 'prices',
  more = 'more',
}

/**
 * The Record type demands an entry for each member of the enum, so a new block without an icon and
 * a title does not compile.
 */
export const objectRealtyBlockNameInfo: Readonly<
  Record<EObjectRealtyBlockName, { iconName: IconName; title: string }>
> = {
  mainBlocks: { iconName: 'REPORT', title: 'Основное' },
  aboutObj: { iconName: 'FloorPlan', title: 'Об объекте' },
  aboutLand: { iconName: 'Land', title: 'Об участке' },
  aboutHouse: { iconName: 'House', title: 'О доме' },
  aboutBuilding: { iconName: 'Building', title: 'О здании' },
  aboutDeal: { iconName: 'Deals', title: 'О сделке' },
  media: { iconName: 'Image', title: 'Медиа' },
  prices: { iconName: 'OrderMoney', title: 'Цена и вал' },
  more: { iconName: 'AddRound', title: 'Дополнительно' },
};
