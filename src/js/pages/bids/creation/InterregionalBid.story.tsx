import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { storyOf } from '@/base/story';
import { BID_ALIAS } from '@/configs/bid';
import type { PageCreationInputs } from '@/eav/navigation';
import { NAVIGATION_COMPONENTS, NavigationService, useComponentId } from '@/services/navigation';

const passProps: PageCreationInputs = {
  applicationInfo: { alias: BID_ALIAS, title: 'Заявки' },
  cardDetailConfig: { componentName: NAVIGATION_COMPONENTS.BidCardDetail.name },
};

/** No screen of the app leads to this form. */
function InterregionalBid() {
  const componentId = useComponentId();
  const { name } = NAVIGATION_COMPONENTS.BidPageCreation;
  return (
    <DefaultCell
      stateAppearances={DefaultCellAppearances.cell}
      Text={{ title: 'Создать заявку' }}
      onPress={() => componentId && NavigationService.push(componentId, { name, passProps })}
    />
  );
}

export default storyOf('Page', 'InterregionalBid', InterregionalBid);
