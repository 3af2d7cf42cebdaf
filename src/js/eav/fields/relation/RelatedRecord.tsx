import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Avatar } from '@/base/avatar';
import { DefaultCell, type DefaultCellProps } from '@/base/cells';
import { Text } from '@/base/text';
import type { RelationItemModel } from '@/eav/relations';
import { ColorTheme, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { takeFirstLetters } from '@/utils/strings';

interface Props extends Pick<DefaultCellProps, 'Right' | 'pressable' | 'onPress'> {
  item: RelationItemModel;
  /** The size in the field's appearance: "large" makes pictures larger. */
  size?: string;
  textStyle?: StyleProp<TextStyle>;
}

/** One record of a relation field, with the picture of a person. */
export const RelatedRecord = observer(function RelatedRecord({ item, size, textStyle, ...cell }: Props) {
  return (
    <DefaultCell
      {...cell}
      holdsButtons
      style={styles.cell}
      Left={
        item.isPerson ? (
          <Avatar
            size={size === 'large' ? 48 : 32}
            url={item.avatar}
            title={takeFirstLetters({ str: item.title })}
            containerStyle={styles.picture}
          />
        ) : undefined
      }
    >
      <Text numberOfLines={3} style={[styles.title, textStyle]}>
        {item.title}
      </Text>
      {item.subTitle ? <Text style={[styles.subTitle, textStyle]}>{item.subTitle}</Text> : null}
    </DefaultCell>
  );
});

/** The line between two records of a field. */
export const RecordsLine = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  cell: { backgroundColor: ColorTheme.TRANSPARENT, paddingVertical: 4 },
  picture: { marginRight: 8 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['15_20'], color: ColorTheme.BLACK },
  subTitle: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.DARK_GREY },
  line: { ...GlobalStyles.FormSeparator, marginLeft: 40 },
});
