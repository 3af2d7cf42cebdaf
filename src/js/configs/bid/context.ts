import { createContext } from 'react';
import type { EavModel } from '@/eav/model';

/** The record of the card in which a view stands; on a bid's card that is the bid. */
export const BidCardDetailContext = createContext<EavModel | undefined>(undefined);
