import { Badge } from '@/components/Badge';
import {
  getDeliveryTypeText,
  getDeliveryTypeTextColor,
  getDeliveryTypeWrapColor,
  getStatusTextColor,
  getStatusWrapColor,
} from './data/packageTexts';

const padding = { paddingHorizontal: 8 };

export const StatusBadge = ({ status }: { status: string }) => (
  <Badge style={[padding, getStatusWrapColor(status)]} textStyle={getStatusTextColor(status)}>
    {status}
  </Badge>
);

/** How the resident wants it brought, if they have said so. */
export const DeliveryBadge = ({ type }: { type: string | null | undefined }) =>
  type ? (
    <Badge
      style={[padding, getDeliveryTypeWrapColor(type)]}
      textStyle={getDeliveryTypeTextColor(type)}
    >
      {getDeliveryTypeText(type)}
    </Badge>
  ) : null;
