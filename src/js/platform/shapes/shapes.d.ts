/** For icons and illustrations: fills and lines only. What turns, has a text or takes a press needs the library. */
export { Path, Svg } from 'react-native-svg';
