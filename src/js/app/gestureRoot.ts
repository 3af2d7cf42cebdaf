import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { gestures } from './gestures';

gestures.Root = GestureHandlerRootView;
