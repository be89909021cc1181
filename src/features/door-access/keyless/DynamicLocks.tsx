import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKeepClear } from '@/components/overlay/keepClear';
import { swallowPresses } from '@/components/overlay/layers';
import { Text } from '@/components/Text';
import { BORDER_COLOR, SPACE } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { vendorsBy } from '../vendors/registry';
import { FirstLoginPoints, VisitorAccessButton } from './IntercomExtras';
import { LockCard } from './LockCard';
import { keysOf, placesOf, type Group } from './placesOf';
import { useGetProviders, type Provider } from './useGetProviders';
import { VendorLogo } from './VendorLogo';

const SECTIONS = vendorsBy('doors');

/** The doors, vendor by vendor. */
export function DynamicLocks() {
  const { availableProviders } = useGetProviders();
  const { bmxVirtualKeysAvailable } = useAppSelector(selectBuildingFeedFlags);

  // Visitors' keys can be sent and taken back without a door of one's own.
  const isShown = ({ key, vendor, doors, isEmpty }: Provider) =>
    doors.length > 0 ||
    (isEmpty && (vendor.emptyText || (key === 'butterflymx' && bmxVirtualKeysAvailable)));
  const sections = SECTIONS.flatMap((key) =>
    availableProviders.filter((provider) => provider.key === key && isShown(provider)),
  );
  const groups = usePlaces(
    sections.map(({ key, doors }) => ({ vendor: key, doors: keysOf(doors) })),
  );

  return (
    <View ref={useKeepClear()} style={styles.list}>
      {groups.map(({ vendor, doors }, index) => {
        const provider = sections.find(({ key }) => key === vendor);
        const isFirst = groups.findIndex((group) => group.vendor === vendor) === index;
        return (
          provider && (
            <LockSection
              key={`${vendor}-${doors[0]}`}
              provider={provider}
              doorKeys={doors}
              isFirst={isFirst}
            />
          )
        );
      })}
    </View>
  );
}

/** Nothing moves under a finger. Whoever comes back to the page finds the usual order again. */
function usePlaces(wanted: Group[]) {
  const isFocused = useIsFocused();
  const [shown, setShown] = useState<Group[]>([]);
  const places = placesOf(isFocused ? shown : [], wanted);
  if (JSON.stringify(places) !== JSON.stringify(shown)) setShown(places);

  const order = places.flatMap(({ vendor, doors }) => [vendor, ...doors]).join();
  const before = useRef(order);
  useLayoutEffect(() => {
    // Some have gone, and those below have risen.
    if (!order.startsWith(before.current)) swallowPresses();
    before.current = order;
  }, [order]);
  return places;
}

type SectionProps = { provider: Provider; doorKeys: string[]; isFirst: boolean };

function LockSection({ provider: { key, vendor, doors }, doorKeys, isFirst }: SectionProps) {
  const isIntercom = key === 'butterflymx' && isFirst;
  const keys = keysOf(doors);
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text size="large" accessibilityRole="header" style={styles.name}>
          {vendor.name}
        </Text>
        {isIntercom && doors.length > 0 && <FirstLoginPoints />}
        <View style={styles.line} />
        <VendorLogo logo={vendor.logo} size={74} />
      </View>
      {isIntercom && <VisitorAccessButton />}
      {doors.length === 0 && vendor.emptyText && (
        <Text size="large" style={styles.note}>
          {vendor.emptyText}
        </Text>
      )}
      {doorKeys.map((doorKey) => (
        <LockCard
          key={doorKey}
          vendorKey={key}
          vendor={vendor}
          door={doors[keys.indexOf(doorKey)]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: SPACE.large, padding: SPACE.large },
  section: { gap: SPACE.medium },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  name: { fontWeight: '600' },
  line: { flex: 1, height: 1, backgroundColor: BORDER_COLOR },
  note: { textAlign: 'center', paddingVertical: SPACE.large },
});
