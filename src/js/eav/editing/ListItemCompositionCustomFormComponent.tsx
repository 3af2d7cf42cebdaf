import { observer } from 'mobx-react-lite';
import { use } from 'react';
import { StyleSheet } from 'react-native';
import { ListItem } from '@/components/listItem';
import type { AbstractCompositionCustomForm, FieldViewProps } from '@/eav/forms';
import { BorderRadius, ColorTheme } from '@/theme';
import { editPageContext } from './context';

/** A row of the edit page for a group of fields: its content, and how many of its fields are filled. */
export const ListItemCompositionCustomFormComponent = observer(
  function ListItemCompositionCustomFormComponent({
    controller,
  }: FieldViewProps<AbstractCompositionCustomForm>) {
    const { toEditForms } = use(editPageContext);
    const { title = '', appearance, externalIdAndFieldArray, countSelectedForms, countForms } = controller;
    return (
      <ListItem
        title={{ text: title }}
        subTitle={{ text: externalIdAndFieldArray.map(([, field]) => field.title).join(', ') }}
        left={{ type: 'icon', iconProps: { name: appearance.iconName, Stroke: ColorTheme.BLUE_600P } }}
        label={{ text: `${countSelectedForms} / ${countForms}`, style: styles.count }}
        pressableContainerStyle={styles.row}
        onPress={() => toEditForms({ forms: controller.forms, followers: controller.followers, title })}
      />
    );
  },
);

const styles = StyleSheet.create({
  row: { borderRadius: BorderRadius.Default, overflow: 'hidden' },
  count: { paddingHorizontal: 8 },
});
