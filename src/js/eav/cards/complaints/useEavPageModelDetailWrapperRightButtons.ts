import { useMemo, useRef } from 'react';
import type { AppearancePressableProps } from '@/base/appearance';
import type { IconName } from '@/base/icons';
import type { EavModel } from '@/eav/model';
import type { CardActions } from '@/eav/records';
import { useModelContentComplaint } from '@/stores/violentContent';
import { ColorTheme, ICON_SIZE } from '@/theme';
import { openCardMenu, openHiddenCardMenu } from './complaints';

interface Inputs {
  cardInitData?: EavModel;
  rightButtons?: readonly AppearancePressableProps[];
  /** The entries that only this card's menu has. */
  actionProps?: Partial<CardActions>;
}

const button = (name: IconName, onPress: () => void): AppearancePressableProps => ({
  Icon: { name, props: { Stroke: ColorTheme.WHITE, width: ICON_SIZE.Default, height: ICON_SIZE.Default } },
  onPress,
});

/** The buttons of a card's top bar. A card with hidden content has only the one to withdraw the complaint. */
export function useEavPageModelDetailWrapperRightButtons(inputs: Inputs, hasAccess: boolean) {
  const { cardInitData: record, rightButtons, actionProps: actions } = inputs;
  const { reportModel } = useModelContentComplaint();
  const unsent = useRef<string>(undefined);
  const expandedRightButtons = useMemo(
    () =>
      hasAccess
        ? [
            ...(rightButtons ?? []),
            button('Export', () => void record?.onExport()),
            button('MoreVertical', () => openCardMenu({ record, actions, reportModel, unsent })),
          ]
        : [button('MoreVertical', () => openHiddenCardMenu(record))],
    [hasAccess, rightButtons, record, actions, reportModel],
  );
  return { expandedRightButtons };
}
