import { StyleSheet, View } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { Avatar } from '@/base/avatar';
import { DefaultCell } from '@/base/cells';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import type { AuthUser } from '@/stores/mainUser';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { getPositionFromRelationItem } from '@/utils/positionTitle';
import { takeFirstLetters } from '@/utils/strings';

interface Props {
  item: AuthUser;
  onPress?(item: AuthUser): void;
}

/** The signed-in user; a press opens their own card. */
export function MenuProfileCell({ item, onPress }: Props) {
  return (
    <DefaultCell
      stateAppearances={DefaultCellAppearances.cell}
      state="focused"
      onPress={() => {
        onPress?.(item);
        ApplicationRouteNavigationService.handleEavAlias({ facade_alias: 'user', modelId: item.id });
      }}
      Left={<Avatar size={64} url={item.avatar} title={takeFirstLetters({ str: item.fio })} />}
      Right={<SvgIcon name="ChevronRight" Stroke={ColorTheme.BLACK} />}
    >
      <View>
        <Text style={styles.name}>{item.fio}</Text>
        <Text style={styles.position}>{getPositionFromRelationItem(item.structure) ?? 'Без должности'}</Text>
      </View>
    </DefaultCell>
  );
}

const styles = StyleSheet.create({
  name: { ...FontStylesInter.Medium, ...FontSizeStyles['16_20'], color: ColorTheme.BLACK },
  position: { ...FontStylesInter.Regular, ...FontSizeStyles['14_24'], color: ColorTheme.DARK_GREY },
});
