import { EavModel, formatEavField } from '@/eav/model';

/** An object as its small card shows it. */
export class ObjectRealtyListWidgetViewModel extends EavModel {
  get priceValue() {
    return this.textOf('price');
  }

  get fullAddressText() {
    return this.textOf('address').replace('Россия, ', '');
  }

  get imageLink() {
    return this.getField('images')?.getMainValue<'image'>()?.link;
  }

  get stopFid() {
    return this.getField('stop_fid')?.values?.length ? 'Стоплист' : '';
  }

  private textOf(external_id: string) {
    return formatEavField({ inputData: { field: this.getField(external_id) } }) ?? '';
  }
}
