import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { Avatar } from '@/base/avatar';
import { Text } from '@/base/text';
import { StandardErrorFieldWrapper } from '@/eav/cells';
import type { AbstractCompositionCustomForm, FieldViewProps } from '@/eav/forms';
import { AbstractFormsModalizeModel, toBottomSheetFormsModalize } from '@/eav/navigation';
import { ColorTheme, GlobalStyles, Typography } from '@/theme';
import { FieldCard } from './FieldCard';

interface Props extends FieldViewProps<AbstractCompositionCustomForm> {
  style?: StyleProp<ViewStyle>;
}

const users = { page: 'users' } as const;

/** How many people take part, and a link to them. */
export const UsersCompositionCustomFormComponent = observer(function UsersCompositionCustomFormComponent({
  controller,
  onEntityUpdate,
  style,
}: Props) {
  const { appearance, title, error, onLayout, forms, selectedSize } = controller;
  const showPeople = () =>
    toBottomSheetFormsModalize({
      pageContext: users,
      model: new AbstractFormsModalizeModel({
        forms,
        title: title || 'Участники',
        updateModel: { onEntityUpdate: (entity) => onEntityUpdate?.(entity) },
      }),
    });
  return (
    <FieldCard style={[styles.card, style]}>
      <StandardErrorFieldWrapper error={error.value} onLayout={onLayout}>
        <AppearancePressable stateAppearancesType="default" style={styles.row} onPress={showPeople}>
          <Text style={[styles.title, appearance.header?.title?.style]}>{title}</Text>
          <Avatar size={30} theme="grey" title={String(selectedSize)} />
        </AppearancePressable>
      </StandardErrorFieldWrapper>
    </FieldCard>
  );
});

const styles = StyleSheet.create({
  card: { padding: 0 },
  row: { padding: 16 },
  title: { ...GlobalStyles.TextWrapper, ...Typography.title.m, color: ColorTheme.BLACK },
});
