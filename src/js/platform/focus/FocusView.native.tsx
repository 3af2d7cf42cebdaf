import { View } from 'react-native';
import type { FocusView as Declared } from './FocusView';

export const FocusView: typeof Declared = ({ arrival: _, ...props }) => <View {...props} />;
