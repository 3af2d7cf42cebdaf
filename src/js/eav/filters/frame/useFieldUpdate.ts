import { useCallback, useContext } from 'react';
import type { FieldViewProps } from '@/eav/forms';
import { EavPageContext } from '@/eav/navigation';

interface Props extends Pick<FieldViewProps, 'onUpdate'> {
  controller: Pick<FieldViewProps['controller'], 'fieldOptions'>;
}

/** Reports a change of the field to the filter's page, or to the list above which its chip stands. */
export function useFieldUpdate({ controller, onUpdate }: Props): (values: unknown[]) => void {
  const { onUpdate: onPageUpdate } = useContext(EavPageContext);
  const { external_id } = controller.fieldOptions;
  return useCallback(
    (values) => {
      onUpdate?.({ external_id, values });
      onPageUpdate?.({ external_id, values });
    },
    [external_id, onUpdate, onPageUpdate],
  );
}
