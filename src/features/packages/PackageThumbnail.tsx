import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { StyleSheet, View } from 'react-native';
import { COLOR_BLACK_500, COLOR_GREY_300, RADIUS } from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import { getNotificationImageLink } from '@/core/links/fileLinks';

export const PackageThumbnail = ({ image }: { image: string | null | undefined }) => (
  <View style={styles.box}>
    {image ? (
      <UriImage uri={getNotificationImageLink(image)} style={StyleSheet.absoluteFill} />
    ) : (
      <ImageIcon size={24} color={COLOR_BLACK_500} />
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_GREY_300,
  },
});
