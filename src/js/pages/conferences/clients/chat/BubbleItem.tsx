import { observer } from 'mobx-react-lite';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { ColorTheme } from '@/theme';
import { APP_NAME } from '@/utils/appName';
import { Bubble, BubbleText } from '../../messages/Bubble';
import { type CommunicationsMessageItem, MessageItemRole } from './CommunicationsMessageItem';
import { calendarText } from './texts';

const { SELF, OPERATOR, CLIENT } = MessageItemRole;

const backgroundColorMessage = {
  [SELF]: ColorTheme.BLUE_50,
  [OPERATOR]: ColorTheme.PURPLE_8,
  [CLIENT]: ColorTheme.GREY_8,
};

const titleColorMessage = {
  [SELF]: ColorTheme.BLACK,
  [OPERATOR]: ColorTheme.PURPLE_BASE,
  [CLIENT]: ColorTheme.BASE_BLUE,
};

function authorOf({ role, author, user }: CommunicationsMessageItem) {
  if (role === OPERATOR) return `${mainUserInfoStore.realm?.title || APP_NAME} • ${user?.title ?? ''}`;
  return role === CLIENT ? author : undefined;
}

export const BubbleItem = observer(function BubbleItem({ item }: { item: CommunicationsMessageItem }) {
  const own = item.role === SELF;
  return (
    <Bubble
      own={own}
      author={authorOf(item)}
      authorColor={titleColorMessage[item.role]}
      time={calendarText(item.date?.date, mainUserInfoStore.timezone)}
      style={{
        maxWidth: `${100 / 1.2}%`,
        alignSelf: own ? 'flex-end' : 'flex-start',
        backgroundColor: backgroundColorMessage[item.role],
      }}
    >
      <BubbleText text={item.text} />
    </Bubble>
  );
});
