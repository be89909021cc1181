import { getServiceIcon } from '@/features/home-building';
import type { BookingTypeRecord } from '../records';

const circle = { width: 28, height: 28, borderRadius: 14 };

/** The icon of a service in a circle of the service's own colour. */
export const ServiceIcon = ({ service: { icon, color } }: { service: BookingTypeRecord }) =>
  getServiceIcon(icon, { ...circle, backgroundColor: color?.trim() || '#E3B65E' });
