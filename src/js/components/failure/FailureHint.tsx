import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/base/buttons';
import { SvgImageHint } from '@/base/illustrations';

interface Props {
  text: string;
  onRetry?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shown instead of content that could not be loaded: the reason, and a button to try again. */
export const FailureHint = ({ text, onRetry, style }: Props) => (
  <View style={style}>
    <SvgImageHint imageName="SomethingWrong" text={text} inList />
    {onRetry && (
      <MainButton
        appearanceType="text_button"
        title="Попробовать снова"
        style={styles.again}
        defaultCellStyle={styles.againGround}
        onPress={onRetry}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  again: { alignSelf: 'center' },
  againGround: { paddingVertical: 10, paddingHorizontal: 20, borderRadius: 8 },
});
