import { useState } from 'react';
import { Platform } from 'react-native';

const ONE_LINE = 30;
/** Removes the space that Android adds below a single line. */
const oneLineMargin = Platform.OS === 'android' ? -8 : 0;

/** The bottom margin of an input that grows with its text. */
export function useOffsetStyleByNativeEvent() {
  const [marginBottom, setMargin] = useState(oneLineMargin);
  return {
    offsetStyle: { marginBottom },
    getBottomOffsetByNativeEventHeight: (event: { nativeEvent: { contentSize: { height: number } } }) =>
      setMargin(Math.floor(event.nativeEvent.contentSize.height) < ONE_LINE ? oneLineMargin : 0),
  };
}
