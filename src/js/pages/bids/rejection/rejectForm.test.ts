/** @jest-environment node */
import type { AbstractFieldCategoryFormController } from '@/eav/forms';
import { EAVInitApplicationData, EavInitService } from '@/eav/model';
import { signedInPlatform } from '../../../../../test/unit/platform';
import { reasonEntity, rejectForm } from './rejectForm';

test('a reason without a comment takes away the comment of an earlier rejection', async () => {
  await signedInPlatform();
  const initData = new EAVInitApplicationData(await new EavInitService('bid').fetchEavInit());
  const form = rejectForm(initData, { current: null });
  expect(form.checkRequiredSelected()).toBe(false);

  const reason = form.mapFields.get('reason_reject') as AbstractFieldCategoryFormController;
  const [chosen] = reason.store.getSectionAsArray();
  reason.store.setSelectedItems([chosen!]);
  expect(form.checkRequiredSelected()).toBe(true);
  expect(JSON.parse(JSON.stringify(reasonEntity(form, 7)))).toEqual({
    reason_reject: chosen!.id,
    comment_reject: null,
  });
});
