import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getTrimmedString } from '@/core/utils/text';
import { CardField, RequestCardFrame } from '@/features/maintenance-requests';
import { isManagement } from '@/features/maintenance-requests/data/buildings';
import { formatVisit } from '@/features/maintenance-requests/data/dates';
import { getRequestObject } from '@/features/maintenance-requests/data/references';
import { useNamedRequest } from '@/features/maintenance-requests/data/useNamedRequest';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { useStaff } from '../useStaff';
import { AssigneeField } from './AssigneeField';
import { WorkOrderTitle } from './WorkOrderTitle';

type Props = { maintenanceRequest: MaintenanceRequestRecord; onPress: () => void };

/** The work order that a chat is about, above its messages. */
export function StaffMaintenanceRequestPreviewCard({ maintenanceRequest, onPress }: Props) {
  const { id, scheduledDate } = maintenanceRequest;
  const named = useNamedRequest(maintenanceRequest);
  const [isOpen, setIsOpen] = useState(false);
  const hasLargeText = useHasLargeText();
  // Residents see the card, too, but they assign nobody.
  const mayAssign = isManagement(useAppSelector(selectUserRole));
  const staff = useStaff(maintenanceRequest, mayAssign);

  return (
    <RequestCardFrame
      testID="StaffMaintenanceRequestPreviewCard"
      onPress={onPress}
      style={styles.card}
    >
      <View style={[styles.row, hasLargeText && styles.wraps]}>
        <WorkOrderTitle maintenanceRequest={named} />
        <Button style={styles.button} placeholderStyle={styles.label} onPress={onPress}>
          Go to request
        </Button>
        <Touchable
          accessibilityLabel={isOpen ? 'Show less' : 'Show more'}
          accessibilityState={{ expanded: isOpen }}
          onPress={() => setIsOpen(!isOpen)}
          style={styles.fold}
        >
          <CaretDownIcon size={20} color={COLOR_BLACK_800} style={isOpen && styles.turned} />
        </Touchable>
      </View>
      {isOpen && (
        <View style={styles.body}>
          <View style={styles.fields}>
            <CardField label="Resident:" style={styles.column}>
              {getRequestObject(maintenanceRequest)}
            </CardField>
            <AssigneeField
              maintenanceRequest={maintenanceRequest}
              staff={staff.data}
              // After a failure the dialog asks again, and says what is wrong.
              canAssign={mayAssign && Boolean(staff.data?.length || staff.error)}
            />
            <CardField label="Category:" style={styles.column}>
              {getTrimmedString(named.category, 15)}
            </CardField>
          </View>
          <View style={styles.fields}>
            <CardField label="Scheduled" style={styles.twoColumns}>
              {formatVisit(scheduledDate) || '-'}
            </CardField>
            <CardField label="ID" style={styles.column}>
              {String(id)}
            </CardField>
          </View>
        </View>
      )}
    </RequestCardFrame>
  );
}

const styles = StyleSheet.create({
  card: { padding: SPACE.medium },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.small },
  wraps: { flexWrap: 'wrap' },
  fields: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.small },
  column: { flex: 1 },
  // With the gap between them, as the row above.
  twoColumns: { flexGrow: 2, flexShrink: 1, flexBasis: SPACE.small },
  // On a small phone its text takes two lines.
  button: { minHeight: 44, flexShrink: 1, paddingHorizontal: 8 },
  label: { fontSize: 14, lineHeight: 17, color: COLOR_BASE_WHITE },
  fold: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
  body: { gap: SPACE.medium, marginTop: SPACE.medium },
});
