import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ProfileCell } from '@/components/profileCell';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { readPerson } from './person';
import type { FieldRowProps } from './types';

/** The person to whom a field refers, with picture and position. */
export const UserEavModelFieldComponent = observer(function UserEavModelFieldComponent({
  field,
  option,
}: FieldRowProps) {
  const { name, position, avatar } = readPerson(field.getMainValue<'relation'>());
  return (
    <>
      {option.hasDivider && <View style={styles.divider} />}
      <ProfileCell
        title={{ text: name, style: styles.name }}
        subTitle={{ text: position, style: styles.position }}
        avatarProps={{ url: avatar }}
        {...option.props}
      />
    </>
  );
});

const styles = StyleSheet.create({
  // The rows themselves keep 8 of the 12 points above it.
  divider: { height: 1, marginTop: 4, backgroundColor: ColorTheme.BLACK_0_8 },
  name: { ...FontStylesInter.Medium, ...FontSizeStyles['15_20'], color: ColorTheme.BLACK },
  position: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.DARK_GREY },
});
