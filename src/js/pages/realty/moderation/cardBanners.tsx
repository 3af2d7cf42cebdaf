import { use } from 'react';
import { StyleSheet } from 'react-native';
import { Skeleton } from '@/components/skeleton';
import { moderationAlias } from '@/configs/moderation';
import { DefaultObjectRealtyStore } from '@/configs/object-realty/form';
import { EavPageModelDetailWrapperContext, useEavNavigation } from '@/eav/navigation';
import { DEFAULT_SPACING } from '@/theme';
import { logModeration } from './logModeration';

/** The surrounding card, if its object belongs to the user. Others see no banner. */
export function useOwnObjectCard() {
  const card = use(EavPageModelDetailWrapperContext);
  const store = card?.cardDetailStore;
  if (!card?.cardInitData || !(store instanceof DefaultObjectRealtyStore) || !store.isMainUserObject)
    return undefined;
  return { model: card.cardInitData, store, onNewModel: card.setCardInitData, loading: card.loading };
}

/** Whether the card's related records have come: they are loaded after the card. Only for observers. */
export const useIsModerationKnown = () =>
  use(EavPageModelDetailWrapperContext)?.relationModel?.answer !== undefined;

/** The moderation from the card's related records. Only for observers. */
export function useModerationRecord() {
  const { toCardDetailByAlias } = useEavNavigation();
  const relations = use(EavPageModelDetailWrapperContext)?.relationModel?.relations;
  const record = relations?.find(({ alias }) => alias === moderationAlias);
  if (!record) return undefined;
  return {
    plannedEnd: record.getField('date_done_plan')?.getMainValue<'date'>()?.value.date,
    open() {
      logModeration('more');
      toCardDetailByAlias({ alias: moderationAlias, cardId: record.id });
    },
  };
}

export const BannerSkeleton = () => <Skeleton height={120} borderRadius={8} style={styles.skeleton} />;

const styles = StyleSheet.create({ skeleton: { marginTop: DEFAULT_SPACING * 2 } });
