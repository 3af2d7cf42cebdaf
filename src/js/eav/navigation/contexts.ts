import { createContext } from 'react';
import type { EavModel } from '@/eav/model';

/** Tells the field views of a page what kind of page they are on. */
export interface EavPage {
  page: 'view' | 'edit' | 'filter' | 'users';
  /** Lets the filter page count its results again; the values are empty after clearing. */
  onUpdate?: (change: { external_id: string; values?: unknown[] }) => void;
}

export const EavPageContext = createContext<EavPage>({ page: 'view' });

/**
 * What a card page gives the views inside it; outside a card there is none. The card's shell adds the rest:
 *
 *   declare module '@/eav/navigation/contexts' { interface CardPageContext { barHeight: number } }
 */
export interface CardPageContext {
  cardInitData?: EavModel;
}

export const EavPageModelDetailWrapperContext = createContext<CardPageContext | undefined>(undefined);
