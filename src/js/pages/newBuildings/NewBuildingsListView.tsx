import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/base/text';
import type { NewBuildingsModel } from '@/configs/new-buildings';
import {
  AddressEavModelFieldComponent,
  type MapCardProps,
  MapEavListModelComponent,
  mapCardStyles,
  RecordPhotos,
} from '@/eav/clusters/cells';
import type { VisibleField } from '@/eav/lists';
import { ColorTheme, Typography } from '@/theme';
import { FlatRows } from './FlatRows';

const visibleFields: VisibleField[] = [
  { external_id: 'address', component: AddressEavModelFieldComponent, props: { hideAddress: true } },
];

/** A new building in the list under the map, with the flats that it has. */
export const NewBuildingsListView = memo(function NewBuildingsListView(
  props: MapCardProps<NewBuildingsModel>,
) {
  const { item, onPress } = props;
  return (
    <MapEavListModelComponent
      model={item}
      onPress={onPress}
      visibleFields={visibleFields}
      Header={
        <>
          <RecordPhotos {...props} />
          <Text style={styles.title}>{item.title}</Text>
          <Text style={mapCardStyles.small}>{item.short_info_param_text}</Text>
          <FlatRows rows={item.apartmentsInfo.filter(({ count }) => count > 0)} />
        </>
      }
    />
  );
});

const styles = StyleSheet.create({ title: { ...Typography.title.m, color: ColorTheme.BLACK } });
