import { Image, StyleSheet } from 'react-native';

export type PictureProps = {
  uri: string;
  accessibilityLabel: string;
  onLoad: () => void;
  onError: () => void;
};

/** A picture that fits whole into its place. */
export const Picture = ({ uri, ...rest }: PictureProps) => (
  <Image
    {...rest}
    source={{ uri }}
    resizeMode="contain"
    accessible
    accessibilityRole="image"
    style={styles.picture}
  />
);

const styles = StyleSheet.create({ picture: { flex: 1 } });
