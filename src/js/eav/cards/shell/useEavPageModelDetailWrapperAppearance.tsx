import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  AbstractEavModelFooter,
  AbstractEavModelHeader,
  type CardParts,
  DefaultEavModelFooter,
  DefaultEavModelHeader,
} from '@/eav/cards/headers';
import { CardMenu, type CardMenuModel } from '@/eav/cards/menu';
import { EavPageModelDetailFooter, type FieldListAppearance } from '@/eav/list-fields-viewer';
import { AnalyticsService, E_ACTION_EAV_EVENTS } from '@/services/analytics';
import { styles } from './EavPageModelDetailWrapper.styles';
import type { EavPageModelDetailWrapperProps } from './types';

const parseDefaultHeader = (parts: CardParts) => new AbstractEavModelHeader(parts);
const parseDefaultFooter = () => new AbstractEavModelFooter();

function useParts({ cardInitData, initData, ...props }: EavPageModelDetailWrapperProps) {
  const { parseHeaderModel = parseDefaultHeader, parseFooterModel = parseDefaultFooter } = props;
  return useMemo(() => {
    const parts = cardInitData && initData && { cardModel: cardInitData, initData };
    return { header: parts && parseHeaderModel(parts), footer: parts && parseFooterModel(parts) };
  }, [cardInitData, initData, parseHeaderModel, parseFooterModel]);
}

/** The parts of the card's list before, between and after the fields. */
export function useEavPageModelDetailWrapperAppearance(
  props: EavPageModelDetailWrapperProps,
  menu: CardMenuModel | undefined,
): FieldListAppearance {
  const { appearance, cardInitData, onSpecificEntityUpdate: onEntityUpdate } = props;
  const { HeaderComponent = DefaultEavModelHeader, hideHeader = true } = props;
  const { ListFooterAdditionalComponent: FooterComponent = DefaultEavModelFooter } = props;
  const { header, footer } = useParts(props);

  const logTab = (tab: string) =>
    AnalyticsService.logEavTabActionEvent({
      action: E_ACTION_EAV_EVENTS.select_tab,
      route_alias: cardInitData?.application.alias,
      tab,
    });
  const sections = (
    <>
      {menu && <CardMenu model={menu} onNewTab={logTab} />}
      {props.children}
    </>
  );

  const ofFields = useMemo(
    () => ({
      ...appearance,
      blocksContentContainer: [styles.contentContainer, appearance?.blocksContentContainer],
      blockSeparator: StyleSheet.compose(styles.blockSeparator, appearance?.blockSeparator),
      additionalFormFlatlistProps: {
        ...appearance?.additionalFormFlatlistProps,
        ItemSeparatorComponent: FieldSeparator,
      },
    }),
    [appearance],
  );
  return {
    ...ofFields,
    additionalBlockFlatlistProps: {
      ...appearance?.additionalBlockFlatlistProps,
      ListHeaderComponent:
        hideHeader || !header ? (
          sections
        ) : (
          <HeaderComponent model={header as never} onEntityUpdate={onEntityUpdate}>
            {sections}
          </HeaderComponent>
        ),
      ListHeaderComponentStyle: styles.header,
      ListFooterComponentStyle: styles.footer,
      ListFooterComponent: props.hideFooter ? null : (
        <FooterComponent model={footer as never} onEntityUpdate={onEntityUpdate}>
          <EavPageModelDetailFooter
            withSeparator={props.withFooterSeparator}
            ListFooterComponent={props.ListFooterComponent}
            toCardServiceInformation={props.toCardServiceInformation}
          />
        </FooterComponent>
      ),
    },
  };
}

const FieldSeparator = () => <View style={styles.Separator} />;
