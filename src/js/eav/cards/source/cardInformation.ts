import type { EavModel } from '@/eav/model';
import { type InformationParam, toInformationParamsModalize } from '@/services/sheets';

/** Where a record comes from. */
export const cardInformation = ({
  id,
  created_at,
  updated_at,
  created_by,
}: Pick<EavModel, 'id' | 'created_at' | 'updated_at' | 'created_by'>): InformationParam[] => [
  { title: 'ID', value: String(id) },
  { title: 'Создано', value: created_at?.format('DATETIME') ?? '' },
  { title: 'Автор', value: created_by?.name ?? '' },
  { title: 'Обновлено', value: updated_at?.format('DATETIME') ?? '' },
];

export const toLeadsCardInformation = (passProps: { params: readonly InformationParam[] }) =>
  toInformationParamsModalize(passProps);
