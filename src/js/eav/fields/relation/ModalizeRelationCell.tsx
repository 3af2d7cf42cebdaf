import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Avatar } from '@/base/avatar';
import { DefaultOptionCell } from '@/base/cells';
import { type RelationItemModel, type SpecialItem, TUsersAliasesMap } from '@/eav/relations';
import { CrashAnalyticsService } from '@/services/analytics';
import type { PendingChoice } from '@/utils/PendingChoice';
import { takeFirstLetters } from '@/utils/strings';
import { specialIcon } from './specialIcon';

interface Props {
  item: RelationItemModel;
  selected: boolean;
  onPress: () => void;
  /** Waits until the record is loaded, together with others that were pressed. */
  choice: PendingChoice;
}

/** The service of popular relations uses another alias for people. */
const isPerson = ({ appAlias = '' }: RelationItemModel) =>
  appAlias === 'user' || TUsersAliasesMap.has(appAlias);

/** One record in a picker. Only after a press is it known whether the record can be chosen. */
export const ModalizeRelationCell = observer(function ModalizeRelationCell({
  item,
  selected,
  onPress,
  choice,
}: Props) {
  const choose = () => {
    if (item.hasErrorToLoadData) return;
    void choice.take(item.prePressAction(), (loaded) => {
      if (loaded) onPress();
      else
        CrashAnalyticsService.reportError({
          error: new Error('вернулась пустота'),
          domain: 'DefaultOptionRelationCell',
        });
    });
  };
  // People found by a search come without an application, but with a picture.
  const withPicture = isPerson(item) || Boolean(item.avatar);
  return (
    <DefaultOptionCell
      testID={`relation_${item.key}`}
      Text={{ title: item.title, props: { numberOfLines: 3 }, style: withPicture && styles.besidePicture }}
      subTitle={{ text: item.subTitle }}
      iconProps={item.isSpecial ? specialIcon(item.initialData as SpecialItem) : undefined}
      state={item.hasErrorToLoadData ? 'error' : selected ? 'focused' : undefined}
      loading={item.loading}
      couldDelete={selected}
      onIconPress={onPress}
      onPress={choose}
    >
      {withPicture && (
        <Avatar
          size={24}
          url={item.avatar}
          title={takeFirstLetters({ str: item.title })}
          containerStyle={styles.picture}
        />
      )}
    </DefaultOptionCell>
  );
});

const styles = StyleSheet.create({ picture: { marginRight: 12 }, besidePicture: { textAlign: 'left' } });
