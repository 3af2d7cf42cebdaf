import { action, makeObservable, observable } from 'mobx';
import type { EavModel } from '@/eav/model';

/** The field that holds the documents on the checklist. */
export const DOCUMENTS_FIELD = 'lawDocsMustHave';

/** Each field contains the documents with its mark. The marks are shown in this order. */
export const MARK_FIELDS = [
  { id: 'lawDocsAvailable', title: 'В наличии' },
  { id: 'lawDocsTakeForDeal', title: 'Взять на сделку' },
  { id: 'lawDocsSubmitMFC', title: 'Сдать в MФЦ' },
] as const;

export type MarkField = (typeof MARK_FIELDS)[number]['id'];
export type ChecklistField = typeof DOCUMENTS_FIELD | MarkField;

export const CHECKLIST_FIELDS: readonly ChecklistField[] = [
  DOCUMENTS_FIELD,
  ...MARK_FIELDS.map(({ id }) => id),
];

/** The ids of the documents in each field. */
export type HeldDocuments = Readonly<Record<ChecklistField, readonly number[]>>;

/** The documents of a record. Undefined if the record lacks one of the fields. */
export function readHeldDocuments(model: EavModel): HeldDocuments | undefined {
  const entries = CHECKLIST_FIELDS.flatMap((id) => {
    const values = model.getField(id)?.getValues<'relation'>();
    return values ? [[id, values.map(({ value }) => value.id)]] : [];
  });
  return entries.length === CHECKLIST_FIELDS.length ? Object.fromEntries(entries) : undefined;
}

/** A document that the platform's plugin offers. */
export interface DocumentEntry {
  id: number;
  title?: string;
}

export interface Mark {
  external_id: MarkField;
  title: string;
  value: boolean;
}

/** A document with its marks. The checklist contains the same objects as the list of all rows. */
export class DocumentRow {
  readonly relation_id: number;
  readonly title: string | undefined;
  documentEmitters: readonly Mark[];

  constructor({ id, title }: DocumentEntry, isMarked: (field: MarkField) => boolean) {
    this.relation_id = id;
    this.title = title;
    this.documentEmitters = MARK_FIELDS.map(({ id, title }) => ({
      external_id: id,
      title,
      value: isMarked(id),
    }));
    makeObservable(this, { documentEmitters: observable.ref, setEmitters: action });
  }

  get setMarks(): Mark[] {
    return this.documentEmitters.filter(({ value }) => value);
  }

  hasMark(field: MarkField): boolean {
    return this.setMarks.some(({ external_id }) => external_id === field);
  }

  /** Sets exactly the marks of these fields. */
  setEmitters(fields: ReadonlySet<string>) {
    this.documentEmitters = this.documentEmitters.map((mark) => ({
      ...mark,
      value: fields.has(mark.external_id),
    }));
  }

  clearEmitters() {
    this.setEmitters(new Set());
  }
}
