import { use, useMemo } from 'react';
import type { AbstractFilterFormController, TextValue } from '@/eav/forms';
import { EavPageContext } from '@/eav/navigation';
import { TextDraft } from './TextDraft';

/** The draft of one row of a field. An edit page shows at once whether there is something to save. */
export function useTextDraft(field: AbstractFilterFormController, row: TextValue): TextDraft {
  const isLive = use(EavPageContext).page === 'edit';
  return useMemo(() => new TextDraft(row, () => field.required, isLive), [row, field, isLive]);
}
