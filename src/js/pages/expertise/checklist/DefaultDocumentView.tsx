import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { toChooseMultipleModalize } from '@/services/sheets';
import { Color, ColorTheme, GlobalStyles, Typography } from '@/theme';
import { Action } from './ActionCell';
import type { DocumentRow } from './documents';

interface Props {
  item: DocumentRow;
  /** Called with the fields of the chosen marks. */
  onMarks: (fields: ReadonlySet<string>) => void;
  onDelete: () => void;
}

function chooseMarks({ item, onMarks, onDelete }: Props) {
  const remove = <Action title="Удалить из списка" icon="Bin" color={ColorTheme.BLUE_700} />;
  void toChooseMultipleModalize({
    header: { title: 'Выберите' },
    multiple: true,
    sections: [{ data: item.documentEmitters }],
    getKey: (mark) => mark.external_id,
    getTitle: (mark) => mark.title,
    selectedKeys: item.setMarks.map((mark) => mark.external_id),
    onNewKeys: onMarks,
    actionProps: {
      actions: [{ action: 'delete', renderProps: { children: remove, style: styles.remove } }],
      getKey: (action) => action,
      onAction: onDelete,
    },
  });
}

/** A document of the checklist with its marks. */
export const DefaultDocumentView = observer(function DefaultDocumentView(props: Props) {
  const { title, setMarks, relation_id } = props.item;
  return (
    <View testID={`document_${relation_id}`} style={styles.row}>
      <View style={GlobalStyles.TextWrapper}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <View style={styles.marks}>
          {setMarks.length === 0 && <Text style={styles.label}>Без назначения</Text>}
          {setMarks.map((mark) => (
            <View key={mark.external_id} style={styles.mark}>
              <SvgIcon name="Done" width={16} height={16} Stroke={ColorTheme.BLUE_600P} />
              <Text style={styles.label}>{mark.title}</Text>
            </View>
          ))}
        </View>
      </View>
      <AppearancePressable
        stateAppearancesType="icon_gray"
        aria-label={`Назначение: ${title ?? ''}`}
        Icon={{ name: 'MoreVertical' }}
        onPress={() => chooseMarks(props)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  title: { ...Typography.paragraph.m, color: ColorTheme.BLACK },
  marks: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  mark: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  label: { ...Typography.paragraph.s, color: Color.text.secondary },
  remove: { paddingVertical: 12, paddingHorizontal: 16 },
});
