import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar, ImagePreset } from '@/base/avatar';
import { partHeading } from '@/base/headings';
import { ScrollView } from '@/base/scrolling';
import { Text } from '@/base/text';
import { AbstractEavModelHeader, type CardPartProps, type CardParts } from '@/eav/cards/headers';
import { HtmlText, inPage, openLink } from '@/eav/fields/html';
import { useWindowSize } from '@/platform/window';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, GlobalStyles, Typography } from '@/theme';
import { takeFirstLetters } from '@/utils/strings';
import { USER_MODEL_DETAIL_TEXT_MAP } from './texts';
import type { UsersModel } from './UsersModel';

export class UserHeaderModel extends AbstractEavModelHeader {
  readonly photo: UsersModel['photo'];
  readonly fio: string;
  readonly position: UsersModel['position'];
  readonly greeting: UsersModel['greeting'];
  readonly additionalInfo: UsersModel['additionalInfo'];

  constructor(parts: CardParts) {
    super(parts);
    const user = parts.cardModel as UsersModel;
    this.photo = user.photo;
    this.fio = user.fio;
    this.position = user.position;
    this.greeting = user.greeting;
    this.additionalInfo = user.additionalInfo;
  }
}

/** The employee's photo, name, position and places of work, instead of the card's sections. */
export const UserHeader = observer(function UserHeader({ model }: CardPartProps<UserHeaderModel>) {
  const { width } = useWindowSize();
  return (
    <View style={styles.header}>
      <Avatar
        size={Math.min(width / 2, 500)}
        url={model.photo}
        preset={ImagePreset.PortraitMiddle}
        title={takeFirstLetters({ str: model.fio || USER_MODEL_DETAIL_TEXT_MAP.WITHOUT_NAME })}
      />
      <View>
        <Text {...partHeading} style={styles.name}>
          {model.fio}
        </Text>
        <Text style={styles.position}>{model.position}</Text>
      </View>
      <UserGreetingText greetingText={model.greeting} />
      <UserPlacements info={model.additionalInfo} />
    </View>
  );
});

const UserGreetingText = memo(function UserGreetingText({ greetingText }: { greetingText?: string }) {
  return greetingText ? (
    <View style={styles.greeting}>
      <HtmlText centred html={greetingText} onLink={openLink} dom={inPage} />
    </View>
  ) : null;
});

function UserPlacements({ info }: { info: UserHeaderModel['additionalInfo'] }) {
  if (info.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.places}
      contentContainerStyle={styles.placesContent}
    >
      {info.map(({ title, value }) => (
        <View key={title}>
          <Text style={styles.placeTitle}>{title}</Text>
          <Text style={styles.placeValue}>{value}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', rowGap: DEFAULT_SPACING * 4, paddingTop: DEFAULT_SPACING * 2 },
  name: {
    paddingHorizontal: DEFAULT_SPACING * 4,
    ...Typography.title.xl,
    textAlign: 'center',
    color: ColorTheme.BLACK,
  },
  position: { ...Typography.paragraph.s, textAlign: 'center', color: ColorTheme.DARK_GREY },
  greeting: {
    alignSelf: 'stretch',
    marginHorizontal: DEFAULT_SPACING * 4,
    padding: DEFAULT_SPACING * 4,
    borderRadius: BorderRadius.Large,
    backgroundColor: ColorTheme.BLUE_50,
  },
  places: {
    alignSelf: 'stretch',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: ColorTheme.BLACK_0_8,
  },
  placesContent: {
    flexGrow: 1,
    justifyContent: 'space-between',
    columnGap: DEFAULT_SPACING * 6,
    padding: DEFAULT_SPACING * 4,
  },
  placeTitle: { ...Typography.label_light.l, color: ColorTheme.DARK_GREY },
  placeValue: { ...GlobalStyles.FieldText, color: ColorTheme.BLACK },
});
