import type { AbstractFilterFormController } from '@/eav/forms';
import { AbstractFilterFieldAddressFormController } from './AbstractFilterFieldAddressFormController';

/** Waits until all chosen addresses have been found. False if one could not be found. */
export async function waitForAddresses(forms: readonly AbstractFilterFormController[]): Promise<boolean> {
  const lookups = forms.flatMap((form) =>
    form instanceof AbstractFilterFieldAddressFormController ? (form.lookup ?? []) : [],
  );
  const results = await Promise.allSettled(lookups);
  return results.every(({ status }) => status === 'fulfilled');
}
