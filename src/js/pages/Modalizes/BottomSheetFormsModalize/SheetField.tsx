/*
 * Draws one form field with the view registered for its controller, and passes real changes on to
 * the owner. Every report from the view goes through `tell`, which compares the field's serialized
 * entity with the last one told. Some views are also wrapped in a white block with an optional
 * title.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import {
  AbstractCompositionCustomForm,
  type AbstractFilterFormController,
  type FieldEntities,
  type FieldViewName,
  fieldView,
} from '@/eav/forms';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';

interface Props {
  controller: AbstractFilterFormController;
  onEntityUpdate?: (entity: FieldEntities) => void;
  close: () => void;
}

export function SheetField({ controller, onEntityUpdate, close }: Props) {
  // Without a loaded user the entity is built with the ID -1.
  const read = () => controller.getEntityForCreate(mainUserInfoStore.user?.id ?? -1, true);
  // A mutable holder that lives as long as the component; changing it causes no redraw. It starts
  // with the entity at the first render, so the first report is measured against that.
  const [told] = useState(() => ({ entity: JSON.stringify(read()) }));
  const tell = () => {
    const entity = read();
    const written = JSON.stringify(entity);
    // Some views also report when they are first shown, without a change.
    if (written === told.entity) return;
    // Stored before the callback, so a repeated report during it is ignored. Going from A to B and
    // back to A tells the owner twice, since each step differs from the one before.
    told.entity = written;
    onEntityUpdate?.(entity);
  };
  const Field = fieldView(controller.Component, controller);
  // A controller without a view takes no room. The hook above has already run, so the order of
  // hooks stays the same.
  if (!Field) return null;
  const field = <Field controller={controller} onOpenNewScreen={close} onUpdate={tell} />;
  if (!withoutGround.has(controller.Component)) return field;
  // False for controllers that aren't composition forms, which then get the white block without a
  // title.
  const title = controller instanceof AbstractCompositionCustomForm && controller.title;
  return (
    <View style={styles.ground}>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {field}
    </View>
  );
}

/** The views that need a white background. */
const withoutGround = new Set<FieldViewName | undefined>([
  'InformationString',
  'StepListCompositionCustomFormComopnent',
]);

const styles = StyleSheet.create({
  ground: {
    paddingHorizontal: DEFAULT_SPACING * 4,
    paddingVertical: DEFAULT_SPACING * 2,
    borderRadius: BorderRadius.Medium,
    backgroundColor: ColorTheme.WHITE,
  },
  title: { marginVertical: DEFAULT_SPACING, ...Typography.title.m, color: ColorTheme.BLACK },
});
