/**
 * What the applications' lists and card sections import from cards. Card screens import the rest from its
 * folders, such as `source` (`useEavCardDetail`, card stores) and `shell` (`EavPageModelDetailWrapper`). The
 * shell does not import the sections: they register themselves with `registerCardSections`.
 */

export * from '@/eav/tags';
export * from './banners';
export * from './menu';
