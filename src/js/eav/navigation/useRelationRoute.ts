import { useContext, useMemo } from 'react';
import type { RelationValue } from '@/eav/model';
import {
  getPhoneFromRelationItem,
  isSpecialItem,
  RelationItemModel,
  type SpecialItem,
  TUsersAliasesMap,
} from '@/eav/relations';
import { navigationTree } from '@/platform/navigation';
import { AnalyticsService, E_ACTION_EVENTS, E_RELATION_ACTION_EVENTS } from '@/services/analytics';
import { type ActionPhone, PhoneService } from '@/services/device';
import { AppRoutesDictionary } from '@/services/navigation';
import { tellFailure } from '@/services/network';
import { toActionSheetModalize } from '@/services/sheets';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import { localNotifyService } from '@/services/toasts';
import { chats } from './chats';
import { type EavPage, EavPageContext, EavPageModelDetailWrapperContext } from './contexts';
import { type RelationAction, relationActions } from './relationActions';

/** What the cell of a related record shows at its end. */
export enum ERelationTypes {
  user = 'USER',
  card = 'CARD',
  empty = 'EMPTY',
  edit = 'EDIT',
}

type Item = RelationItemModel | RelationValue | SpecialItem;

interface Press {
  item: Item;
  /** Lets the user change the field's value. */
  onChange: () => void;
  couldEdit: boolean;
}

interface Surroundings {
  page: EavPage['page'];
  /** The application of the card on which the record is pressed. */
  cardAlias?: string;
  /** Runs just before a chat or a person's card opens. */
  onOpenNewScreen?: () => void;
}

const phoneActions: Partial<Record<RelationAction, { key: ActionPhone; event: E_ACTION_EVENTS }>> = {
  CALL: { key: 'CALL', event: E_ACTION_EVENTS.call },
  COPY: { key: 'COPY', event: E_ACTION_EVENTS.copy_phone },
  WHATSUP: { key: 'WHATSAPP', event: E_ACTION_EVENTS.whatsapp },
  VIBER: { key: 'VIBER', event: E_ACTION_EVENTS.viber },
  TELEGRAM: { key: 'TELEGRAM', event: E_ACTION_EVENTS.telegram },
};

/** The record behind an item; a special value has none. */
function read(item: Item): { alias?: string; id?: number; record?: RelationValue } {
  if (item instanceof RelationItemModel) {
    return item.isSpecial
      ? {}
      : { alias: item.appAlias, id: item.id, record: item.initialData as RelationValue };
  }
  return isSpecialItem(item) ? {} : { alias: item.value?.app?.alias, id: item.value?.id, record: item };
}

async function writeTo({ id, title }: RelationValue['value'], onOpenNewScreen?: () => void) {
  const open = (conference: Parameters<typeof ApplicationRouteNavigationService.handleOpenConference>[0]) => {
    onOpenNewScreen?.();
    ApplicationRouteNavigationService.handleOpenConference(conference);
  };
  const known = chats().getUserConference({ userId: id });
  if (known) return open({ conference: known });
  void localNotifyService.showInfo('Дождитесь создания диалога');
  try {
    const creation = chats().createDialog({ userId: id, title });
    // Read a moment later, when the sheet with the actions has closed.
    const screen = await Promise.resolve().then(() => navigationTree.inUse);
    const conference = await creation;
    ApplicationRouteNavigationService.openOrTell(screen, () => open({ conference }));
  } catch (failure) {
    tellFailure(failure);
  }
}

/** What a press on a related record does, and which icon its cell shows for this. */
export function relationRoute({ page, cardAlias, onOpenNewScreen }: Surroundings) {
  const runPersonAction = (action: RelationAction, record: RelationValue, onChange: () => void) => {
    const phoneAction = phoneActions[action];
    if (phoneAction) {
      const phone = getPhoneFromRelationItem(record);
      if (!phone) {
        AnalyticsService.logActionEvent({
          action: phoneAction.event,
          route_alias: cardAlias,
          relation_alias: 'client',
        });
      }
      void PhoneService.openPhoneNumber({ key: phoneAction.key, phone, alias: cardAlias });
    } else if (action === 'WRITE') {
      void writeTo(record.value, onOpenNewScreen);
    } else if (action === 'OPEN_PROFILE') {
      const facade_alias = TUsersAliasesMap.get(record.value.app.alias);
      if (!facade_alias) return void localNotifyService.showWarning('Не поддерживается данное действие');
      onOpenNewScreen?.();
      ApplicationRouteNavigationService.handleEavAlias({ facade_alias, modelId: record.value.id });
    } else {
      onChange();
    }
  };

  const logMoreActions = () =>
    AnalyticsService.logRelationActionEvent({
      action: E_RELATION_ACTION_EVENTS.more_actions,
      route_alias: cardAlias,
      relation_alias: 'client',
    });

  return {
    checkRelationItem({ item, onChange, couldEdit }: Press) {
      const { alias, id, record } = read(item);
      if (page === 'edit' || !alias || !record) return onChange();

      if (alias === 'users' || alias === 'contact') {
        logMoreActions();
        void toActionSheetModalize<RelationAction>({
          sections: relationActions(alias, couldEdit),
          onKeySelected: (action) => runPersonAction(action, record, onChange),
        });
        return;
      }

      if (!AppRoutesDictionary.has(alias)) return couldEdit ? onChange() : undefined;
      const showCard = () =>
        ApplicationRouteNavigationService.handleEavAlias({ facade_alias: alias, modelId: id! });
      if (!couldEdit) return showCard();
      logMoreActions();
      void toActionSheetModalize<RelationAction>({
        sections: relationActions('record', couldEdit),
        onKeySelected: (action) => (action === 'SHOW' ? showCard() : onChange()),
      });
    },

    getType({ item, couldEdit }: Pick<Press, 'item' | 'couldEdit'>): ERelationTypes {
      if (page === 'edit') return ERelationTypes.edit;
      const { alias } = read(item);
      if (!alias) return ERelationTypes.empty;
      if (TUsersAliasesMap.has(alias)) return ERelationTypes.user;
      return AppRoutesDictionary.has(alias) && !couldEdit ? ERelationTypes.card : ERelationTypes.empty;
    },
  };
}

export function useRelationRoute({ onOpenNewScreen }: Pick<Surroundings, 'onOpenNewScreen'> = {}) {
  const { page } = useContext(EavPageContext);
  const cardAlias = useContext(EavPageModelDetailWrapperContext)?.cardInitData?.application.alias;
  return useMemo(
    () => relationRoute({ page, cardAlias, onOpenNewScreen }),
    [page, cardAlias, onOpenNewScreen],
  );
}
