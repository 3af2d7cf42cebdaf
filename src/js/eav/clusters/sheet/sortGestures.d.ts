import type { Ref } from 'react';
import type { View } from 'react-native';

/** The ref of a view around the sheet: inside it a swipe to the side stays with the photos, and a drag is no press. */
export const sortGestures: Ref<View>;
