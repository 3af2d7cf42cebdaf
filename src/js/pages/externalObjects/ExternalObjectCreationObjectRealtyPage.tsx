import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { TopBar } from '@/base/topBar';
import { ModalizeFooter } from '@/components/modalize';
import type { toExternalObjectCreationObjectRealtyPage } from '@/configs/external-object';
import { useUnsaved } from '@/services/leaving';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { Color } from '@/theme';
import { ExternalObjectCreationObjectRealtyPageModel } from './ExternalObjectCreationObjectRealtyPageModel';

type Inputs = Parameters<typeof toExternalObjectCreationObjectRealtyPage>[0] & ScreenProps;

/** Creates an object of the agency from another site's listing. */
export default observer(function ExternalObjectCreationObjectRealtyPage({
  componentId,
  externalObjectModel,
}: Inputs) {
  const close = () => void NavigationService.dismissModal(componentId);
  const [model] = useState(
    () =>
      new ExternalObjectCreationObjectRealtyPageModel({
        externalObjectModel,
        mainUserTimeZone: mainUserInfoStore.timezone,
        onSuccess: close,
      }),
  );
  useUnsaved(() => model.store.checkDidChange());
  const Form = model.store.component!;
  return (
    <ZemlarKeyboardAvoidingView style={styles.page}>
      <TopBar title="Создать объект" onSpecificBack={close} />
      <Form model={model.store} />
      <ModalizeFooter
        supportBottomSafeArea
        loading={model.loading}
        Left={{ title: 'Отмена', appearanceType: 'link_black', state: 'enabled', onPress: close }}
        Right={{ title: 'Создать', state: model.rightButtonState, onPress: model.createObjectRealty }}
      />
    </ZemlarKeyboardAvoidingView>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Color.background.primary } });
