import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { BasicTextInput } from '@/base/inputs';
import { knobs, storyOf } from '@/base/story';
import { type EAVFieldsWithValues, formatEavField, type RelationValue } from '@/eav/model';
import { useRelationRoute } from '@/eav/navigation';
import { toActionSheetModalize } from '@/services/sheets';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { Color, ColorTheme, Typography } from '@/theme';
import { ShownRecord } from './ShownRecord';

function Action({ title, onPress }: { title: string; onPress: () => unknown }) {
  return (
    <MainButton
      title={title}
      appearanceType="link_button_gray"
      sizeAppearanceType="button"
      size="small"
      onPress={() => void onPress()}
    />
  );
}

function Field({ field }: { field: EAVFieldsWithValues }) {
  const { checkRelationItem } = useRelationRoute();
  const text = formatEavField({
    inputData: { field },
    emptyPlaceholder: '—',
    timezone: mainUserInfoStore.timezone,
  });
  const related = field.type === 'relation' ? field.getValues<'relation'>() : [];
  const press = (item: RelationValue) =>
    checkRelationItem({ item, onChange: () => undefined, couldEdit: false });
  return (
    <View>
      <Text style={styles.label}>{field.label}</Text>
      {related.length === 0 ? <Text style={styles.text}>{text}</Text> : null}
      {related.map((item) => (
        <Text key={item.value.id} role="button" style={styles.link} onPress={() => press(item)}>
          {item.value.title}
        </Text>
      ))}
    </View>
  );
}

const Card = observer(function Card({ record }: { record: ShownRecord }) {
  const { model, starred, likeId, followed } = record;
  const [typed, setTyped] = useState('');
  const name = model?.fields.find(({ type, config }) => type === 'string' && !config?.is_system_attribute);
  if (!model) return null;
  // A refusal has been told by a toast, and what the record says has not changed.
  const told = (asked: () => Promise<unknown>) => () => asked().catch(() => undefined);
  return (
    <>
      <View style={[styles.head, { backgroundColor: model.status.getGradientColor()[1] }]}>
        <Text role="heading" style={styles.title}>
          {model.getCardTitle()}
        </Text>
        <Text style={styles.title}>{[model.subtitle, model.status.title].filter(Boolean).join(', ')}</Text>
      </View>
      <View style={styles.actions}>
        <Action title={starred ? 'В избранном' : 'В избранное'} onPress={told(() => record.star())} />
        <Action title={likeId ? 'Нравится' : 'Оценить'} onPress={told(() => record.like())} />
        <Action title={followed ? 'Вы подписаны' : 'Подписаться'} onPress={told(() => record.follow())} />
        <Action title="Поделиться" onPress={() => model.onExport()} />
        {model.actions ? (
          <Action title="Действия" onPress={() => toActionSheetModalize(model.actions!)} />
        ) : null}
      </View>
      {name ? (
        <>
          <BasicTextInput placeholder={name.label} value={typed} onChangeText={setTyped} />
          <Action title="Сохранить" onPress={told(() => record.write(name.external_id, typed))} />
        </>
      ) : null}
      {model.fields.map((field) => (
        <Field key={field.external_id} field={field} />
      ))}
    </>
  );
});

/** Any record with all that can be done to it before there are cards. */
function RecordPage() {
  const alias = knobs.text('alias', 'bid');
  const id = knobs.number('id', 1);
  const record = useMemo(() => new ShownRecord(alias, id), [alias, id]);
  useEffect(() => void record.load().catch(() => undefined), [record]);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card record={record} />
    </ScrollView>
  );
}

export default storyOf('Page', 'Record', RecordPage);

const styles = StyleSheet.create({
  page: { padding: 16, rowGap: 12, backgroundColor: ColorTheme.WHITE },
  head: { padding: 16, rowGap: 4, borderRadius: 12 },
  title: { ...Typography.title.m, color: ColorTheme.WHITE },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  label: { ...Typography.paragraph.s, color: Color.text.secondary },
  text: { ...Typography.paragraph.m, color: ColorTheme.BLACK },
  link: { ...Typography.paragraph.m, color: ColorTheme.BLUE_700 },
});
