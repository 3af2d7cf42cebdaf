import { StyleSheet } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { Avatar } from '@/base/avatar';
import { DefaultCell } from '@/base/cells';
import { CheckBox } from '@/base/checkBox';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import {
  getAvatarForRelationItem,
  getFieldFromRelationItem,
  getPositionFromRelationItem,
  isSpecialItem,
} from '@/eav/relations';
import { Color, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import type { RelationRecord } from './RelationFieldPickerModalize';

interface Props {
  record: RelationRecord;
  /** The record's title in this field. */
  title?: string;
  /** Special values have a tick, and records a picture. */
  isCheckBox: boolean;
  selected: boolean;
  onPress: () => void;
}

export function RelationRow({ record, title, isCheckBox, selected, onPress }: Props) {
  const subTitle = subTitleOf(record);
  return (
    <DefaultCell
      stateAppearances={DefaultCellAppearances.cell}
      chosen={selected}
      onPress={onPress}
      Left={pictureOf(record, isCheckBox, selected)}
    >
      <Text numberOfLines={1} style={[styles.title, subTitle ? FontStylesInter.Medium : undefined]}>
        {'link' in record ? record.title : title}
      </Text>
      {subTitle ? <Text style={styles.subTitle}>{subTitle}</Text> : null}
    </DefaultCell>
  );
}

function pictureOf(record: RelationRecord, isCheckBox: boolean, selected: boolean) {
  if (isSpecialItem(record) && record.leftIcon)
    return <SvgIcon {...record.leftIcon} width={24} height={24} />;
  if (isCheckBox) return <CheckBox size={24} selected={selected} />;
  if (!('relationship_badge' in record)) {
    return <Avatar size={24} url={'data' in record ? record.data?.avatar : undefined} />;
  }
  return <Avatar size={24} url={getAvatarForRelationItem(record)} />;
}

function subTitleOf(record: RelationRecord): string | undefined {
  if (isSpecialItem(record)) return record.subTitle;
  if ('relationship_badge' in record) {
    return getFieldFromRelationItem(record, 'position_id')
      ? (getPositionFromRelationItem(record) ?? 'Без должности')
      : undefined;
  }
  return 'link' in record && record.type === 'users' ? 'Без должности' : undefined;
}

const styles = StyleSheet.create({
  title: { ...FontStylesInter.Regular, ...FontSizeStyles['16_24'], color: ColorTheme.BLACK },
  subTitle: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: Color.text.secondary },
});
