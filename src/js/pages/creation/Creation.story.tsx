import { ScrollView } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { storyOf } from '@/base/story';
import { useEavNavigation } from '@/eav/navigation';
import { AppRoutesDictionary } from '@/services/navigation';

const ALIASES = [
  'bid',
  'contact',
  'task',
  'order-lawyer',
  'order-marketing',
  'order-development',
  'object-realty',
  'user',
  'egrn',
  'deal',
  'contract',
];

/** Opens the creation of a record, and then its card. */
function Creation() {
  const { componentId: rootComponentId, toCreation, toCardDetailByAlias } = useEavNavigation();
  return (
    <ScrollView>
      {ALIASES.flatMap((alias) => AppRoutesDictionary.get(alias) ?? []).map(
        ({ applicationInfo, creationPage, cardDetail }) => {
          const { alias, title } = applicationInfo;
          const componentName = cardDetail?.componentName ?? '';
          const open = () =>
            toCreation({
              componentName: creationPage?.componentName ?? '',
              passProps: {
                applicationInfo,
                rootComponentId,
                cardDetailConfig: { componentName },
                onNewModel: ({ model }) => toCardDetailByAlias({ alias, cardId: model.id, componentName }),
              },
            });
          return (
            <DefaultCell
              key={alias}
              stateAppearances={DefaultCellAppearances.cell}
              Text={{ title }}
              onPress={open}
            />
          );
        },
      )}
    </ScrollView>
  );
}

export default storyOf('Page', 'Creation', Creation);
