import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKeyboardVisible, ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { TopBar } from '@/base/topBar';
import { ModalizeFooter } from '@/components/modalize';
import { Still } from '@/components/still';
import { EavModelFormsEdit } from '@/eav/editing';
import { FieldsList } from '@/eav/fields/frame';
import { EavPageContext, type FormsEditPageInputs } from '@/eav/navigation';
import { fadeIn, KeyframesView } from '@/platform/motion';
import { leave, useUnsaved } from '@/services/leaving';
import { type ScreenProps, useNavigationStatusBarAppearance } from '@/services/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { closePage, editing } from './editScreen';

/** The fields of one group. The changed ones are saved in one request. */
export default function EavModelFormsEditPage(props: FormsEditPageInputs & ScreenProps) {
  const [model] = useState(() => new EavModelFormsEdit({ ...props, close: () => closePage(props) }));
  const { onUpdate, onEntityUpdate } = model.changes;
  useNavigationStatusBarAppearance({ backgroundColor: ColorTheme.WHITE });
  useUnsaved(() => model.store.didChange);
  return (
    <View style={styles.page}>
      <TopBar title={props.title} showBack withSeparator onSpecificBack={model.discard} />
      <KeyframesView movement={fadeIn} style={styles.content}>
        <ZemlarKeyboardAvoidingView style={styles.content}>
          <StillWhileSaving model={model}>
            <EavPageContext value={editing}>
              <FieldsList
                fields={props.forms}
                list={model.listRef}
                onUpdate={onUpdate}
                onEntityUpdate={onEntityUpdate}
              />
            </EavPageContext>
          </StillWhileSaving>
        </ZemlarKeyboardAvoidingView>
      </KeyframesView>
      <Footer model={model} onCancel={() => void leave(props.componentId, model.discard)} />
    </View>
  );
}

interface PartProps {
  model: EavModelFormsEdit;
  children?: ReactNode;
}

/** Blocks the input during a save: later changes would not be sent, and would be lost with the page. */
const StillWhileSaving = observer(function StillWhileSaving({ model, children }: PartProps) {
  return <Still when={model.loading}>{children}</Still>;
});

const Footer = observer(function Footer({ model, onCancel }: PartProps & { onCancel: () => void }) {
  if (useKeyboardVisible()) return null;
  return (
    <ModalizeFooter
      supportBottomSafeArea
      loading={model.loading}
      Left={{
        title: 'Отмена',
        appearanceType: 'link_black',
        state: 'default',
        textStyle: styles.cancel,
        onPress: onCancel,
      }}
      Right={{
        title: 'Сохранить',
        state: model.didChange ? undefined : 'disabled',
        onPress: model.save,
      }}
    />
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  content: { flex: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  cancel: { ...FontStylesInter.Medium, ...FontSizeStyles['16_20'] },
});
