import type { RelationValue } from '@/eav/model';
import { getAvatarForRelationItem, getPositionFromRelationItem } from '@/eav/relations';
import { initializeDataStore } from '@/stores/initializeData';

/** Reads a person from a field value of any shape. */
export function readPerson(person: RelationValue | undefined) {
  try {
    return {
      name: person?.value.title || 'Без имени',
      position:
        getPositionFromRelationItem(person, (id) => initializeDataStore.getPositionTitleByCode(id)) ||
        'Без должности',
      avatar: getAvatarForRelationItem(person),
    };
  } catch {
    return { name: 'Без имени', position: 'Без должности', avatar: undefined };
  }
}
