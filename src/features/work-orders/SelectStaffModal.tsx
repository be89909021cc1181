import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Close } from '@/components/icons/controls/Close';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Modal } from '@/components/Modal';
import { SearchInput } from '@/components/pickers/SearchInput';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_300, COLOR_PRIMARY } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { getAvatarLink } from '@/core/utils/fileLinks';
import { nameOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { updateAssigneeStaffMaintenanceRequest } from '@/features/maintenance-requests/state/workOrders';
import type { BuildingStaffMember } from '@/features/messaging-calls/records';
import { useStaff } from './useStaff';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  maintenanceRequest: MaintenanceRequestRecord;
  /** Told once the server has accepted the choice. */
  selectStaff: (member: BuildingStaffMember) => void;
  /** Shown until the list has been loaded. */
  uploadedStaffList?: BuildingStaffMember[];
  /** Gets what the assignment changes in the work order. */
  handleSetFormData?: (changes: Partial<MaintenanceRequestRecord>) => void;
};

/** Assigns a work order to somebody of the building's staff. */
export function SelectStaffModal({
  isVisible,
  setIsVisible,
  maintenanceRequest,
  selectStaff,
  uploadedStaffList = [],
  handleSetFormData,
}: Props) {
  const dispatch = useAppDispatch();
  const { data, error, isLoading, reload } = useStaff(maintenanceRequest, isVisible);
  const [search, setSearch] = useState('');
  const [picked, setPicked] = useState<number>();

  const staff = data ?? uploadedStaffList;
  const found = staff.filter(({ user }) =>
    nameOf(user).toLowerCase().includes(search.trimEnd().toLowerCase()),
  );

  const { submit, isSubmitting } = useSubmit(async (member: BuildingStaffMember) => {
    const { id, status, scheduledDate, startRepairDate } = maintenanceRequest;
    setPicked(member.id);
    await dispatch(
      updateAssigneeStaffMaintenanceRequest(id, {
        assignee: member.id,
        status,
        // Whoever takes over plans the visit anew.
        ...(scheduledDate && { scheduledDate: null }),
        ...(startRepairDate && { startRepairDate: null }),
      }),
    );
    showMessage({ type: 'success', message: 'Staff assigned successfully' });
    selectStaff(member);
    const { firstName, lastName, avatar } = member.user;
    handleSetFormData?.({
      status: 'Pending',
      scheduledDate: null,
      startRepairDate: null,
      beforeRepairPhotos: [],
      assignee: { id: member.id, user: { id: member.id, firstName, lastName, avatar } },
    });
    setIsVisible(false);
  });

  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={() => setIsVisible(false)}
      swipeDirection={null}
      hasScrollableContent
      accessibilityLabel="Assigned to"
      contentContainerStyle={styles.card}
    >
      <View style={styles.head}>
        <Text size="heading" accessibilityRole="header" style={styles.title}>
          Assigned to
        </Text>
        <Close
          onPress={() => setIsVisible(false)}
          buttonStyles={styles.close}
          viewBox="-4 -4 24 24"
        />
      </View>
      <SearchInput
        testID="searchBarField"
        placeholder="Search by name, surname"
        value={search}
        onChangeText={setSearch}
        onClear={() => setSearch('')}
      />
      <Text size="caption" style={styles.caption}>
        Proposed
      </Text>
      <ScrollView style={styles.list} keyboardShouldPersistTaps="handled">
        {staff.length === 0 && error ? (
          <LoadFailure error={error} onRetry={reload} />
        ) : staff.length === 0 && isLoading ? (
          <Loading />
        ) : found.length === 0 ? (
          <Text style={styles.nobody}>No assignees found.</Text>
        ) : (
          found.map((member) => (
            <Pressable
              key={member.id}
              accessibilityRole="button"
              disabled={isSubmitting}
              onPress={() => submit(member)}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <Avatar
                uri={getAvatarLink(member.user.avatar ?? 'avatar.png')}
                style={styles.avatar}
              />
              <Text size="large" style={styles.name}>
                {nameOf(member.user)}
              </Text>
              {isSubmitting && member.id === picked && (
                <ActivityIndicator accessibilityLabel="Loading" color={COLOR_PRIMARY} />
              )}
            </Pressable>
          ))
        )}
      </ScrollView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { padding: 20 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontWeight: '600' },
  close: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: COLOR_GREY_300,
  },
  caption: { marginTop: 12, color: COLOR_BLACK_500 },
  list: { height: 300, flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  pressed: { opacity: 0.6 },
  avatar: { width: 40, height: 40, borderRadius: 20 },
  name: { flex: 1 },
  nobody: { marginTop: 16, textAlign: 'center', color: COLOR_BLACK_500 },
});
