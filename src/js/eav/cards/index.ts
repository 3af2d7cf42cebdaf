/**
 * What the sections of a card and lists take from cards. Screens of cards take the rest from the folders' own doors:
 * `source` (`useEavCardDetail`, card stores), `shell` (`EavPageModelDetailWrapper`), `fields` (`BlockFlatFieldViewer`),
 * `headers`. Sections never import `shell`: it imports them.
 */
export * from './banners';
export * from './menu';
export * from './tags';
