/*
 * Draws the listing data of an external object: photos, prices, address, chips with the listing
 * number and last update, and the agent with phones. The values come ready from the header model,
 * so the components here only decide what to show and what a press does. Listing pages and phone
 * numbers both go through `open`, which reports a failure to the user.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { Text } from '@/base/text';
import { DefaultChips } from '@/components/chips';
import type { CardPartProps } from '@/eav/cards/headers';
import { CardDetailPhotoCarousel } from '@/eav/cards/photos';
import { links } from '@/platform/links';
import { localNotifyService } from '@/services/toasts';
import { BorderRadius, Color, ColorTheme, DEFAULT_SPACING, GlobalStyles, Typography } from '@/theme';
import type { ExternalObjectCardHeaderModel } from './ExternalObjectCardHeaderModel';

/**
 * The promise is not awaited by the press handlers, so the failure is caught here and shown as a
 * warning instead of becoming an unhandled rejection.
 */
const open = (address: string) =>
  void links.open(address).catch(() => localNotifyService.showWarning('Не удалось открыть ссылку'));

/** Opens only web pages, since the address comes from another site. */
const openPage = (url: string | undefined) => {
  // The scheme is compared without regard to case, so "HTTPS:" passes as well. An address with
  // another scheme is replaced by an empty text before it reaches `open`, and a missing address
  // does nothing at all.
  if (url) open(/^https?:/i.test(url) ? url : '');
};

/** The listing, above the fields of its card. */
export function ExternalObjectCardHeader({ model, children }: CardPartProps<ExternalObjectCardHeaderModel>) {
  // The listing chip is drawn even without a number or a known site, with an empty title and the
  // circle icon. The update chip appears only when there is a time to show.
  const { urlProps, lastUpdate } = model;
  return (
    <>
      {children}
      <CardDetailPhotoCarousel fields={model.imagesFields} style={styles.photos} />
      <View style={styles.box}>
        <Text style={styles.price}>{model.price}</Text>
        <Text style={styles.text}>{model.pricePerUnit}</Text>
        <Text style={[styles.text, styles.address]}>{model.address}</Text>
        <View style={styles.chips}>
          <DefaultChips
            appearance="defaultGreyChips"
            title={urlProps.url_id ?? ''}
            iconName={urlProps.url_icon ?? 'Circle'}
            onPress={() => openPage(urlProps.url)}
          />
          {lastUpdate && <DefaultChips appearance="defaultGreyChips" title={lastUpdate} iconName="History" />}
        </View>
        <Agent {...model.agentProps} />
      </View>
    </>
  );
}

/**
 * Needs both the name and the kind of the agent. If either is missing the whole part is left out,
 * the phones and the separator included.
 */
function Agent({ title, subTitle, phones_arr }: ExternalObjectCardHeaderModel['agentProps']) {
  if (!title || !subTitle) return null;
  return (
    <>
      <View style={GlobalStyles.FormBlockSeparator} />
      <Text style={styles.agent}>{title}</Text>
      <Text style={styles.kind}>{subTitle}</Text>
      {phones_arr.map((phone) => (
        <MainButton
          key={phone}
          appearanceType="link_blue"
          sizeAppearanceType="button"
          size="small"
          title={phone}
          style={styles.phone}
          textStyle={styles.phoneText}
          onPress={() => open(`tel:${phone}`)}
        />
      ))}
    </>
  );
}

/**
 * The order inside a style matters: the price takes its size from one typography entry and then
 * replaces the font family, and the agent's name replaces the font size. The negative left margin
 * of a phone equals the horizontal padding of the box and cancels it, so the button starts at the
 * edge of the box.
 */
const styles = StyleSheet.create({
  photos: { marginTop: 12 },
  box: {
    margin: DEFAULT_SPACING * 2,
    paddingHorizontal: DEFAULT_SPACING * 4,
    borderRadius: BorderRadius.Default,
    backgroundColor: Color.background.primary,
  },
  price: { ...Typography.title.xxl, fontFamily: Typography.title.l.fontFamily, color: ColorTheme.BLACK },
  text: { ...Typography.paragraph.s, color: ColorTheme.BLACK },
  address: { marginTop: DEFAULT_SPACING * 4 },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: DEFAULT_SPACING * 2,
    marginVertical: DEFAULT_SPACING * 4,
  },
  agent: { marginTop: DEFAULT_SPACING * 2, ...Typography.label.xl, fontSize: 15, color: ColorTheme.BLACK },
  kind: { ...Typography.label_light.l, color: ColorTheme.DARK_GREY },
  phone: { alignSelf: 'flex-start', marginLeft: -DEFAULT_SPACING * 4 },
  phoneText: { textAlign: 'left' },
});
