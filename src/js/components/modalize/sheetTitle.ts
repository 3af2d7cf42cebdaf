import { createContext } from 'react';

/** The id under which a sheet's heading gives the sheet its name. */
export const SheetTitleContext = createContext<string | undefined>(undefined);
