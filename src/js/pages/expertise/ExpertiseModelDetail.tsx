import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { ExpertiseModelConfig } from '@/configs/expertise/card';
import { EavPageModelDetailWrapper } from '@/eav/cards/shell';
import { type CardDetailStoreProps, useEavCardDetail } from '@/eav/cards/source';
import { registerFieldViews } from '@/eav/forms';
import type { CardPageInputs } from '@/eav/navigation';
import { DefaultDocumentPluginForm } from './checklist/DefaultDocumentPluginForm';
import { useDocumentPluginService } from './checklist/useDocumentPluginService';
import { makeExpertiseStore } from './makeExpertiseStore';

registerFieldViews({ DefaultDocumentPluginForm });

declare module '@/eav/forms/fieldViews' {
  interface FieldViews {
    DefaultDocumentPluginForm: true;
  }
}

/** The card of a legal expertise, with the checklist of the documents that its deal needs. */
export default observer(function ExpertiseModelDetail({ cardProps, rootComponentId }: CardPageInputs) {
  const { documentList, hasError, fetchDocumentList } = useDocumentPluginService();
  useEffect(fetchDocumentList, [fetchDocumentList]);
  // Memoised, since a new function would rebuild the form.
  const customParseStore = useCallback(
    (props: CardDetailStoreProps) => makeExpertiseStore(props, documentList?.list ?? []),
    [documentList],
  );
  const card = useEavCardDetail({
    cardProps,
    rootComponentId,
    mainFormGeneratorConfig: ExpertiseModelConfig,
    customParseStore,
  });
  return (
    <EavPageModelDetailWrapper
      {...card}
      title={card.cardInfo?.title ?? 'Экспертиза'}
      loading={card.loading || !(documentList || hasError)}
    />
  );
});
