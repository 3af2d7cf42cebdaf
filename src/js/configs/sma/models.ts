import { application } from '@/eav/applications';
import { SmaModel } from './SmaModel';

application('sma', { cardModel: ({ model }) => new SmaModel(model) });
