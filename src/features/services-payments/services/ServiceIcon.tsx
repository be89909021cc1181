import { StyleSheet, View } from 'react-native';
import { getServiceIcon } from '@/features/home-building';
import type { BookingTypeRecord } from '../records';

const SIZE = 28;
const circle = { width: SIZE, height: SIZE, borderRadius: SIZE / 2 };

/** The icon of a service in a circle of the service's own colour. */
export const ServiceIcon = ({ service: { icon, color } }: { service: BookingTypeRecord }) => (
  // A brand's own picture has no circle, and brings a margin for its widget.
  <View style={styles.place}>
    {getServiceIcon(icon, { ...circle, backgroundColor: color?.trim() || '#E3B65E' })}
  </View>
);

const styles = StyleSheet.create({
  place: { width: SIZE, height: SIZE, justifyContent: 'center' },
});
