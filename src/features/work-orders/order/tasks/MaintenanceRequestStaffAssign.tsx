import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import { RADIUS } from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';
import { nameOf } from '@/core/utils/text';
import { assigneeOf } from '@/features/maintenance-requests/data/references';
import { SelectStaffModal } from '../../SelectStaffModal';
import type { TaskProps } from './StaffMaintenanceRequestTasks';
import { TaskRow } from './TaskRow';

export function MaintenanceRequestStaffAssign({ isEnabled, ...workOrder }: TaskProps) {
  const [isChoosing, setIsChoosing] = useState(false);
  const assignee = assigneeOf(workOrder.maintenanceRequest);

  return (
    <>
      <TaskRow
        title="1. Assigned to"
        isEnabled={isEnabled}
        hint={!assignee && 'Assign somebody'}
        value={
          assignee && (
            <View style={styles.person}>
              <Avatar
                uri={getAvatarLink(assignee.user.avatar ?? 'avatar.png')}
                style={styles.avatar}
              />
              <Text size="large" style={styles.name}>
                {nameOf(assignee.user)}
              </Text>
            </View>
          )
        }
        action={assignee ? 'Reassign' : 'Assign'}
        onPress={() => setIsChoosing(true)}
      />
      <SelectStaffModal {...workOrder} isVisible={isChoosing} setIsVisible={setIsChoosing} />
    </>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { width: 32, height: 32, borderRadius: RADIUS.round },
  name: { flexShrink: 1 },
});
