import { useMemo } from 'react';
import { View } from 'react-native';
import { Text } from '@/base/text';
import { type AttachedFile, FileComponent } from '@/components/attachments';
import { LinkText } from '@/components/linkText';
import { MarkerBadge } from '@/components/markerBadge';
import { CommentService, useMentionUserLinkMatchers } from '@/components/mentions';
import { styles } from './ActivityItem.styles';
import type { Activity, ActivityData, FieldChange, GroupRecord } from './GroupActivity';
import { getValueRaw } from './getValueRaw';
import { createRelationMatchers } from './recordLinks';

interface Props {
  item: Activity;
  /** The program with which the activity's group was made, such as the mobile app. */
  creation: GroupRecord['created_via'];
}

/** One thing that happened to a record. */
export function ActivityItem({ item, creation }: Props) {
  const { type, event_id } = item;
  if (!item.data) return null;
  if (type === 'file') return <FileComponent file={item.data as AttachedFile} style={styles.file} />;
  const data = item.data as ActivityData;
  if (type === 'reference') return <ReferenceComponent {...data} />;
  if (type.includes('marker_')) {
    return (
      <View style={styles.row}>
        <Text style={styles.label}>{type === 'marker_down' ? 'Маркер снят - ' : 'Установлен маркер - '}</Text>
        <MarkerBadge size={11} preset="activity" color={data.color ?? ''} />
      </View>
    );
  }
  if (type === 'status') {
    return (
      <Text style={styles.label}>
        Статус - <Text style={{ color: data.color }}>{data.title}</Text>
      </Text>
    );
  }
  if (data.fields) return <FieldsComponent fields={data.fields} event_id={event_id} />;
  if (typeof data.rich_value === 'string') return <CommentComponent activity={{ data }} />;
  if (type === 'up_like') return <Text style={styles.told}>Добавил(а) отметку «Мне нравится»</Text>;
  if (type === 'creation') {
    const from = creation?.name ? ` "${creation.name}"` : '';
    return <Text style={styles.told}>{`Создал(а) это из приложения${from}`}</Text>;
  }
  return null;
}

function ReferenceComponent({ title = '', url = '' }: ActivityData) {
  const matchers = useMemo(() => createRelationMatchers(title), [title]);
  return (
    <Text style={styles.text}>
      Данная карточка связана с <LinkText text={url} matchers={matchers} />
    </Text>
  );
}

export const FieldsComponent = ({
  fields,
  event_id,
}: {
  fields: readonly FieldChange[];
  event_id: number;
}) => (
  <View key={`field ${event_id}`} style={styles.fields}>
    {fields.map(({ field, to }) => (
      <Text key={field.external_id} numberOfLines={1} style={styles.field}>
        {`${field.label} - ${getValueRaw(field, to?.[0], 'activity')}`}
      </Text>
    ))}
  </View>
);

export function CommentComponent({ activity }: { activity: { data: ActivityData } }) {
  const { rich_value, files } = activity.data;
  const matchers = useMentionUserLinkMatchers();
  const text = useMemo(() => CommentService.commentFormatter(rich_value ?? ''), [rich_value]);
  return (
    <View style={styles.comment}>
      <LinkText text={text} matchers={matchers} style={styles.text} />
      {files && files.length > 0 ? <Text style={styles.files}>{`+ ${files.length} файла`}</Text> : null}
    </View>
  );
}
