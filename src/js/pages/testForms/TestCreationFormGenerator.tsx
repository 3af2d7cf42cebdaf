import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { MainButton } from '@/base/buttons';
import { SvgImageHint } from '@/base/illustrations';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { Spinner } from '@/base/spinner';
import { TopBar } from '@/base/topBar';
import { ModalizeFooter } from '@/components/modalize';
import { FieldsList } from '@/eav/fields/frame';
import type { FormListRef } from '@/eav/forms';
import type { ScreenProps } from '@/services/navigation';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';
import { floatingView } from './floatingViews';
import { TestForm } from './TestForm';

export interface TestFormInputs extends Partial<ScreenProps> {
  alias?: string;
  recordId?: number;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    TestCreationFormGenerator: TestFormInputs;
  }
}

const applications = { bid: 'Заявка', deal: 'Сделка', contact: 'Контакт', appraisal: 'Оценка' };

/** All fields of a record, in either style of views. For developers to try forms. */
export default observer(function TestCreationFormGenerator(props: TestFormInputs) {
  const [alias, setAlias] = useState(props.alias ?? 'bid');
  const [isFloating, setFloating] = useState(false);
  const list = useRef<FormListRef['current']>(null);
  const form = useMemo(() => new TestForm(alias, props.recordId ?? 1, list), [alias, props.recordId]);
  useEffect(() => void form.load(), [form]);

  return (
    <View style={styles.page}>
      <TopBar title="Форма записи" showBack={props.componentId !== undefined} withSeparator>
        <View style={styles.choices}>
          {Object.entries(applications).map(([key, title]) => (
            <Choice key={key} title={title} isChosen={key === alias} onPress={() => setAlias(key)} />
          ))}
          <Choice title="Подписи внутри" isChosen={isFloating} onPress={() => setFloating(!isFloating)} />
        </View>
      </TopBar>
      <ZemlarKeyboardAvoidingView style={styles.page}>
        <Fields form={form} list={list} isFloating={isFloating} />
      </ZemlarKeyboardAvoidingView>
      <Footer form={form} />
    </View>
  );
});

const Choice = ({ title, isChosen, onPress }: { title: string; isChosen: boolean; onPress: () => void }) => (
  <AppearancePressable
    stateAppearancesType={isChosen ? 'SelectableChips_selected' : 'SelectableChips'}
    Text={{ title }}
    onPress={onPress}
  />
);

interface FieldsProps {
  form: TestForm;
  list: FormListRef;
  isFloating: boolean;
}

const Fields = observer(function Fields({ form, list, isFloating }: FieldsProps) {
  const { store, changes, failed } = form;
  const { saving } = form.saver;
  const fields = useMemo(() => store?.blocks.flatMap(({ blocks }) => blocks.forms), [store]);
  if (failed) {
    return (
      <>
        <SvgImageHint imageName="SomethingWrong" text="Не удалось загрузить запись" />
        <MainButton appearanceType="text_button" title="Повторить" onPress={form.load} />
      </>
    );
  }
  if (!fields) return <Spinner style={styles.page} />;
  return (
    // Changes during a save would count as saved.
    <View style={[styles.page, saving && styles.still]}>
      <FieldsList
        fields={fields}
        list={list}
        onUpdate={changes?.onUpdate}
        viewOf={isFloating ? floatingView : undefined}
      />
    </View>
  );
});

const Footer = observer(function Footer({ form }: { form: TestForm }) {
  const didChange = form.changes?.didChange;
  return (
    <ModalizeFooter
      supportBottomSafeArea
      loading={form.saver.saving}
      Left={{ title: 'Отмена', appearanceType: 'link_black', state: 'default', onPress: form.cancel }}
      Right={{ title: 'Сохранить', state: didChange ? undefined : 'disabled', onPress: form.save }}
    />
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  still: { pointerEvents: 'none' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: DEFAULT_SPACING * 2, padding: DEFAULT_SPACING * 2 },
});
