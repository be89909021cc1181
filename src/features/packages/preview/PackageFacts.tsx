import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  RADIUS,
  ROW_LINE,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';
import { getNotificationImageLink } from '@/core/links/fileLinks';
import type { PackageRecord, PackagesSettings } from '../records';
import { CopyToClipboardButton } from './CopyToClipboardButton';
import { factsOf } from './factsOf';

type Props = {
  packageData: PackageRecord;
  settings: PackagesSettings | undefined;
  timezone: string;
  hasHeading: boolean;
  onPicturePress: (image: string) => void;
};

export const PackageFacts = ({
  packageData: { id, comment, deliveryImage, accessCode, ...rest },
  settings,
  timezone,
  hasHeading,
  onPicturePress,
}: Props) => (
  <View testID="previewPackageView" style={styles.facts}>
    {hasHeading && (
      <Text size="heading" accessibilityRole="header" style={styles.heading}>
        Package #{id}
      </Text>
    )}
    {factsOf({ id, ...rest }, settings, timezone).map(({ title, value, testID, canCopy }) => (
      <View key={title} testID={testID} style={[styles.row, styles.line]}>
        <Text style={styles.title}>{title}</Text>
        <Text selectable style={styles.value}>
          {value}
        </Text>
        {canCopy && <CopyToClipboardButton text={value} />}
      </View>
    ))}
    {comment ? (
      <View style={styles.row}>
        <Text style={styles.title}>Comment</Text>
        <Text>{comment}</Text>
      </View>
    ) : null}
    {deliveryImage ? (
      <View style={styles.row}>
        <Text style={styles.title}>Proof of delivery</Text>
        <Touchable
          accessibilityRole="imagebutton"
          accessibilityLabel="Proof of delivery"
          onPress={() => onPicturePress(deliveryImage)}
        >
          <UriImage uri={getNotificationImageLink(deliveryImage)} style={styles.proof} />
        </Touchable>
      </View>
    ) : null}
    {accessCode ? (
      <View style={[styles.row, styles.line]}>
        <Text style={styles.title}>Confirmation code</Text>
        <Text selectable style={styles.value}>
          {accessCode}
        </Text>
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  facts: { paddingHorizontal: SPACE.large, backgroundColor: COLOR_BASE_WHITE },
  heading: { paddingVertical: SPACE.large, fontWeight: 'bold' },
  row: { gap: SPACE.small, minHeight: 48, paddingVertical: SPACE.small, ...ROW_LINE },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  title: { color: COLOR_BLACK_500 },
  // Codes have no blank to break at.
  value: { flex: 1, minWidth: 120, fontWeight: '500', textAlign: 'right' },
  proof: { width: 110, height: 110, borderRadius: RADIUS.medium },
});
