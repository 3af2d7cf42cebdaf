import { createContext } from 'react';
import type { EavModel } from '@/eav/model';

/** The record of the card that contains the view. On a bid's card it is the bid. */
export const BidCardDetailContext = createContext<EavModel | undefined>(undefined);
