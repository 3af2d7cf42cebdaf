import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ListItem, type ListItemProps, type ListItemSide } from '@/components/listItem';
import type { AbstractFieldRelationFormController } from '@/eav/forms';
import type { RelationValue } from '@/eav/model';
import { EavPageContext, ERelationTypes } from '@/eav/navigation';
import {
  checkRelationItemIsPerson,
  getAvatarForRelationItem,
  RelationItemModel,
  type SpecialItem,
} from '@/eav/relations';
import { KeyframesView, type Movement } from '@/platform/motion';
import { BorderRadius, ColorTheme } from '@/theme';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';

type Value = RelationItemModel | RelationValue | SpecialItem;

interface Props extends Pick<ListItemProps, 'label' | 'styleMode'> {
  value: Value;
  /** The field that holds the value. */
  controller?: AbstractFieldRelationFormController;
  onPress?: (value: Value) => void;
  /** Called after the value was removed from the field. */
  onUpdate?: () => void;
  /** The title for a value of which the field has no text. */
  title?: string;
  subTitle?: string;
  type?: ERelationTypes;
  style?: StyleProp<ViewStyle>;
}

const icon = (name: 'MoreVertical' | 'RightCircle'): ListItemSide => ({
  type: 'icon',
  iconProps: { name, Stroke: ColorTheme.DARK_GREY, style: styles.end },
});

/** The row of a related record. */
export const RelationListItemCell = observer(function RelationListItemCell({
  value,
  controller,
  type = ERelationTypes.empty,
  styleMode = 'gray',
  ...props
}: Props) {
  const { page } = useContext(EavPageContext);
  const { onPress } = props;
  // The field's own items have texts. For other values these are undefined.
  const item = value as RelationItemModel;
  const title = controller?.store.getTitle?.(item) || props.title || '';
  const subTitle = controller?.store.getSubtitle?.(item) || props.subTitle;

  const remove = () => {
    LayoutAnimationNext();
    controller?.store.deleteItem(item);
    props.onUpdate?.();
  };
  const right = (): ListItemSide | undefined => {
    if (!controller) return undefined;
    if (controller.editable && page === 'edit') {
      return { type: 'pressableIcon', pressableProps: { Icon: { name: 'CloseRound' }, onPress: remove } };
    }
    if (type === ERelationTypes.user) return icon('MoreVertical');
    return type === ERelationTypes.card ? icon('RightCircle') : undefined;
  };
  const isPerson = !(value instanceof RelationItemModel) && checkRelationItemIsPerson(value);
  return (
    <KeyframesView movement={arriving}>
      <ListItem
        title={{ text: title }}
        subTitle={{ text: subTitle }}
        label={props.label}
        styleMode={styleMode}
        style={[styles.row, props.style]}
        left={
          isPerson ? { type: 'avatar', avatarProps: { url: getAvatarForRelationItem(value) } } : undefined
        }
        right={right()}
        onPress={onPress && (() => onPress(value))}
      />
    </KeyframesView>
  );
});

const arriving: Movement = {
  duration: 200,
  keyframes: {
    '0%': { opacity: 0, transform: [{ translateY: 16 }] },
    '100%': { opacity: 1, transform: [{ translateY: 0 }] },
  },
};

const styles = StyleSheet.create({
  row: { borderRadius: BorderRadius.Default },
  end: { marginLeft: 8, marginRight: 0 },
});
