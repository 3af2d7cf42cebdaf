import { useState } from 'react';
import { Button, StyleSheet, View } from 'react-native';
import { Text, TextInput } from '@/base/text';
import { TopBar } from '@/base/topBar';
import { useEavNavigation } from '@/eav/navigation';
import { AbstractItemsPickerModalizeModel, toBottomSheetItemsPickerModalize } from '@/eav/sheets';
import { type AppRouteEntry, AppRoutesDictionary } from '@/services/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

const titleOf = (route: AppRouteEntry) => route.applicationInfo.title;

const routePicker = (chosen: AppRouteEntry | undefined) =>
  new AbstractItemsPickerModalizeModel<AppRouteEntry>({
    appearance: { placeholder: 'Выбор' },
    formOptions: { multiple: false, required: true, needToCheckBeforeEditRequiredBeforeUpdate: true },
    storeProps: {
      sections: [{ key: '0', data: [...AppRoutesDictionary.values()] }],
      selectedItems: chosen ? [chosen] : [],
      getKey: titleOf,
      getTitle: titleOf,
    },
    renderItem: ({ item, onPress }) => (
      <Text role="button" style={[styles.text, styles.row]} onPress={onPress}>
        {titleOf(item)}
      </Text>
    ),
    renderSelectedItem: (item) => <Text style={styles.text}>{titleOf(item)}</Text>,
  });

/** Opens the card of any record by its application and id. */
export default function TestNavigationScreen() {
  const [route, setRoute] = useState(AppRoutesDictionary.get('bid'));
  const [idText, setIdText] = useState('123');
  const { toCardDetail } = useEavNavigation();
  const choose = () =>
    toBottomSheetItemsPickerModalize({
      model: routePicker(route),
      onNewSelectedItems: ([first]) => setRoute(first),
    });
  const open = () => {
    const id = Number.parseInt(idText, 10);
    if (!route?.cardDetail || Number.isNaN(id)) return;
    void toCardDetail({
      componentName: route.cardDetail.componentName,
      passProps: { cardProps: { card: { id }, applicationInfo: route.applicationInfo } },
    });
  };
  return (
    <View style={styles.page}>
      <TopBar showBack title="Назад" />
      <View style={styles.content}>
        <Text style={styles.label}>Текущий раздел</Text>
        <Text role="button" style={[styles.text, styles.field]} onPress={choose}>
          {route ? titleOf(route) : ' Не выбрано'}
        </Text>
        <Text style={styles.label}>ID</Text>
        <TextInput
          aria-label="ID"
          keyboardType="number-pad"
          style={[styles.text, styles.field]}
          value={idText}
          onChangeText={setIdText}
        />
        <Button title={`Перейти в карточку № ${idText} ${route ? titleOf(route) : ''}`} onPress={open} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  content: { margin: 16 },
  label: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['15_20'],
    marginTop: 10,
    marginBottom: 5,
    color: ColorTheme.BLACK,
  },
  text: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
  field: { paddingVertical: 12 },
  row: { paddingVertical: 12, paddingHorizontal: 16 },
});
