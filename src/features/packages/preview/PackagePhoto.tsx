import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { StyleSheet, View } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_BLACK_500 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';
import { getNotificationImageLink } from '@/core/links/fileLinks';

type Props = { image: string | null | undefined; onPress: (image: string) => void };

export const PackagePhoto = ({ image, onPress }: Props) =>
  image ? (
    <Touchable
      testID="imageContainer"
      accessibilityRole="imagebutton"
      accessibilityLabel="Photo of the package"
      onPress={() => onPress(image)}
      style={styles.box}
    >
      <UriImage uri={getNotificationImageLink(image)} style={StyleSheet.absoluteFill} />
    </Touchable>
  ) : (
    <View testID="take-picture-button" style={styles.box}>
      <ImageIcon size={20} color={COLOR_BLACK_500} />
    </View>
  );

const styles = StyleSheet.create({
  box: {
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_BASE_WHITE,
  },
});
