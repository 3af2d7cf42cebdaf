import { AbstractFieldRelationFormController, AbstractFilterFormController } from '@/eav/forms';
import type { RelationValue } from '@/eav/model';
import { withoutCountry } from '@/utils/address';
import { formatRoubles } from '@/utils/moneyFormatter';
import { type BidModel, convertBidCacheModelToRelationValue } from '../BidModel';

/** The object on a bid's card. It is read-only, since objects are changed on their own cards. */
export function prepareObjectRealtyController({ object_realty: object }: Pick<BidModel, 'object_realty'>) {
  const price = object?.price as number | string | undefined;
  const subtitle = [object?.short_info_param_text, Number(price) && formatRoubles(price!)];
  const { formProps } = AbstractFilterFormController.getRandomConstructorProps({
    key: 'object_realty_formatted',
    formOptions: { type: 'relation', editable: false },
    appearance: {
      placeholder: 'Отсутствует',
      header: { title: { text: 'Объект' } },
      getTitle: ({ value }: RelationValue) => withoutCountry(object?.full_address_text ?? '') || value.title,
      getSubtitle: () => subtitle.filter(Boolean).join(', '),
    },
  });
  return new AbstractFieldRelationFormController({
    formProps,
    storeProps: { selectedItems: object ? [convertBidCacheModelToRelationValue(object)] : [] },
    Component: 'RelationFieldComponent',
  });
}
