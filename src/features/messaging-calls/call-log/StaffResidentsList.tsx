import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchField } from '@/components/lists/SearchField';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { usePagedList } from '@/core/requests/usePagedList';
import { nameOf } from '@/core/utils/text';
import { getResidentPage } from '@/features/packages/data/residents';
import type { ResidentRecord } from '@/features/packages/records';
import { PAGE_SIZE, PeopleToCall } from './PeopleToCall';

function toPerson({ id, user, phone, apartment, buildingId }: ResidentRecord) {
  const name = nameOf(user);
  const details = [phone, apartment && `#${apartment}`, buildingId.name];
  return {
    key: String(id),
    name,
    details: details.filter(Boolean).join(' | '),
    avatar: user.avatar,
    clientData: {
      clientId: id,
      clientName: name,
      clientAvatar: user.avatar ?? undefined,
      clientPhone: phone ? String(phone) : undefined,
      buildingName: buildingId.name,
    },
  };
}

/** The building's residents, for a call. */
export function StaffResidentsList() {
  const [search, setSearch] = useState('');
  const residents = usePagedList((page) => getResidentPage(search, page, PAGE_SIZE), search);

  return (
    <View style={styles.page}>
      <SearchField
        placeholder="Search by resident"
        limit={40}
        onSearch={setSearch}
        style={styles.search}
      />
      <PeopleToCall list={residents} toPerson={toPerson} emptyText="No residents found" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  search: { margin: 16 },
});
