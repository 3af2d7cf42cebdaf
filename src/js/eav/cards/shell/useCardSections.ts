import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { CardMenuModel, EavPageModelDetailWrapperTabs as Tabs } from '@/eav/cards/menu';
import { useComponentId } from '@/services/navigation';
import { makeSections } from './makeSections';
import type { EavPageModelDetailWrapperProps } from './types';

/** The section that a notification of this type speaks of. */
const notifiedTabs: Readonly<Record<string, Tabs>> = {
  file: Tabs.DOCS,
  file_remove: Tabs.DOCS,
  comment: Tabs.COMMENTS,
  mention: Tabs.COMMENTS,
  up_like: Tabs.COMMENTS,
  down_like: Tabs.COMMENTS,
  up_like_message: Tabs.COMMENTS,
  down_like_message: Tabs.COMMENTS,
};

/** The card's sections live as long as it shows the same record, and count anew whenever the record changes. */
export function useCardSections(
  { cardInitData, model_rights, notificationType }: EavPageModelDetailWrapperProps,
  hasAccess: boolean,
) {
  const componentId = useComponentId();
  const alias = cardInitData?.application.alias;
  const id = cardInitData?.id;
  const editable = model_rights?.edit === 1;
  const sections = useMemo(
    () => (alias !== undefined && id !== undefined ? makeSections(alias, id) : undefined),
    [alias, id],
  );
  const tabs = useMemo(
    () => (sections ? [...sections.common, ...(editable ? sections.forEditors : [])] : []),
    [sections, editable],
  );

  const [menu, setMenu] = useState<CardMenuModel>();
  // Also for a new state of the record: it may have other counts.
  useEffect(() => {
    setMenu(new CardMenuModel({ items: tabs }));
    const relations = sections?.relationModel;
    void relations?.fetchRelation().then(() => relations.setCount(relations.relations.length));
  }, [tabs, sections, cardInitData]);

  const selectTab = useCallback(
    (key: string) => tabs.find((tab) => tab.key === key)?.toTabPage(componentId ?? ''),
    [tabs, componentId],
  );

  const notified = useRef(notifiedTabs[notificationType ?? '']);
  useEffect(() => {
    if (!hasAccess || tabs.length === 0 || !notified.current) return;
    // Once: later changes of the record must not open it again.
    selectTab(notified.current);
    notified.current = undefined as never;
  }, [hasAccess, tabs, selectTab]);

  return { tabs, menu, relationModel: sections?.relationModel, selectTab };
}
