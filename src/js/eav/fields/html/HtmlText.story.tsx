import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { knobs, storyOf } from '@/base/story';
import { AbstractFieldTextFormController, AbstractFilterFormController } from '@/eav/forms';
import { ColorTheme } from '@/theme';
import { HtmlTextComponent } from './HtmlTextComponent';

const sample =
  '<p>Ключи у <b>охраны</b>, показ после 18:00.</p><ul><li>вид во двор</li><li>ремонт 2021 года</li></ul>' +
  '<p><a href="https://example.ru/plan">План этажа</a></p><script>document.title = "взлом"</script>';

/** A formatted text, with a script in it that must not run. */
export default storyOf('Fields', 'HtmlText', () => {
  const editable = knobs.boolean('editable', true);
  const required = knobs.boolean('required', true);
  const field = useMemo(
    () =>
      new AbstractFieldTextFormController({
        ...AbstractFilterFormController.getRandomConstructorProps({
          key: 'note',
          appearance: { header: { title: { text: 'Примечание' } } },
          formOptions: { type: 'text', editable, required },
        }),
        storeProps: { value: sample },
      }),
    [editable, required],
  );
  const error = knobs.text('Ошибка', '');
  if (field.error.value !== error) field.setError(error);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <HtmlTextComponent controller={field} />
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: 8, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
});
