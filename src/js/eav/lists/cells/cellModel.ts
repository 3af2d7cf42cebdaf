import { createContext, type RefObject, useContext } from 'react';
import type { EavListCellModel } from './EavListCellModel';

/**
 * The record that a cell shows. A list that scrolls hands its cells one record after the other: only the parts that
 * read it here are drawn again, the pressable frame and the buttons are not.
 */
export const CellModelContext = createContext<EavListCellModel | undefined>(undefined);

export const useCellModel = () => useContext(CellModelContext)!;

/** The same for whoever needs it only when something is pressed. */
export const CurrentCellContext = createContext<RefObject<EavListCellModel | undefined>>({
  current: undefined,
});
