import { observer } from 'mobx-react-lite';
import { Appearances } from '@/base/appearance';
import { FilterFieldCell, type FilterFieldCellProps, StandardErrorFieldWrapper } from '@/eav/cells';
import type { AbstractFilterFormController } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { useSharedBoxStyle } from './SharedBox';

interface Props extends Omit<FilterFieldCellProps, 'header' | 'required' | 'editable'> {
  controller: AbstractFilterFormController;
  /** The error from `useLocalFieldError`, shown under the field. */
  localError?: string;
}

/** The frame of every field whose title is above its value. The content is up to the field. */
export const StandardField = observer(function StandardField({
  controller,
  localError,
  state,
  ...cell
}: Props) {
  const { required, editable } = controller.formOptions;
  const inSharedBox = useSharedBoxStyle();
  const isMarked = Boolean(localError) || state === 'focused' || state === 'error';
  return (
    <StandardErrorFieldWrapper error={localError} onLayout={controller.onLayout}>
      <FilterFieldCell
        stateAppearances={Appearances.FormAsTextField}
        showHeader
        {...cell}
        style={[cell.style, !isMarked && inSharedBox]}
        state={localError ? 'error' : state}
        header={{ title: { text: controller.title, style: standardTitle } }}
        required={required}
        editable={editable}
      />
    </StandardErrorFieldWrapper>
  );
});

/** A field that is in error shows its title in red over it. */
export const standardTitle = {
  ...FontStylesInter.Medium,
  ...FontSizeStyles['13_20'],
  color: ColorTheme.BLACK,
};
