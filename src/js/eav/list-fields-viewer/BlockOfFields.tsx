import { observer } from 'mobx-react-lite';
import type { ComponentType, ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/base/buttons';
import { Text } from '@/base/text';
import type { AbstractFilterFormController } from '@/eav/forms';
import { AbstractFormsModalizeModel, toBottomSheetFormsModalize } from '@/eav/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { useMadeFrom } from '@/utils/useMadeFrom';
import { FieldsOfBlock } from './FieldsOfBlock';
import { groupFields } from './groups';
import type { FieldListAppearance, FormSection } from './types';

interface Props {
  block: FormSection;
  title?: string;
  /** How many fields of a longer block are shown, with a link to all of them. */
  maximumVisibleFields?: number;
  renderForm: (form: AbstractFilterFormController) => ReactElement | null;
  FormSeparatorComponent?: ComponentType;
  additionalFlatlistProps?: FieldListAppearance['additionalFormFlatlistProps'];
  contentContainer?: StyleProp<ViewStyle>;
  toggleTitle?: { enhanced: string };
}

export const BlockOfFields = observer(function BlockOfFields(props: Props) {
  const { block, title, maximumVisibleFields, renderForm, toggleTitle } = props;
  const { forms } = block.blocks;
  const hasMore = maximumVisibleFields !== undefined && forms.length > maximumVisibleFields;
  const visible = hasMore ? forms.slice(0, maximumVisibleFields) : forms;

  const getGroups = useMadeFrom(forms, groupFields);
  const showAll = () => {
    const model = { title: title || 'Информация', forms: getGroups(), updateModel: {} };
    void toBottomSheetFormsModalize({ model: new AbstractFormsModalizeModel(model) });
  };

  return (
    <View>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      <FieldsOfBlock
        fields={visible}
        renderForm={renderForm}
        Separator={props.FormSeparatorComponent}
        style={props.contentContainer}
        listProps={props.additionalFlatlistProps}
      />
      {hasMore && (
        <MainButton
          appearanceType="link_blue"
          title={toggleTitle?.enhanced ?? 'Показать еще'}
          textStyle={styles.link}
          contentStyle={styles.linkContent}
          onPress={showAll}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  title: { ...FontStylesInter.SemiBold, ...FontSizeStyles['15_20'], color: ColorTheme.BLACK },
  link: { ...FontStylesInter.Medium, ...FontSizeStyles['14_20'] },
  linkContent: { alignItems: 'flex-start' },
});
