import { Text } from '@/base/text';
import { renderRelationModalizeItem } from '@/eav/fields/relation';
import type { RelationValue } from '@/eav/model';
import { type RelationItemModel, relationItemFromJSON, TUsersAliasesMap } from '@/eav/relations';
import type { Liker } from '@/eav/requests';
import { toBottomSheetUniversalSectionListModalize } from '@/services/sheets';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import { DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { PendingChoice } from '@/utils/PendingChoice';

/** Someone who liked a record, as relation fields refer to people. */
export const likerToPerson = ({ user: { id, fio, position } }: Liker): RelationValue => ({
  value: { id, title: fio, app: { alias: 'users' } },
  relationship_badge: {
    fields: position
      ? [
          {
            external_id: 'position_id',
            field_id: 0,
            type: 'relation',
            label: '',
            values: [{ value: { ...position, app: { alias: 'position' } } }],
          },
        ]
      : [],
  },
});

const openPerson = ({ appAlias = '', id }: RelationItemModel) => {
  if (id === undefined) return;
  const facade_alias = TUsersAliasesMap.get(appAlias) ?? appAlias;
  ApplicationRouteNavigationService.handleEavAlias({ facade_alias, modelId: id });
};

interface Row {
  item: RelationItemModel;
  closeModalize?: () => void;
}

const nobody = <Text style={[GlobalStyles.EmptyText, { padding: DEFAULT_SPACING * 6 }]}>Пока никого</Text>;

/** Lists people in a sheet, from which each leads to their card. */
export function showPeople(title: string, people: readonly RelationValue[]) {
  const choice = new PendingChoice();
  return toBottomSheetUniversalSectionListModalize({
    title: { text: title },
    listProps: {
      sections: [
        {
          key: '0',
          data: people.map((data) => relationItemFromJSON({ data, controller_external_id: 'position' })),
        },
      ],
      ListHeaderComponent: people.length > 0 ? undefined : nobody,
      keyExtractor: ({ key }: RelationItemModel) => key,
      renderItem: ({ item, closeModalize }: Row) =>
        renderRelationModalizeItem({
          item,
          selected: false,
          choice,
          onPress: () => {
            closeModalize?.();
            openPerson(item);
          },
        }),
    },
  });
}
