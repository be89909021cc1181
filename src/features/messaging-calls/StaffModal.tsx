import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { EmptyNote } from '@/components/EmptyNote';
import { SearchInput } from '@/components/lists/SearchInput';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { getAvatarLink } from '@/core/links/fileLinks';
import { forSearch, nameOf } from '@/core/utils/text';
import type { BuildingStaffMember } from './records';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** Loaded each time that the dialog opens. */
  staff: { data?: BuildingStaffMember[]; error: string; reload: () => unknown };
  onSelect: (member: BuildingStaffMember) => void;
  /** The choice is being saved. */
  isBusy?: boolean;
  /** At the end of somebody's row. */
  renderMark: (member: BuildingStaffMember) => ReactNode;
};

/** Who of the building's staff is to take care of something. */
export function StaffModal({ isVisible, onClose, staff, onSelect, isBusy, renderMark }: Props) {
  const { data, error, reload } = staff;
  // The last list stays while it loads anew, and while the dialog leaves.
  const [known, setKnown] = useState(data);
  if (data && data !== known) setKnown(data);
  const [search, setSearch] = useState('');
  const wanted = forSearch(search.trimEnd());
  const found = known?.filter(({ user }) => forSearch(nameOf(user)).includes(wanted));

  return (
    <DialogCard
      title="Assigned to"
      swipeDirection={null}
      isVisible={isVisible}
      isBusy={isBusy}
      onClose={onClose}
      hasScrollableContent
    >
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
        {!found && error ? (
          <LoadFailure error={error} onRetry={reload} />
        ) : !found ? (
          <Loading />
        ) : found.length === 0 ? (
          <EmptyNote title="No assignees found." />
        ) : (
          found.map((member) => (
            <Touchable
              key={member.id}
              disabled={isBusy}
              onPress={() => onSelect(member)}
              style={styles.row}
            >
              <Avatar
                uri={getAvatarLink(member.user.avatar ?? 'avatar.png')}
                style={styles.avatar}
              />
              <Text size="large" style={styles.name}>
                {nameOf(member.user)}
              </Text>
              {renderMark(member)}
            </Touchable>
          ))
        )}
      </ScrollView>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  caption: { marginTop: 12, color: COLOR_BLACK_500 },
  list: { height: 300, flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  avatar: { width: 40, height: 40, borderRadius: RADIUS.round },
  name: { flex: 1 },
});
