import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { ChevronRight } from '@/components/icons/pictures/ChevronRight';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useZone } from '@/core/building/state';
import type { IntercomKeychain } from '../records';
import { timesOf } from './keychainTimes';
import { useDoorNames } from './useDoorNames';

type Props = { keychain: IntercomKeychain; onDetails?: () => void };

export function KeychainCard({ keychain, onDetails }: Props) {
  const doors = useDoorNames(keychain);
  const zone = useZone();
  const { name } = keychain.attributes;
  return (
    <Card style={styles.card}>
      <Text size="large" style={styles.name}>
        {name}
      </Text>
      {doors.map((door) => (
        <Text key={door.id}>{door.name}</Text>
      ))}
      {timesOf(keychain, zone).map(({ text }, index) => (
        <Text key={index} style={styles.time}>
          {text}
        </Text>
      ))}
      {onDetails && (
        <Touchable
          accessibilityLabel={`Details of ${name}`}
          hitSlop={{ left: 16, right: 16 }}
          style={styles.details}
          onPress={onDetails}
        >
          <View style={styles.row}>
            <Text style={styles.link}>Details</Text>
            <ChevronRight fill={COLOR_PRIMARY} />
          </View>
        </Touchable>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: SPACE.tiny,
    marginBottom: SPACE.medium,
    paddingVertical: SPACE.large,
    paddingHorizontal: SPACE.large,
  },
  name: { fontWeight: '600' },
  time: { color: COLOR_BLACK_500 },
  details: {
    alignSelf: 'flex-end',
    minHeight: 44,
    justifyContent: 'center',
    marginTop: -SPACE.small,
    marginBottom: -SPACE.medium,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.tiny },
  link: { color: COLOR_PRIMARY, fontWeight: '600' },
});
