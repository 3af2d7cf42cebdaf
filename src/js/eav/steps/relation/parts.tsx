import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Text } from '@/base/text';
import type { AbstractFieldRelationFormController, FieldViewProps } from '@/eav/forms';
import type { RelationItemModel } from '@/eav/relations';
import { Color, ColorTheme, Typography } from '@/theme';
import { OPTIONS_GAP, OptionBox } from '../choices/OptionBox';

export type RelationStepProps = FieldViewProps<AbstractFieldRelationFormController>;

export const AddOption = (props: { title: string; onPress: () => void; testID?: string }) => (
  <OptionBox {...props} iconProps={{ name: 'AddPerson', Stroke: ColorTheme.BLUE_600P }} />
);

export const SectionTitle = ({ title }: { title?: string }) =>
  title ? <Text style={styles.title}>{title}</Text> : null;

interface CellProps {
  item: RelationItemModel;
  controller: AbstractFieldRelationFormController;
  onChoose?: (item: RelationItemModel) => void;
  testID?: string;
}

/** A record that can be chosen, or a chosen one with a cross to remove it. */
export const DefaultOptionRelationCell = observer(function DefaultOptionRelationCell(props: CellProps) {
  const { item, controller } = props;
  const chosen = controller.store.isSelected(item);
  return (
    <OptionBox
      testID={props.testID}
      startsLeft
      title={item.title}
      subTitle={{ text: item.subTitle }}
      avatar={item.avatar}
      state={item.hasErrorToLoadData ? 'error' : chosen ? 'focused' : undefined}
      loading={item.loading}
      couldDelete={chosen}
      onPress={() => props.onChoose?.(item)}
      onIconPress={() => controller.store.deleteItem(item)}
    />
  );
});

export const styles = StyleSheet.create({
  list: { padding: 16, rowGap: OPTIONS_GAP },
  group: { rowGap: OPTIONS_GAP },
  title: { ...Typography.label.l, marginTop: OPTIONS_GAP, color: Color.text.secondary },
});
