import { use, useMemo } from 'react';
import type { AbstractFilterFormController, TextValue } from '@/eav/forms';
import { EavPageContext } from '@/eav/navigation';
import { TextDraft } from './TextDraft';

/** The draft of one row of a field. On an edit page each key updates the row, for the save button. */
export function useTextDraft(field: AbstractFilterFormController, row: TextValue): TextDraft {
  const isLive = use(EavPageContext).page === 'edit';
  return useMemo(() => new TextDraft(row, () => field.required, isLive), [row, field, isLive]);
}
