import type { ReactElement } from 'react';

/**
 * Lies over the map with the sheet in it: a touch beside the sheet is the map's. Inside the sheet a swipe to the side stays
 * with the photos, and a drag is no press.
 */
export function SheetRoot(props: { children: ReactElement }): ReactElement;
