/*
 * Stores a status as its id and finds the rest in the field's list of statuses or in its
 * application. Values enter through sample or from the platform's own code, never through keep,
 * which refuses every request.
 */
import type { Application } from '../application';
import type { Field } from '../template';
import { type FieldType, Wrong } from './fieldType';

export interface Status {
  id: number;
  title: string;
  alias: string;
  color_id: number;
  color: string;
  bg_color: string;
  /** Whether the filter "all finished" finds the status, and "all open" does not. */
  closed?: boolean;
  is_manual?: boolean;
}

/**
 * The methods below cast their field to this type, so every field of type status must carry its
 * statuses and application.
 */
export interface StatusField extends Field {
  statuses: readonly Status[];
  application: Application;
}

/** The platform sets statuses itself, so they cannot be sent. */
export const status: FieldType<number> = {
  keep() {
    throw new Wrong('Статус нельзя изменить напрямую.');
  },
  sample(plain, field) {
    const found = (field as StatusField).statuses.find(({ id, alias }) => id === plain || alias === plain);
    if (!found) throw new Error(`${field.external_id} has no status ${plain}`);
    return found.id;
  },
  show: (id, field) => (field as StatusField).application.status(id),
  meets(id, wanted, field) {
    // A filter is either a status id or an object with a special word. A status without "closed"
    // counts as open, and a word other than "closed" or "open" finds nothing.
    const special = (wanted as { special?: string } | null)?.special;
    if (!special) return id === wanted;
    const closed = Boolean((field as StatusField).statuses.find((one) => one.id === id)?.closed);
    return special === 'closed' ? closed : special === 'open' && !closed;
  },
  order: (id) => id,
  text: (id, field) => (field as StatusField).statuses.find((one) => one.id === id)?.title ?? '',
};
