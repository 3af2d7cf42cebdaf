import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';

type Field = AbstractFilterFormController;

/** What stays above the lower edge of the field that a list has scrolled to. */
const SCROLL_MARGIN = 200;

/** A field that is no group is its own only member. */
export const membersOf = (form: Field) => form.getExternalIdAndFieldArray().map(([, member]) => member);

/** How far a list of the forms scrolls to show the first wanted field, also one inside a group. Gaps are not counted. */
export function offsetOfFirst(
  forms: readonly Field[],
  isWanted: (field: Field) => boolean,
): number | undefined {
  let top = 0;
  for (const form of forms) {
    let inside = 0;
    for (const member of membersOf(form)) {
      inside += member.layout.height;
      // A group may show fewer members than have ever been measured.
      if (isWanted(member)) return Math.max(0, top + Math.min(inside, form.layout.height) - SCROLL_MARGIN);
    }
    top += form.layout.height;
  }
  return undefined;
}
