/*
 * Shows a building's name, address and website in a modal, one labelled row for each. It keeps no
 * state of its own: the backdrop and the Close button both call onClose, and the owner has to turn
 * isVisible false in answer.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Link } from '@/components/Link';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_GREY_600, COLOR_PRIMARY, RADIUS } from '@/components/theme/tokens';
import type { BuildingRecord } from '@/core/building/records';
import { openAddress } from '@/core/links/openAddress';
import { buildingDrawing } from '@/Resources/Img/building';

type BuildingSheetProps = { building: BuildingRecord; isVisible: boolean; onClose: () => void };

export function BuildingSheet({ building, isVisible, onClose }: BuildingSheetProps) {
  // A building without a link gets a dash in the website row, so openAddress is never called with
  // an empty value.
  const { name, address, link } = building;
  return (
    <Modal isVisible={isVisible} swipeDirection={undefined} onBackdropPress={onClose}>
      <Image accessible={false} source={buildingDrawing} style={styles.picture} />
      <Row label="Building Name">
        <Text size="large">{name}</Text>
      </Row>
      <View style={styles.divider} />
      <Row label="Building Address">
        <Text size="large">{address}</Text>
      </Row>
      <View style={styles.divider} />
      <Row label="Building Website">
        {link ? (
          <Link textStyle={styles.link} onPress={() => openAddress(link)}>
            {link}
          </Link>
        ) : (
          <Text size="large">-</Text>
        )}
      </Row>
      <Button transparent onPress={onClose}>
        Close
      </Button>
    </Modal>
  );
}

/**
 * Takes its content as children because the rows differ: two hold plain text, the third a link or
 * a dash. BuildingSheet may use it although it is defined further down, since rendering starts
 * only after the module has been evaluated.
 */
const Row = ({ label, children }: { label: string; children: React.ReactNode }) => (
  <View style={styles.row}>
    <Text size="caption" style={styles.label}>
      {label}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  picture: { width: '100%', height: 240, borderRadius: RADIUS.medium, marginBottom: 16 },
  row: { paddingVertical: 8 },
  label: { color: COLOR_BLACK_600, marginBottom: 4 },
  link: { color: COLOR_PRIMARY, fontSize: 16 },
  divider: { height: 1, backgroundColor: COLOR_GREY_600 },
});
