import { StyleSheet, View } from 'react-native';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import { getPerksImageLink } from '@/core/links/fileLinks';

/** The mark of the business, whole, in a small white box. */
export const PerkLogo = ({ logo, size }: { logo?: string | null; size: number }) => (
  <View style={[styles.box, { width: size, height: size, borderRadius: size / 4 }]}>
    {logo ? (
      <UriImage
        uri={getPerksImageLink(logo)}
        resizeMode="contain"
        style={StyleSheet.absoluteFill}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: COLOR_BASE_WHITE },
});
