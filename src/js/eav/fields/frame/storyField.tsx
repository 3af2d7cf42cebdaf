import { type ReactNode, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AbstractFilterFormController, type FormOptions } from '@/eav/forms';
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
    appearance: { hint, placeholder, header: { title: { text: title } } },
    formOptions,
  });

interface FrameProps {
  controller: AbstractFilterFormController;
  error?: string;
  /** A line below the field. */
  note?: string;
  children: ReactNode;
}

export function StoryField({ controller, error, note, children }: FrameProps) {
  useEffect(() => controller.setError(error), [controller, error]);
  return (
    <View style={styles.page}>
      {children}
      {note && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 8, rowGap: 8 },
  note: { ...Typography.paragraph.s, color: ColorTheme.BLACK },
});
