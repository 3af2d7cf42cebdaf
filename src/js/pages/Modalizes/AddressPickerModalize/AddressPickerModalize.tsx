import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SvgIcon } from '@/base/icons';
import { Spinner } from '@/base/spinner';
import { type AddressPickerInputs, useGeoDetail, useYandexGeoSuggest } from '@/eav/addresses';
import { MapView } from '@/platform/map';
import { NavigationService, type ScreenProps, useHardwareBack } from '@/services/navigation';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { ColorTheme } from '@/theme';
import { type MapCamera, setYaMapCenterFromCoordinate } from '@/utils/geo';
import styles, { PIN_SIZE } from './AddressPickerModalize.styles';
import { AddressPickerStore } from './AddressPickerStore';
import { BottomGroup } from './BottomGroup';
import { PickerHeader } from './PickerHeader';
import { SuggestionList } from './SuggestionList';

const SUGGESTIONS = { limit: 15 };

/** Lets the user choose an address by its text, or by moving the map beneath a pin. */
export default observer(function AddressPickerModalize(props: AddressPickerInputs & ScreenProps) {
  const map = useRef<MapCamera>(null);
  const { loading: isGeocoding, fetchGeoDetail } = useGeoDetail();
  const { loading: isSuggesting, fetchNewSections } = useYandexGeoSuggest(SUGGESTIONS);
  const [picker] = useState(
    () =>
      new AddressPickerStore(props, {
        geocode: async (query) => (await fetchGeoDetail({ query })).data,
        suggest: fetchNewSections,
        showOnMap: (point, zoom) => setYaMapCenterFromCoordinate(map.current, point, zoom),
        close: () => void NavigationService.dismissModal(props.componentId),
      }),
  );
  const { locality } = mainUserInfoStore;
  useEffect(() => void picker.start(locality?.center), [picker, locality]);

  const { top, bottom } = useSafeAreaInsets();
  const back = () => {
    Keyboard.dismiss();
    picker.back();
  };
  useHardwareBack(back);

  return (
    <View style={styles.page}>
      <View style={styles.page}>
        <PickerHeader picker={picker} inset={top} onBack={back} />
        <View style={styles.content}>
          <MapView ref={map} isAimed onCameraMoved={picker.onCameraMoved} />
          <SvgIcon
            name="LocationFilled"
            width={PIN_SIZE}
            height={PIN_SIZE}
            fill={ColorTheme.BLUE_600P}
            Stroke={ColorTheme.WHITE}
            style={styles.pin}
          />
          {picker.isListShown ? <SuggestionList picker={picker} loading={isSuggesting} /> : null}
        </View>
        {isGeocoding || picker.isLocating ? (
          // Lets touches through, so the user need not wait for the answer.
          <View style={styles.loader}>
            <Spinner aria-label="Загрузка" size="small" />
          </View>
        ) : null}
      </View>
      <BottomGroup picker={picker} inset={bottom} />
    </View>
  );
});
