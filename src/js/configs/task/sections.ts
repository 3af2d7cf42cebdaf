import { application } from '@/eav/applications';
import { TASK_ALIAS } from './constants';
import { EavModelTaskListModel } from './EavModelTaskListModel';

application(TASK_ALIAS, {
  cardSection: ({ alias, id }) => new EavModelTaskListModel({ relation_alias: alias, relation_id: id }),
});
