import { createContext } from 'react';
import type { EditedGroup } from '@/eav/navigation';

/** How a row of the edit page opens its fields. */
export const editPageContext = createContext<{ toEditForms(group: EditedGroup): void }>({ toEditForms() {} });
