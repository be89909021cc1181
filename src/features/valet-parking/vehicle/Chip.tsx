import { Badge } from '@/components/Badge';
import { useNow } from '@/core/time/clock';
import { capitalize } from '@/core/utils/text';
import { getColoredBackground, getColoredLabel, timeAgo } from '../data/vehicle';
import type { ValetVehicle, ValetVehicleStatus } from '../records';

/** A pill in the colours of a state, or of what is paid and what isn't. */
const Chip = ({ kind, text }: { kind: string; text: string }) => (
  <Badge
    style={{ backgroundColor: getColoredBackground(kind), alignSelf: 'auto', paddingHorizontal: 8 }}
    textStyle={{ color: getColoredLabel(kind) }}
  >
    {text}
  </Badge>
);

type Props = {
  vehicle: Pick<ValetVehicle, 'status' | 'endDate'>;
  /** In these states it also tells since when somebody has been waiting. */
  timed?: ValetVehicleStatus[];
};

export function StatusChip({ vehicle: { status, endDate }, timed = [] }: Props) {
  const now = useNow();
  const since = endDate && timed.includes(status) ? ` - ${timeAgo(endDate, now)}` : '';
  return <Chip kind={status} text={capitalize(status ?? '') + since} />;
}

export const PaidChip = ({ isPaid }: { isPaid: boolean }) =>
  isPaid ? <Chip kind="paid" text="Paid" /> : <Chip kind="not-paid" text="Not Paid" />;
