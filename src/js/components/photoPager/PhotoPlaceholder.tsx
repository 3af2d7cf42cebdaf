import placeholder from '@assets/images/image.jpg';
import { Image, StyleSheet } from 'react-native';

/** Fills the place of a record's photo where it has none. */
export const PhotoPlaceholder = () => <Image source={placeholder} resizeMode="cover" style={styles.full} />;

const styles = StyleSheet.create({ full: { width: '100%', height: '100%' } });
