import { ObjectRealtyBlockFieldsStore, ObjectRealtyCreationConfig } from '@/configs/object-realty/onePage';
import { creationScreen } from '../../entities/creationScreen';

export default creationScreen({
  title: 'Создать объект',
  layout: 'wrapper',
  formGeneratorConfig: ObjectRealtyCreationConfig,
  customStore: (props) => new ObjectRealtyBlockFieldsStore(props),
});
