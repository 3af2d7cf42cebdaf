import { type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  setSafeArea?: (insets: { top: number; bottom: number }) => void;
  disableTopSafeArea?: boolean;
  disableBottomSafeArea?: boolean;
}

/** The distance from the bottom on phones without an inset there. */
const BOTTOM = 20;

/** Fills its parent except for the phone's insets. */
export function SafeAreaViewOuter(props: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const first = useRef({ top, bottom });
  const { setSafeArea } = props;
  useEffect(() => setSafeArea?.(first.current), [setSafeArea]);

  const padding = {
    paddingTop: props.disableTopSafeArea ? 0 : top,
    paddingBottom: props.disableBottomSafeArea ? 0 : bottom || BOTTOM,
  };
  return (
    <View style={[{ flex: 1 }, padding, props.style]}>
      <View style={{ flex: 1 }}>{props.children}</View>
    </View>
  );
}
