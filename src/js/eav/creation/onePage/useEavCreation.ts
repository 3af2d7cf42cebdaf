import { useCallback, useMemo, useRef } from 'react';
import type { BlocksOfFieldsStore, FormListRef } from '@/eav/forms';
import { EAVInitApplicationData, useEavInit } from '@/eav/model';
import { type PageCreationInputs, popIfShown, useEavNavigation } from '@/eav/navigation';
import type { Entity } from '@/eav/requests';
import { useUnsaved } from '@/services/leaving';
import { NavigationService } from '@/services/navigation';
import { INTERNAL_ERROR } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { useObserved } from '@/utils/useObserved';
import { type OnePageConfig, OnePageCreation } from './OnePageCreation';

export interface EavCreationOptions<Store extends BlocksOfFieldsStore> extends OnePageConfig<Store> {
  pageProps: PageCreationInputs;
  /** Called instead of opening the new record's card. */
  onSuccess?: () => void;
}

/**
 * The logic behind a screen that creates a record on one page. Its form is recreated, and loses what was typed, when
 * the configuration, the store's factory or the parser changes: keep them outside the component.
 */
export function useEavCreation<Store extends BlocksOfFieldsStore>(options: EavCreationOptions<Store>) {
  const {
    pageProps,
    onSuccess,
    formGeneratorConfig,
    customStore,
    parseInitData,
    createType,
    success_status,
  } = options;
  const { applicationInfo, fromEavModel, cardDetailConfig, rootComponentId } = pageProps;
  const init = useEavInit({ application: applicationInfo, dontLoadOnStart: Boolean(pageProps.initData) });
  const initData = pageProps.initData ?? init.initData;
  const listRef = useRef<FormListRef['current']>(null);
  const creation = useMemo(
    () =>
      initData &&
      new OnePageCreation(
        { formGeneratorConfig, customStore, parseInitData, createType, success_status },
        { initData, fromEavModel, listRef },
      ),
    [formGeneratorConfig, customStore, parseInitData, createType, success_status, initData, fromEavModel],
  );
  const loading = useObserved(useCallback(() => creation?.loading ?? false, [creation]));
  const status = useObserved(useCallback(() => creation?.network.status ?? 'isWaiting', [creation]));
  const { toCardDetail, componentId = '' } = useEavNavigation();
  useUnsaved(() => Boolean(creation?.isUnsaved));

  const createCard = async ({ additionalEntity }: { additionalEntity?: Entity } = {}): Promise<void> => {
    if (!creation || !initData || !mainUserInfoStore.user)
      return localNotifyService.showError(INTERNAL_ERROR);
    const reply = await creation.send(additionalEntity);
    if (!reply) return;
    if (onSuccess && NavigationService.isInUse(componentId)) return onSuccess();
    const finish = async () => {
      void localNotifyService.showSuccess('Запись создана');
      await popIfShown(componentId);
    };
    if (!reply.data) return finish();
    if (!NavigationService.isInUse(componentId)) {
      pageProps.onNewModel?.({ model: reply.data, isLate: true });
      return finish();
    }
    const cardProps = { cardInitData: reply.data, initData: new EAVInitApplicationData(initData) };
    const opening = toCardDetail({
      componentName: cardDetailConfig.componentName,
      passProps: { rootComponentId, cardProps },
    });
    // The form closes beneath the new card. If no card opens, a toast tells of the record.
    await opening.then(() => NavigationService.pop(componentId)).catch(finish);
  };

  return {
    initData,
    loadingInitData: init.loading,
    hasErrorInitData: init.hasError && !init.loading,
    reloadInitData: init.reload,
    creationStore: creation?.store,
    createCard,
    loading,
    status,
    hasError: status === 'isError',
    toCardDetail,
    listRef,
  };
}

export type EavCreation = ReturnType<typeof useEavCreation<BlocksOfFieldsStore>>;
