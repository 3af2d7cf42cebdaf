import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import {
  AbstractFieldNumberFormController,
  AbstractFilterFormController,
  type FormOptions,
  fieldView,
} from '@/eav/forms';
import { ColorTheme, Typography } from '@/theme';

interface Props {
  key: string;
  title?: string;
  hint?: string;
  placeholder?: string;
  formOptions?: Partial<FormOptions>;
}

/** What a story builds its field from. */
export const storyField = ({ key, title, hint, placeholder, formOptions }: Props) =>
  AbstractFilterFormController.getRandomConstructorProps({
    key,
    // Settings that the story does not give keep their defaults.
    appearance: {
      hint,
      ...(placeholder !== undefined && { placeholder }),
      header: { title: title === undefined ? {} : { text: title } },
    },
    formOptions,
  });

interface FrameProps {
  controller: AbstractFilterFormController;
  error?: string;
  /** A line below the field. */
  note?: string;
  /** Without them the controller's own view is drawn. */
  children?: ReactNode;
}

export function StoryField({ controller, error, note, children }: FrameProps) {
  useEffect(() => controller.setError(error), [controller, error]);
  const Own = children ? undefined : fieldView(controller.Component, controller);
  return (
    <View style={styles.page}>
      {Own ? <Own controller={controller} /> : children}
      {note && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 8, rowGap: 8 },
  note: { ...Typography.paragraph.s, color: ColorTheme.BLACK },
});

/** A label and its value, as a card shows them. */
export const storyRow = (title: string, value: string) =>
  new AbstractFieldNumberFormController({
    ...storyField({ key: title, title }),
    storeProps: { value },
    Component: 'InformationString',
  });
