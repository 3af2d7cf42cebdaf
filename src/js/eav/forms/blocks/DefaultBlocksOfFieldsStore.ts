import { action, computed, makeObservable, type ObservableMap, observable } from 'mobx';
import type { FilterEntry } from '@/eav/model';
import { answerByKey } from '@/utils/answerByKey';
import {
  addItemToSection,
  getSortedSectionsFromSortedSections,
  getSortFieldsObjectFromConfig,
  type SectionList,
} from '../config/sections';
import type { FormGeneratorConfig } from '../config/types';
import type { AbstractFilterFormController, SortField } from '../controllers/AbstractFilterFormController';
import type { FieldEntity } from '../entity';
import type { BlockForFormsStore } from './BlockForFormsStore';
import type { FieldErrors } from './errors';

/** One block of a page's form; its key is its position in most forms. */
export interface BlockRecord<Block = BlockForFormsStore> {
  key: string;
  blocks: Block;
}

/** Builds the body of a request. Of several values with the same key the last one counts. */
export const foldEntities = (parts: (FieldEntity | FieldEntity[])[]): Record<string, unknown> =>
  Object.fromEntries(parts.flat().map(({ type, value }) => [type, value]));

/** A page's whole form: its blocks in order, and every field by external id. */
export class DefaultBlocksOfFieldsStore {
  blocks: BlockRecord[];
  /** All fields by external id, groups and members alike. Later changes of `blocks` do not affect it. */
  readonly mapFields: ObservableMap<string, AbstractFilterFormController>;

  constructor(blocks: readonly BlockRecord[]) {
    this.blocks = [...blocks];
    this.mapFields = observable.map(
      blocks
        .flatMap((block) => block.blocks.forms)
        .flatMap((form) => [
          ...form.getExternalIdAndFieldArray(),
          [form.fieldOptions.external_id, form] as const,
        ]),
      { deep: false },
    );
    makeObservable(this, {
      blocks: observable.shallow,
      selectedSize: computed,
      selected: computed,
      clear: action,
      clearError: action,
      setErrors: action,
      toInitData: action,
      applyChangesToInit: action,
      checkRequiredSelected: action,
    });
  }

  /** The blocks that the user works on now. */
  get currentBlocks(): readonly BlockRecord[] {
    return this.blocks;
  }

  get selectedSize(): number {
    return this.blocks.reduce((sum, { blocks }) => sum + blocks.selectedSize, 0);
  }

  get selected(): boolean {
    return this.selectedSize > 0;
  }

  /** Whether any field, hidden ones too, differs from its snapshot. */
  get didChange(): boolean {
    return this.currentBlocks.some(({ blocks }) => blocks.checkDidChange());
  }

  readonly allFormsFilled = answerByKey((except: ReadonlySet<string> | undefined) =>
    this.blocks.every(({ blocks }) => blocks.allFormsFilled(except)),
  );

  getFieldsByExternalIds(ids: ReadonlySet<string>): AbstractFilterFormController[] {
    return this.blocks.flatMap(({ blocks }) => blocks.getFieldsByExternalIds(ids));
  }

  /** The fields with these ids; members of groups are not searched. */
  getFields(ids: readonly string[]): Map<string, AbstractFilterFormController> {
    return new Map(
      this.getFieldsByExternalIds(new Set(ids)).map((form) => [form.fieldOptions.external_id, form]),
    );
  }

  clear() {
    for (const { blocks } of this.blocks) blocks.clear();
  }

  clearError() {
    for (const { blocks } of this.currentBlocks) blocks.clearError();
  }

  toInitData() {
    for (const { blocks } of this.currentBlocks) blocks.toInitData();
  }

  /** Makes the present values the snapshot: after a save, and when a new form has got its default values. */
  applyChangesToInit() {
    for (const form of this.allForms) if (form.checkDidChange()) form.applyChangesToInit();
  }

  setErrors(errors: FieldErrors): FieldErrors | undefined {
    for (const { blocks } of this.blocks) blocks.setErrors(errors);
    return undefined;
  }

  getFilterValues(): FilterEntry[] {
    return this.blocks.flatMap(({ blocks }) => blocks.getFilterValues());
  }

  getFilterViewState(): Record<string, unknown> {
    const filled = this.blocks.filter(({ blocks }) => blocks.selected);
    return Object.assign({}, ...filled.map(({ blocks }) => blocks.getFilterViewState()));
  }

  getEntityToCreate(mainUserId: number, onlySelected = false): Record<string, unknown> {
    const parts = this.blocks.flatMap(({ blocks }) => blocks.getEntitiesForCreate(mainUserId, onlySelected));
    return { ...this.getSpecificEntities(), ...foldEntities(parts) };
  }

  /** The values that every request of the page contains besides its fields. */
  getSpecificEntities(): Record<string, unknown> {
    return {};
  }

  checkRequiredSelected(): boolean {
    return this.blocks.every(({ blocks }) => blocks.checkRequiredSelected());
  }

  async checkDidChange(): Promise<boolean> {
    return this.didChange;
  }

  checkCouldUpdate(): boolean {
    return this.allForms.every((form) => form.checkCouldUpdate());
  }

  getSortFields(): SortField[] {
    return this.blocks.flatMap(({ blocks }) => blocks.getSortFields());
  }

  /** The fields that a configuration names, grouped by its rows. */
  getBlocksByConfig(
    config: Pick<FormGeneratorConfig, 'fields'>,
  ): BlockRecord<{ forms: AbstractFilterFormController[] }>[] {
    const places = getSortFieldsObjectFromConfig({ config });
    const sections: SectionList<AbstractFilterFormController> = [];
    for (const item of this.allForms) {
      const sortOptions = places[item.fieldOptions.external_id]?.sortOptions;
      if (sortOptions) addItemToSection({ item, sections, sortOptions });
    }
    return getSortedSectionsFromSortedSections({ sections }).map((forms, index) => ({
      key: String(index),
      blocks: { forms },
    }));
  }

  getClone(): DefaultBlocksOfFieldsStore {
    return new DefaultBlocksOfFieldsStore(
      this.blocks.map((block) => ({ ...block, blocks: block.blocks.getClone() })),
    );
  }

  private get allForms(): AbstractFilterFormController[] {
    return this.currentBlocks.flatMap(({ blocks }) => blocks.forms);
  }
}
