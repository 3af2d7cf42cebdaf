import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';

type Field = AbstractFilterFormController;

/** How much stays visible above the lower edge of the field to which a list has scrolled. */
const SCROLL_MARGIN = 200;

/** The members of a group. Any other field is its own only member. */
export const membersOf = (form: Field) => form.getExternalIdAndFieldArray().map(([, member]) => member);

/** The offset at which a list shows the first wanted field, even in a group. Gaps are not included. */
export function offsetOfFirst(
  forms: readonly Field[],
  isWanted: (field: Field) => boolean,
): number | undefined {
  let top = 0;
  for (const form of forms) {
    let inside = 0;
    for (const member of membersOf(form)) {
      inside += member.layout.height;
      // A member may have been measured while the group showed more fields.
      if (isWanted(member)) return Math.max(0, top + Math.min(inside, form.layout.height) - SCROLL_MARGIN);
    }
    top += form.layout.height;
  }
  return undefined;
}
