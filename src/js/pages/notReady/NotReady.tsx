import { StyleSheet, Text, View } from 'react-native';
import { SvgImage } from '@/base/illustrations';
import { TopBar } from '@/base/topBar';
import { navigationTree } from '@/platform/navigation';
import { AppRoutesDictionary, NavigationService, type ScreenProps } from '@/services/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Application {
  title?: string;
  alias?: string;
}

interface Props extends ScreenProps {
  cardProps?: { card?: { id?: number | string }; applicationInfo?: Application };
  /** Whoever creates a record names its application alone. */
  applicationInfo?: Application;
  /** Whoever changes a record hands it over. */
  model?: { id?: number | string; application?: Application };
}

/** The application whose list was to open, when it was not a record's card. */
const listTitle = (componentId: string) => {
  const name = navigationTree.find(componentId)?.name;
  const routes = [...AppRoutesDictionary.values()];
  return routes.find(({ listDetail }) => listDetail.componentName === name)?.applicationInfo.title;
};

/** The page of every section that is still to come; it names the record it was opened with. */
export default function NotReady({ componentId, cardProps, model, ...props }: Props) {
  const card = cardProps?.card ?? model;
  const application = cardProps?.applicationInfo ?? props.applicationInfo ?? model?.application;
  const title = application?.title ?? listTitle(componentId) ?? '';
  const leave = () => {
    // It may stand on a stack, in a modal or over everything.
    void NavigationService.pop(componentId).catch(() => {});
    void NavigationService.dismissModal(componentId);
    void NavigationService.dismissOverlay(componentId);
  };
  return (
    <View style={styles.page}>
      <TopBar title={title} showBack onSpecificBack={leave} />
      <View style={styles.content}>
        <SvgImage name="EmptyDocs" />
        <Text style={styles.text}>Данный раздел еще не готов</Text>
        {card?.id === undefined ? null : (
          <Text style={styles.record}>
            {title} № {card.id}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, rowGap: 16 },
  text: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_24'],
    color: ColorTheme.BLACK,
    textAlign: 'center',
    maxWidth: 300,
  },
  record: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['14_20'],
    color: ColorTheme.GREY_PRIMARY,
    textAlign: 'center',
  },
});
