import '../stepViews';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { ScrollView } from '@/base/scrolling';
import { ColorfulTag, ColorfulTagModel } from '@/components/colorfulTag';
import { FadeIn } from '@/components/fadeIn';
import { SheetScrollView } from '@/components/modalize';
import { type FieldViewProps, fieldView, offsetOfFirst, type StepBlockForFormsStore } from '@/eav/forms';
import { afterInteractions } from '@/platform/interactions';
import { BorderRadius, ColorTheme } from '@/theme';

interface Props {
  model: StepBlockForFormsStore;
}

const GAP = 8;

function Form({ controller }: FieldViewProps) {
  const Field = fieldView(controller.Component, controller);
  return Field && <Field controller={controller} />;
}

/** Scrolls to the first field with an error: it may be out of sight when a refusal leads back to its step. */
function useScrollToError({ forms }: StepBlockForFormsStore) {
  const list = useRef<ScrollView>(null);
  useEffect(() => {
    const offset = () => offsetOfFirst(forms, ({ errorText }) => Boolean(errorText));
    // Only for the first error: when one of several is corrected, the list must not move.
    return reaction(
      () => offset() !== undefined,
      (hasError) => {
        if (hasError) afterInteractions(() => list.current?.scrollTo({ y: offset() }));
      },
      { fireImmediately: true },
    );
  }, [forms]);
  return list;
}

/** All fields of a step in a sheet. */
export const MultipleBlockForFieldsComponent = observer(function MultipleBlockForFieldsComponent({
  model,
}: Props) {
  return (
    <SheetScrollView ref={useScrollToError(model)} contentContainerStyle={styles.list}>
      {model.forms.map((form) => (
        <Form key={form.key} controller={form} />
      ))}
    </SheetScrollView>
  );
});

/** All fields of a step on a page, each in a card. */
export const FlatlistBlockForFieldsComponent = observer(function FlatlistBlockForFieldsComponent({
  model,
}: Props) {
  return (
    <ScrollView
      ref={useScrollToError(model)}
      style={styles.grey}
      contentContainerStyle={styles.list}
      keyboardShouldPersistTaps="always"
    >
      {model.forms.map((form) => (
        <View key={form.key} style={styles.card}>
          <Form controller={form} />
        </View>
      ))}
    </ScrollView>
  );
});

const ErrorTag = observer(function ErrorTag({ controller: { errorText: text } }: FieldViewProps) {
  const tag = useMemo(
    () =>
      new ColorfulTagModel({ text, backgroundColor: ColorTheme.Red_0_16, textColor: ColorTheme.Red_600P }),
    [text],
  );
  if (!text) return null;
  return (
    <FadeIn role="alert" style={styles.error}>
      <ColorfulTag model={tag} size="Large" style={styles.tag}>
        <SvgIcon name="Warning" width={20} height={20} Stroke={ColorTheme.Red_600P} />
      </ColorfulTag>
    </FadeIn>
  );
});

/** A step that is one question: its first field fills it. */
export const StepSingleBlockForFieldsComponent = observer(function StepSingleBlockForFieldsComponent({
  model,
}: Props) {
  const [form] = model.forms;
  if (!form) return null;
  return (
    <View style={[styles.page, form.appearance.containerStyle]}>
      <View style={styles.fill}>
        <Form key={form.key} controller={form} />
      </View>
      <View style={styles.line} />
      <ErrorTag controller={form} />
    </View>
  );
});

const styles = StyleSheet.create({
  list: { padding: GAP, rowGap: GAP },
  grey: { backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  card: { borderRadius: BorderRadius.Default, overflow: 'hidden', backgroundColor: ColorTheme.WHITE },
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  fill: { flex: 1 },
  line: { height: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  error: { marginTop: GAP, marginHorizontal: 16 },
  // The icon comes after the text of a tag.
  tag: { flexDirection: 'row-reverse', justifyContent: 'flex-end', columnGap: GAP },
});
