import type { Ref } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { FilterBlocksOfFilterFieldsStore } from '@/eav/filters/store';
import { type CameraEvent, type ClusterMap, ClusterMapView } from '@/platform/map';
import type { OfferMarker } from './offers';

export type YandexMapHandle = ClusterMap<OfferMarker>;

interface Props {
  ref?: Ref<YandexMapHandle>;
  height: number;
  /** How much of the map the sheet covers from below. */
  coveredHeight?: number;
  containerStyle?: StyleProp<ViewStyle>;
  /** Gets the ids of the chosen marker's records. */
  filterStore?: Pick<FilterBlocksOfFilterFieldsStore, 'setSelectedIds'>;
  onCameraPositionChange?: (event: CameraEvent) => void;
  onPressOffer?: () => void;
}

/** The map of a search. Markers are added through its `ref`, and a press on one selects its records. */
export const YandexMap = ({ ref, height, filterStore, onPressOffer, ...props }: Props) => (
  <View style={props.containerStyle}>
    <ClusterMapView
      ref={ref}
      height={height}
      coveredHeight={props.coveredHeight}
      onCameraPositionWithRegionChanged={props.onCameraPositionChange}
      onOfferPressed={({ nativeEvent: { offer, selected } }) => {
        filterStore?.setSelectedIds(selected ? offer.offerIds : []);
        onPressOffer?.();
      }}
    />
  </View>
);
