import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import {
  AbstractFieldBooleanFormController,
  AbstractFieldCategoryFormController,
  AbstractFieldDateFormController,
  AbstractFieldDateWithTextValue,
  AbstractFieldJsonFormController,
  AbstractFieldStatusFormController,
  AbstractFilterFormController,
  type ChoiceItem,
  type FieldViewName,
  JsonItem,
} from '@/eav/forms';
import { AbstractFormsModalizeModel, toBottomSheetFormsModalize } from '@/eav/navigation';
import { SpecialItems } from '@/eav/relations';
import { ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';
import { FieldsList } from '../frame';

const notSelected = { key: 'special_default', data: [SpecialItems.not_selected as ChoiceItem] };
const options = (...texts: string[]) => texts.map((text, index) => ({ id: index + 1, text }));
const rooms = Array.from({ length: 14 }, (_, index) => `${index + 1}-комнатная`);

const props = (title: string, multiple = false, hint?: string) =>
  AbstractFilterFormController.getRandomConstructorProps({
    key: title,
    appearance: { placeholder: 'Не заполнено', header: { title: { text: title } }, hint },
    formOptions: { multiple },
  });
const category = (title: string, Component: FieldViewName, texts: string[], multiple?: boolean) =>
  new AbstractFieldCategoryFormController({
    ...props(title, multiple),
    Component,
    storeProps: { sections: [{ key: 'items', data: options(...texts) }, notSelected] },
  });
const boolean = (title: string, Component: FieldViewName, texts: [no: string, yes: string]) =>
  new AbstractFieldBooleanFormController({
    ...props(title, false, 'Видно только сотрудникам'),
    Component,
    storeProps: {
      sections: [
        { key: 'items', data: texts.map((text, index) => ({ id: index === 1, text })) },
        notSelected,
      ],
    },
  });
const status = (title: string, id: number) => ({ id, title, color: '#1d82f5', bg_color: '#e6f1fe' });
const statuses = [
  'Первый контакт',
  'Подобраны объекты',
  'Были показы',
  'Подготовка к сделке',
  'Завершена',
].map(status);
const address = (city: string, street: string) => ({ city, street });
const read = (item: unknown) => item as ReturnType<typeof address>;

/** Fields that no sample record shows in this way. */
const makeFields = (): AbstractFilterFormController[] => [
  new AbstractFieldStatusFormController({
    ...props('Статус'),
    initValues: statuses.slice(3, 4),
    statuses,
    Component: 'HorizontalStatusComponent',
  }),
  category('Вид дохода', 'StaticRelationComponent', ['Найм', 'Свой бизнес', 'Пенсия']),
  category('Планировка', 'StaticRelationComponent', rooms),
  category('Планировки', 'FormCategoryComponent', rooms, true),
  boolean('Состояние', 'ModalizeBooleanComponent', ['Черновик', 'Опубликовано']),
  boolean('Состояние внутри', 'FormModalizeBooleanComponent', ['Черновик', 'Опубликовано']),
  boolean('Торг', 'SwitchBooleanComponent', ['Нет', 'Да']),
  boolean('Торг внутри', 'FormBooleanComponent', ['Нет', 'Да']),
  new AbstractFieldDateWithTextValue(
    { ...props('Следующий контакт'), storeProps: {}, Component: 'StandardFieldDateWithTextComponent' },
    { external_id: 'result_last_contact' },
  ),
  new AbstractFieldDateFormController({
    ...props('Дни рождения детей', true),
    storeProps: {},
    Component: 'FormDateComponent',
  }),
  new AbstractFieldJsonFormController({
    ...props('Адрес регистрации'),
    storeProps: {
      sections: [{ key: '0', data: [address('Москва', 'Арбат'), address('Екатеринбург', 'Мира')] }],
    },
    parseValue: (item) =>
      new JsonItem({
        item,
        getTitle: (value) => `${read(value).city}, ${read(value).street}`,
        getModalizeItem: (value) => ({ title: read(value).street, subTitle: read(value).city }),
      }),
    Component: 'StandardJsonComponent',
  }),
];

export default storyOf('Fields', 'Choices', () => {
  const fields = useMemo(makeFields, []);
  const [told, setTold] = useState<unknown>();
  const editable = knobs.boolean('Можно менять', true);
  const message = knobs.text('Ошибка', '');
  useEffect(() => {
    for (const field of fields) {
      field.setEditable(editable);
      field.setError(message || undefined);
    }
  }, [fields, editable, message]);
  const showInSheet = () =>
    toBottomSheetFormsModalize({
      model: new AbstractFormsModalizeModel({
        title: 'Служебная информация',
        forms: fields,
        updateModel: { onEntityUpdate: setTold },
      }),
    });
  return (
    <View style={styles.page}>
      <Text aria-label="Ответ" style={styles.told}>
        {told === undefined ? 'Ответа еще нет' : JSON.stringify(told)}
      </Text>
      <MainButton title="В шторке" appearanceType="text_button" onPress={showInSheet} />
      <FieldsList fields={fields} onUpdate={({ values }) => setTold(values)} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  told: { ...Typography.paragraph.s, margin: DEFAULT_SPACING * 2, color: ColorTheme.BLACK },
});
