import { application } from '@/eav/applications';
import { UsersModel } from './UsersModel';

application('user', { cardModel: ({ model }) => new UsersModel(model) });
