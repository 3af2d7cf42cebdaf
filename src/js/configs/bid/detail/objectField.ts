import { AbstractFieldRelationFormController, AbstractFilterFormController } from '@/eav/forms';
import type { RelationValue } from '@/eav/model';
import { generateMoneyFormatter } from '@/utils/moneyFormatter';
import { SPECIAL_SYMBOLS } from '@/utils/numbers';
import { type BidModel, convertBidCacheModelToRelationValue } from '../BidModel';

const roubles = generateMoneyFormatter(SPECIAL_SYMBOLS.ruble);

/** The object of a bid as its card shows it: it is changed on its own card. */
export function prepareObjectRealtyController({ object_realty: object }: Pick<BidModel, 'object_realty'>) {
  const price = object?.price as number | string | undefined;
  const subtitle = [object?.short_info_param_text, Number(price) && roubles(price!)];
  const { formProps } = AbstractFilterFormController.getRandomConstructorProps({
    key: 'object_realty_formatted',
    formOptions: { type: 'relation', editable: false },
    appearance: {
      placeholder: 'Отсутствует',
      header: { title: { text: 'Объект' } },
      getTitle: ({ value }: RelationValue) =>
        object?.full_address_text?.replace('Россия, ', '') || value.title,
      getSubtitle: () => subtitle.filter(Boolean).join(', '),
    },
  });
  return new AbstractFieldRelationFormController({
    formProps,
    storeProps: { selectedItems: object ? [convertBidCacheModelToRelationValue(object)] : [] },
    Component: 'RelationFieldComponent',
  });
}
