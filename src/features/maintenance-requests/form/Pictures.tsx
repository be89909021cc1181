import { StyleSheet, View } from 'react-native';
import { PhotoRow } from '@/components/forms/PhotoRow';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_600 } from '@/components/theme/tokens';
import type { MaintenanceRequestValues } from '../data/validation';

type Images = MaintenanceRequestValues['images'];

type Props = {
  /** Salesforce takes one image, all others take photos. */
  row: 'photos' | 'image';
  images: Images;
  /** Without it they can only be looked at. */
  onChange?: (images: Images) => void;
  isDisabled?: boolean;
};

export const Pictures = ({ row, images, onChange, isDisabled = false }: Props) => (
  <View pointerEvents={isDisabled ? 'none' : 'auto'} style={styles.pictures}>
    <Text size="body" style={styles.label}>
      {row === 'photos' ? 'Photos' : 'Image'}
    </Text>
    <PhotoRow
      value={images}
      maxImagesNumber={row === 'photos' ? 3 : 1}
      isDisabled={!onChange}
      withImageGallery
      onInputChange={(changed) => onChange?.(changed)}
    />
  </View>
);

const styles = StyleSheet.create({
  pictures: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: COLOR_GREY_600 },
  label: { color: COLOR_BLACK_500 },
});
