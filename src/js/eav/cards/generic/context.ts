import { createContext } from 'react';
import type { CardPageModel } from './CardPageModel';

/** What the generic card gives the views inside it. */
export const eavModelDetailPageContext = createContext<{ pageModel: CardPageModel | undefined } | undefined>(
  undefined,
);
