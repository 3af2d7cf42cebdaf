import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { useComponentId } from '@/services/navigation';
import { BorderRadius, Color, ColorTheme, DEFAULT_SPACING, GlobalStyles, Typography } from '@/theme';
import type { CardMenuItemModel } from './CardMenuItemModel';
import type { CardMenuModel } from './CardMenuModel';
import { Counter, counterText } from './Counter';

interface ItemProps {
  model: CardMenuItemModel;
  /** Called with the key before the section opens. */
  onNewTab?: (key: string) => void;
}

export const CardMenuItem = observer(function CardMenuItem({ model, onNewTab }: ItemProps) {
  const componentId = useComponentId();
  const count = counterText(model.count);
  return (
    <AppearancePressable
      stateAppearancesType="icon_blue"
      pressableContainerStyle={styles.item}
      style={styles.itemContent}
      onPress={() => {
        onNewTab?.(model.key);
        model.toTabPage(componentId ?? '');
      }}
    >
      <SvgIcon name={model.iconName} width={24} height={24} Stroke={ColorTheme.DARK_GREY} />
      <Text numberOfLines={1} style={styles.title}>
        {model.title}
      </Text>
      {count ? (
        <View style={styles.counter}>
          <Counter model={model} />
        </View>
      ) : null}
    </AppearancePressable>
  );
});

/** The sections of a card in one row. */
export function CardMenu({ model, onNewTab }: { model: CardMenuModel; onNewTab?: ItemProps['onNewTab'] }) {
  return (
    <View style={styles.menu}>
      {model.items.map((item) => (
        <CardMenuItem key={item.key} model={item} onNewTab={onNewTab} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  menu: {
    flexDirection: 'row',
    marginHorizontal: DEFAULT_SPACING * 2,
    borderRadius: BorderRadius.Medium,
    backgroundColor: ColorTheme.WHITE,
    ...GlobalStyles.CardShadow,
  },
  item: { flexBasis: 0, flexGrow: 1, flexShrink: 1 },
  itemContent: { flexDirection: 'column', rowGap: DEFAULT_SPACING, paddingVertical: 10 },
  title: { ...Typography.label.m, color: Color.text.secondary },
  // The badge starts at the icon's right half, however many digits it has.
  counter: { position: 'absolute', top: 4, left: '50%', marginLeft: 6 },
});
