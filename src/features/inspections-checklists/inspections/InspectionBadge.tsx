import { StyleSheet } from 'react-native';
import { Badge } from '@/components/Badge';
import { SPACE } from '@/components/theme/tokens';
import { getColorDueInspectionStatus, statusDictionary } from './texts';

type Props = {
  status: string;
  /** In place of the status's own colour. */
  color?: string;
};

export function InspectionBadge({ status, color }: Props) {
  const label = statusDictionary[status] ?? 'Unknown';
  const own = getColorDueInspectionStatus(label);
  return (
    <Badge color={color ?? own} isLight={!color && own === 'red'} style={styles.badge}>
      {label}
    </Badge>
  );
}

const styles = StyleSheet.create({ badge: { paddingHorizontal: SPACE.medium } });
