import { Status, type StatusRecord } from '@/eav/model';
import type { FieldViewName } from '../fieldViews';
import type { FormProps } from '../formProps';
import { SelectionFormController, type SelectionKind } from './SelectionFormController';

const statusItems: SelectionKind<Status, Status> = {
  toItem: (status) => status,
  toRecord: (status) => status,
  getKey: ({ id }) => String(id ?? '...'),
  getTitle: ({ title }) => title ?? '...',
  getFilterValue: () => '',
};

const toStatus = (status: Status | StatusRecord) => (status instanceof Status ? status : new Status(status));

interface StatusFormProps {
  formProps: FormProps;
  /** The first is the record's status. */
  initValues: readonly (Status | StatusRecord)[];
  statuses: readonly (Status | StatusRecord)[];
  Component?: FieldViewName;
}

/** A record's status among those of its template. It is only shown, never changed or sent. */
export class AbstractFieldStatusFormController extends SelectionFormController<Status, Status> {
  /** 0 without a status, -1 for one that the template lacks. */
  readonly status_index: number;

  constructor({ formProps, initValues, statuses, Component }: StatusFormProps) {
    const sections = [{ key: '0', data: statuses.map(toStatus) }];
    const selectedItems = initValues.map(toStatus);
    super({ formProps, storeProps: { sections, selectedItems }, Component }, statusItems);
    const [current] = selectedItems;
    this.status_index = current ? sections[0]!.data.findIndex((status) => Status.isSame(status, current)) : 0;
  }

  override checkDidChange(): boolean {
    return false;
  }

  override getClone(): AbstractFieldStatusFormController {
    return new AbstractFieldStatusFormController({
      formProps: this.getFormProps(),
      initValues: this.store.selectedItems,
      statuses: this.store.sections[0]?.data ?? [],
      Component: this.Component,
    });
  }
}
