import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { BORDER_COLOR, SPACE } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import type { VendorKey } from '../vendors/registry';
import { IntercomExtras } from './IntercomExtras';
import { LockCard } from './LockCard';
import { useGetProviders, type Provider } from './useGetProviders';
import { VendorLogo } from './VendorLogo';

const SECTIONS: VendorKey[] = [
  'butterflymx',
  'latch',
  'rently',
  'dormakaba',
  'remotelock',
  'openpath',
  'akuvox',
  'saltoSpace',
  'salto',
  'brivo',
  'swiftlane',
  'twon',
];

/** The doors, vendor by vendor. */
export function DynamicLocks() {
  const { availableProviders } = useGetProviders();
  const { bmxVirtualKeysAvailable } = useAppSelector(selectBuildingFeedFlags);

  // Visitors' keys can be sent and taken back without a door of one's own.
  const isShown = ({ key, vendor, token, doors }: Provider) =>
    doors.length > 0 ||
    (token && (vendor.emptyText || (key === 'butterflymx' && bmxVirtualKeysAvailable)));
  const sections = SECTIONS.flatMap((key) =>
    availableProviders.filter((provider) => provider.key === key && isShown(provider)),
  );

  return (
    <View style={styles.list}>
      {sections.map((provider) => (
        <LockSection key={provider.key} provider={provider} />
      ))}
    </View>
  );
}

function LockSection({ provider: { key, vendor, doors } }: { provider: Provider }) {
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text size="large" accessibilityRole="header" style={styles.name}>
          {vendor.name}
        </Text>
        <View style={styles.line} />
        <VendorLogo logo={vendor.logo} size={74} />
      </View>
      {key === 'butterflymx' && <IntercomExtras hasDoors={doors.length > 0} />}
      {doors.length === 0 && vendor.emptyText && (
        <Text size="large" style={styles.note}>
          {vendor.emptyText}
        </Text>
      )}
      {doors.map((door, index) => (
        // A vendor may list two doors of one home under the same name, and even the same id.
        <LockCard key={`${door.id}-${index}`} vendorKey={key} vendor={vendor} door={door} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: SPACE.large, padding: SPACE.large },
  section: { gap: SPACE.medium },
  head: { flexDirection: 'row', alignItems: 'center' },
  name: { fontWeight: '600', paddingRight: SPACE.medium },
  line: { flex: 1, height: 1, backgroundColor: BORDER_COLOR },
  note: { textAlign: 'center', paddingVertical: SPACE.large },
});
