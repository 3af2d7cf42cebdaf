import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { ScrollView } from '@/base/scrolling';
import { storyOf } from '@/base/story';
import type { PageCreationInputs } from '@/eav/navigation';
import {
  type AppAlias,
  AppRoutesDictionary,
  NavigationService,
  type ScreenName,
  useComponentId,
} from '@/services/navigation';

const SCREENS: [ScreenName, AppAlias][] = [
  ['ContactPageCreation', 'contact'],
  ['OrderDevelopmentModelCreation', 'order-development'],
];

/** Opens the one-page forms of applications whose lists use a creation by steps. */
function OnePageForms() {
  const rootComponentId = useComponentId()!;
  const open = (name: ScreenName, alias: AppAlias) => {
    const { applicationInfo, cardDetail } = AppRoutesDictionary.get(alias)!;
    const passProps: PageCreationInputs = { applicationInfo, rootComponentId, cardDetailConfig: cardDetail! };
    void NavigationService.push(rootComponentId, { name, passProps });
  };
  return (
    <ScrollView>
      {SCREENS.map(([name, alias]) => (
        <DefaultCell
          key={name}
          stateAppearances={DefaultCellAppearances.cell}
          Text={{ title: name }}
          onPress={() => open(name, alias)}
        />
      ))}
    </ScrollView>
  );
}

export default storyOf('Page', 'OnePageForms', OnePageForms);
