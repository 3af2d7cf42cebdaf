/**
 * What the sections of a card and lists take from cards. Screens of cards take the rest from the folders' own doors:
 * `source` (`useEavCardDetail`, card stores), `shell` (`EavPageModelDetailWrapper`), `fields` (`BlockFlatFieldViewer`),
 * `headers`. The sections say what they are with `registerCardSections`; the shell knows them only from there.
 */

export * from '@/eav/tags';
export * from './banners';
export * from './menu';
