import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { useHasLargeText } from '@/components/useHasLargeText';
import { nameOf } from '@/core/utils/text';
import { CardField } from '@/features/maintenance-requests';
import { isClosed } from '@/features/maintenance-requests/data/constants';
import { assigneeOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import type { BuildingStaffMember } from '@/features/messaging-calls/records';
import { SelectStaffModal } from '../SelectStaffModal';

type Props = {
  maintenanceRequest: MaintenanceRequestRecord;
  canAssign?: boolean;
  staff?: BuildingStaffMember[];
};

/** Who works on it; a closed work order needs nobody. */
export function AssigneeField({ maintenanceRequest, canAssign = true, staff }: Props) {
  const [isChoosing, setIsChoosing] = useState(false);
  const assignee = assigneeOf(maintenanceRequest);
  const hasLargeText = useHasLargeText();

  if (isClosed(maintenanceRequest.status)) return null;
  return (
    <CardField label="Assigned to" style={[styles.field, hasLargeText && styles.whole]}>
      {assignee && <Text size="body">{nameOf(assignee.user)}</Text>}
      {!assignee && canAssign && (
        <Button
          bordered
          style={styles.button}
          placeholderStyle={styles.label}
          onPress={() => setIsChoosing(true)}
        >
          Assign
        </Button>
      )}
      <SelectStaffModal
        isVisible={isChoosing}
        setIsVisible={setIsChoosing}
        maintenanceRequest={maintenanceRequest}
        uploadedStaffList={staff}
      />
    </CardField>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  whole: { flexBasis: '100%' },
  button: { minHeight: 44, alignSelf: 'flex-start', paddingHorizontal: SPACE.medium },
  label: { fontSize: 14, color: COLOR_PRIMARY },
});
