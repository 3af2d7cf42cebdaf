import { createContext, type RefObject, useContext } from 'react';
import type { EavListCellModel } from './EavListCellModel';

/**
 * The record that a cell shows. Cells are recycled while scrolling: only the parts that read this context re-render,
 * not the pressable frame or the buttons.
 */
export const CellModelContext = createContext<EavListCellModel | undefined>(undefined);

export const useCellModel = () => useContext(CellModelContext)!;

/** The model of the surrounding cell, for code that needs it only after a press. */
export const CurrentCellContext = createContext<RefObject<EavListCellModel | undefined>>({
  current: undefined,
});
