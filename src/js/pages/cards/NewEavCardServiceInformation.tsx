import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { FlatList } from '@/base/flatList';
import { TopBar } from '@/base/topBar';
import { EllipseTextField } from '@/components/ellipseTextField';
import { useHeavyPagePlaceholder } from '@/components/heavyPage';
import { AbstractFieldPhoneFormController, type AbstractFilterFormController } from '@/eav/forms';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';

const isListed = ({ formOptions, fieldOptions }: AbstractFilterFormController) =>
  formOptions.type !== 'image' && formOptions.type !== 'status' && fieldOptions.external_id !== 'marker_id';

function valueText(controller: AbstractFilterFormController) {
  if (!(controller instanceof AbstractFieldPhoneFormController)) return ` ${controller.store?.text ?? '-'}`;
  const phone = controller.store.selectedItems[0];
  return phone?.value ? `${phone.code.id}${phone.value}` : '-';
}

export const ParamForm = observer(function ParamForm({
  controller,
}: {
  controller: AbstractFilterFormController;
}) {
  const { header, containerStyle, valueStyle } = controller.appearance;
  return (
    <EllipseTextField
      title={header?.title?.text ?? ''}
      value={valueText(controller)}
      style={containerStyle}
      textStyle={header?.title?.style}
      valueStyle={valueStyle}
    />
  );
});

interface Props {
  service_controllers?: readonly AbstractFilterFormController[];
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    NewEavCardServiceInformation: Props;
  }
}

/** The data of a record that its card does not show, one value in each line. */
export default function NewEavCardServiceInformation({ service_controllers = [] }: Props) {
  const { preparing, PlaceHolder } = useHeavyPagePlaceholder();
  return (
    <View style={styles.page}>
      <TopBar showBack title="Служебная информация" />
      {preparing ? (
        <PlaceHolder />
      ) : (
        <FlatList
          data={service_controllers.filter(isListed)}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => <ParamForm controller={item} />}
          windowSize={5}
          contentContainerStyle={styles.rows}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  rows: { rowGap: DEFAULT_SPACING * 2, padding: DEFAULT_SPACING * 4 },
});
