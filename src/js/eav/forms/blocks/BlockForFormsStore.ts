import { action, computed, makeObservable, observable } from 'mobx';
import type { FilterEntry } from '@/eav/model';
import { answerByKey } from '@/utils/answerByKey';
import type { AbstractFilterFormController, SortField } from '../controllers/AbstractFilterFormController';
import type { FieldEntity } from '../entity';
import { type FieldErrors, readFieldError } from './errors';

type BodyPart = FieldEntity | FieldEntity[];

/** The fields of one block of a form, in display order. The block's methods delegate to them. */
export class BlockForFormsStore {
  forms: AbstractFilterFormController[];

  constructor(forms: readonly AbstractFilterFormController[]) {
    this.forms = [...forms];
    makeObservable(this, {
      forms: observable.shallow,
      selectedSize: computed,
      selected: computed,
      getRequirementForms: computed,
      isRequiredFieldsSelected: computed,
      clear: action,
      clearError: action,
      setErrors: action,
      toInitData: action,
      checkRequiredSelected: action,
    });
  }

  get selectedSize(): number {
    return this.forms.reduce((sum, form) => sum + (form.selectedSize ?? form.store?.selectedSize ?? 0), 0);
  }

  get selected(): boolean {
    return this.selectedSize > 0;
  }

  /** The required fields, including those of groups. */
  get getRequirementForms(): AbstractFilterFormController[] {
    return this.forms
      .flatMap((form) => form.getExternalIdAndFieldArray())
      .flatMap(([, form]) => (form.required ? form : []));
  }

  get isRequiredFieldsSelected(): boolean {
    return this.getRequirementForms.every((form) => form.selected);
  }

  /** Whether all required fields are filled, except the given ones. */
  readonly allFormsFilled = answerByKey((except: ReadonlySet<string> | undefined) =>
    this.getRequirementForms.every(
      ({ fieldOptions, store }) => except?.has(fieldOptions.external_id) || store?.selected !== false,
    ),
  );

  clear() {
    for (const form of this.forms) form.clear();
  }

  clearError() {
    for (const form of this.forms) form.clearError();
  }

  toInitData() {
    for (const form of this.forms) form.toInitData();
  }

  getFilterValues(): FilterEntry[] {
    return this.forms.flatMap((form) => {
      const { external_id, structure_type, excludeInFilter } = form.fieldOptions;
      const isAsked = form.store?.selected || form.formOptions.type === 'address';
      if (excludeInFilter || !isAsked) return [];
      const values = form.getFilterValues();
      if (values === null || values === undefined) return [];
      const entry = { external_id, structure_type, values } as FilterEntry;
      return form.invert ? { ...entry, invert: true } : entry;
    });
  }

  getFilterViewState(): Record<string, unknown> {
    const states = this.forms
      .filter(({ fieldOptions }) => !fieldOptions.excludeInFilter)
      .map((form) => [form.fieldOptions.external_id, form.getFilterViewState()] as const);
    return Object.fromEntries(states.filter(([, state]) => state !== null && state !== undefined));
  }

  getEntitiesForCreate(mainUserId: number, onlySelected = false): BodyPart[] {
    return this.getSentForms(onlySelected).flatMap((form) => bodyPart(form.getEntityForCreate(mainUserId)));
  }

  /** The parts of a request body for the secondary API. */
  getJavaEntitiesForCreate(mainUserId: number, onlySelected = false): BodyPart[] {
    return this.getSentForms(onlySelected).flatMap((form) =>
      bodyPart(form.getJavaEntityForCreate(mainUserId)),
    );
  }

  /** The fields with these ids; members of groups are not searched. */
  getFieldsByExternalIds(ids: ReadonlySet<string>): AbstractFilterFormController[] {
    return this.forms.filter(({ fieldOptions }) => ids.has(fieldOptions.external_id));
  }

  /** Sets these errors on their fields, and removes the errors of all other fields. */
  setErrors(errors: FieldErrors) {
    for (const form of this.forms) placeError(form, errors);
  }

  checkRequiredSelected(): boolean {
    return this.forms.every((form) => form.checkRequiredSelected());
  }

  checkDidChange(): boolean {
    return this.forms.some((form) => form.checkDidChange());
  }

  checkCouldUpdate(): boolean {
    return this.forms.every((form) => form.checkCouldUpdate());
  }

  getSortFields(): SortField[] {
    return this.forms.flatMap((form) => form.getSortFields());
  }

  getClone(): BlockForFormsStore {
    return new BlockForFormsStore(this.forms.map((form) => form.getClone()));
  }

  private getSentForms(onlySelected: boolean) {
    return this.forms.filter(
      ({ fieldOptions, store }) =>
        !fieldOptions.excludeInCreate && (!onlySelected || store?.selected !== false),
    );
  }
}

// A list of a group's entities stays one part of the body.
const bodyPart = (entities: BodyPart | undefined): BodyPart[] => (entities ? [entities] : []);

export function placeError(form: AbstractFilterFormController, errors: FieldErrors) {
  const { external_id } = form.fieldOptions;
  const entry = errors[external_id];
  form.setError(entry ? readFieldError(entry, form.formOptions.multiple) : undefined, external_id);
}

/** One block for each row of fields, keyed by its position. */
export const numberedBlocks = (rows: readonly (readonly AbstractFilterFormController[])[]) =>
  rows.map((forms, index) => ({ key: String(index), blocks: new BlockForFormsStore(forms) }));
