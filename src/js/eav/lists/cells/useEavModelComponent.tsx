import { useCallback, useMemo } from 'react';
import type { EAVFieldsWithValues, EavModel } from '@/eav/model';
import { DefaultEavModelFieldComponent } from './DefaultEavModelFieldComponent';
import type { VisibleField } from './types';

export interface FieldRow {
  option: VisibleField;
  field: EAVFieldsWithValues;
}

interface Inputs<M> {
  model: M;
  visibleFields: readonly VisibleField[];
  onPress?: (model: M) => void;
}

const renderField = ({ option, field }: FieldRow) => {
  const View = option.component ?? DefaultEavModelFieldComponent;
  return <View key={option.external_id} {...option.props} option={option} field={field} />;
};

/** What every view of a record in a list needs: the fields that it shows, and how. */
export function useEavModelComponent<M extends EavModel>({ model, visibleFields, onPress }: Inputs<M>) {
  const markerColor = useMemo(() => model.getMarkerColor(), [model]);
  const onModelPressed = useCallback(() => onPress?.(model), [model, onPress]);
  const fields = useMemo(
    () =>
      visibleFields.flatMap((option): FieldRow[] => {
        const field = model.getField(option.external_id);
        return field ? [{ option, field }] : [];
      }),
    [model, visibleFields],
  );
  return { markerColor, onModelPressed, fields, renderField };
}
