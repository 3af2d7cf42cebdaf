import { dealCreation } from '@/configs/deal/creation';
import { creationScreen } from '../entities/creationScreen';

export default creationScreen({ ...dealCreation, title: 'Создать сделку' });
