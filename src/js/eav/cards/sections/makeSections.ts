import { ofApplication } from '@/eav/applications';
import type { CardSections } from '@/eav/cards/menu';
import { EavModelCommentsModel } from './comments/EavModelCommentsModel';
import { EavModelDocsModel } from './files/EavModelDocsModel';
import type { CardRecord } from './kinds';
import { AbstractEavRelationBlockModel } from './relations/AbstractEavRelationBlockModel';

export function makeSections(record: CardRecord): CardSections {
  const { alias, id } = record;
  const makeTasks = ofApplication('task', 'cardSection');
  if (!makeTasks) throw new Error('The application of tasks has registered no section for cards');
  return {
    tasks: makeTasks(record),
    relations:
      ofApplication(alias, 'relationsSection')?.(record) ?? new AbstractEavRelationBlockModel(alias, id),
    docs: new EavModelDocsModel(alias, id),
    comments: new EavModelCommentsModel(alias, id),
  };
}
