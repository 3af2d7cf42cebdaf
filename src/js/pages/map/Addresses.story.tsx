import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { MainButton } from '@/base/buttons';
import { ScrollView } from '@/base/scrolling';
import { knobs, storyOf } from '@/base/story';
import { toDefaultMapValueViewPage } from '@/eav/addresses';
import {
  AbstractFieldAddressFormController,
  EFieldAddressSearchType,
  type FieldViewName,
  fieldView,
} from '@/eav/forms';
import { useComponentId } from '@/services/navigation';

/** Each view of an address, found on the map or by its text, and the page that shows it. */
export default storyOf('Fields', 'Addresses', () => {
  const editable = knobs.boolean('editable', true);
  return (
    <ScrollView contentContainerStyle={{ rowGap: 16 }}>
      <Field view="StandardAddressComponent" searchType={EFieldAddressSearchType.map} editable={editable} />
      <Field view="StepAddressComponent" searchType={EFieldAddressSearchType.search} editable={editable} />
    </ScrollView>
  );
});

interface Props {
  view: FieldViewName;
  searchType: EFieldAddressSearchType;
  editable: boolean;
}

const Field = observer(function Field({ view, searchType, editable }: Props) {
  const componentId = useComponentId();
  const controller = useMemo(
    () =>
      new AbstractFieldAddressFormController({
        ...AbstractFieldAddressFormController.getRandomConstructorProps({
          key: searchType,
          appearance: { header: { title: { text: 'Адрес' } } },
          formOptions: { editable },
        }),
        storeProps: {},
        searchType,
      }),
    [searchType, editable],
  );
  const Shown = fieldView(view);
  const [address] = controller.store.selectedItems;
  return (
    <>
      {Shown && <Shown controller={controller} />}
      {address && componentId ? (
        <MainButton
          title="На карте"
          appearanceType="link_blue"
          onPress={() =>
            toDefaultMapValueViewPage(componentId, {
              headerTitle: { text: 'Объект на карте' },
              coordinate: address.coordinates,
            })
          }
        />
      ) : null}
    </>
  );
});
