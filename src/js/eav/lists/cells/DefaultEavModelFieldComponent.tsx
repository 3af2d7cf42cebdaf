import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { EllipseTextField } from '@/components/ellipseTextField';
import { formatEavField } from '@/eav/model';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import type { FieldRowProps } from './types';

interface Pipes {
  pipeItem?: (item: unknown) => string;
  pipeValue?: (text: string) => string;
}

const label = { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.DARK_GREY };
const value = { ...label, color: ColorTheme.BLACK };

/** A field's name and value on one dotted line. */
export const DefaultEavModelFieldComponent = observer(function DefaultEavModelFieldComponent({
  field,
  pipeProps,
}: FieldRowProps & { pipeProps?: Pipes }) {
  const { timezone } = mainUserInfoStore;
  const text = useMemo(
    () => formatEavField({ inputData: { field }, timezone, ...pipeProps }),
    [field, timezone, pipeProps],
  );
  const isStatus = field.type === 'status';
  const color = (isStatus && field.getMainValue<'status'>()?.color) || ColorTheme.BLACK;
  return (
    <EllipseTextField
      title={field.label}
      value={text === undefined ? '_' : text || '—'}
      textStyle={label}
      valueStyle={isStatus ? { ...value, ...FontStylesInter.Medium, color } : value}
    />
  );
});
