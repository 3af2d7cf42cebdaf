import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { TopBar } from '@/base/topBar';
import { useHeavyPagePlaceholder } from '@/components/heavyPage';
import { ModalizeFooter } from '@/components/modalize';
import { Still } from '@/components/still';
import { DefaultEavModelHeader } from '@/eav/cards/headers';
import { onePageLook } from '@/eav/creation/onePage';
import { LinearStatuses } from '@/eav/fields/status';
import { BlockFlatFieldViewer } from '@/eav/list-fields-viewer';
import { type EavPage, EavPageContext, popIfShown } from '@/eav/navigation';
import { FadingView, KeyframesView, type Movement } from '@/platform/motion';
import { useUnsaved } from '@/services/leaving';
import type { ScreenProps } from '@/services/navigation';
import { ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { type ObjectRealtyEditInputs, ObjectRealtyEditModel } from './ObjectRealtyEditModel';

type Props = ObjectRealtyEditInputs & ScreenProps;

const editing: EavPage = { page: 'edit' };

const slideIn: Movement = {
  keyframes: { '0%': { transform: [{ translateY: '100%' }] }, '100%': { transform: [{ translateY: '0%' }] } },
  duration: 200,
  curve: 'ease-out',
};

/** All fields of an object in one list, below its marker and its statuses. */
export default function ObjectRealtyEdit(props: Props) {
  const { preparing, PlaceHolder } = useHeavyPagePlaceholder();
  return (
    <ZemlarKeyboardAvoidingView style={styles.page}>
      <TopBar title="Редактировать" showBack />
      {preparing ? <PlaceHolder /> : <Form {...props} />}
    </ZemlarKeyboardAvoidingView>
  );
}

function Form({ componentId, initData, cardInitData, onNewCardInitData }: Props) {
  const model = useMemo(() => {
    const close = () => void popIfShown(componentId);
    return new ObjectRealtyEditModel({ initData, cardInitData, onNewCardInitData, close });
  }, [componentId, initData, cardInitData, onNewCardInitData]);
  useUnsaved(() => model.store.didChange);
  return (
    <EavPageContext value={editing}>
      <Fields model={model} />
      <BottomBar model={model} />
    </EavPageContext>
  );
}

interface PartProps {
  model: ObjectRealtyEditModel;
}

const Fields = observer(function Fields({ model }: PartProps) {
  return (
    <Still when={model.loading}>
      <BlockFlatFieldViewer
        ref={model.listRef}
        formControllerSections={model.store.visibleFields}
        {...onePageLook({ ListHeaderComponent: <MarkerWithInfoForm model={model} /> })}
      />
    </Still>
  );
});

function MarkerWithInfoForm({ model }: PartProps) {
  return (
    <View style={styles.header}>
      <DefaultEavModelHeader model={model.header} onEntityUpdate={model.saveMarker}>
        <LinearStatuses
          statuses={model.statuses}
          statusIndex={model.status_index}
          contentContainerStyle={styles.statuses}
        />
      </DefaultEavModelHeader>
      <View style={GlobalStyles.FormBlockSeparator} />
    </View>
  );
}

const BottomBar = observer(function BottomBar({ model }: PartProps) {
  if (!model.didChange) return null;
  return (
    <FadingView style={styles.bar}>
      <KeyframesView movement={slideIn}>
        <ModalizeFooter
          supportBottomSafeArea
          needToShowLine
          loading={model.loading}
          Left={{ title: 'Очистить', state: 'default', onPress: model.discard }}
          Right={{ title: 'Изменить', onPress: model.save }}
        />
      </KeyframesView>
    </FadingView>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  // Extends over the list's padding, to both edges.
  header: { margin: -DEFAULT_SPACING * 2, marginBottom: DEFAULT_SPACING * 2 },
  statuses: { paddingVertical: DEFAULT_SPACING * 2, paddingHorizontal: DEFAULT_SPACING * 4 },
  bar: { overflow: 'hidden' },
});
