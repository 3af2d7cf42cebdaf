import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/base/buttons';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';

interface Props {
  collapsedText: string;
  expandedText: string;
  style?: StyleProp<ViewStyle>;
}

/** An explanation of which only the beginning is shown at first. */
export function DefaultHint({ collapsedText, expandedText, style }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  const toggle = () => {
    LayoutAnimationNext();
    setExpanded(!isExpanded);
  };
  return (
    <View style={[styles.hint, style]}>
      <SvgIcon name="InformationSquare" Stroke={ColorTheme.BLUE_600P} />
      <View style={styles.content}>
        <Text style={styles.text}>{isExpanded ? expandedText : collapsedText}</Text>
        <MainButton
          appearanceType="link_blue"
          title={isExpanded ? 'Свернуть' : 'Развернуть'}
          onPress={toggle}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  hint: {
    flexDirection: 'row',
    columnGap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: ColorTheme.BLUE_50,
  },
  content: { flex: 1, alignItems: 'flex-start', rowGap: 4 },
  text: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
});
