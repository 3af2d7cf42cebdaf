import { View } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { knobs, storyOf } from '@/base/story';
import { objectRealtyAlias as alias } from '@/configs/object-realty';
import { EavInitService } from '@/eav/model';
import { type PageCreationInputs, useEavNavigation } from '@/eav/navigation';
import { EavCardDataNetworkLayer } from '@/eav/requests';
import { NavigationService, type ScreenName } from '@/services/navigation';
import { tellFailure } from '@/services/network';
import type { ObjectRealtyEditInputs } from './ObjectRealtyEditModel';

const creationInputs: PageCreationInputs = {
  applicationInfo: { alias, title: 'Объекты' },
  cardDetailConfig: { componentName: 'ObjectRealtyCardDetail' },
};

async function editInputs(id: number): Promise<ObjectRealtyEditInputs> {
  const [initData, { data }] = await Promise.all([
    new EavInitService(alias).fetchEavInit(),
    new EavCardDataNetworkLayer().fetchModel({ alias, id }),
  ]);
  return { initData, cardInitData: data, onNewCardInitData() {} };
}

/** No screen of the app leads to these two. */
function RealtyForms({ id }: { id: number }) {
  const { componentId } = useEavNavigation();
  const open = (name: ScreenName, passProps: object) => {
    if (componentId) void NavigationService.push(componentId, { name, passProps });
  };
  return (
    <View>
      <DefaultCell
        stateAppearances={DefaultCellAppearances.cell}
        Text={{ title: 'Создать объект' }}
        onPress={() => open('ObjectRealtyCreation', creationInputs)}
      />
      <DefaultCell
        stateAppearances={DefaultCellAppearances.cell}
        Text={{ title: 'Редактировать объект' }}
        onPress={() => editInputs(id).then((inputs) => open('ObjectRealtyEdit', inputs), tellFailure)}
      />
    </View>
  );
}

export default storyOf('Page', 'RealtyForms', () => <RealtyForms id={knobs.number('id', 2)} />);
