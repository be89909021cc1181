import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, RADIUS } from '@/components/theme/tokens';
import { useHasLargeText } from '@/components/useHasLargeText';
import { getAvatarLink } from '@/core/links/fileLinks';
import { withUnit } from '@/core/utils/text';
import { getRequestObject, residentOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { ResidentActions } from '../cards/ResidentActions';
import { useHasChat } from '../useHasChat';

type Props = {
  maintenanceRequest: MaintenanceRequestRecord;
  onChat: () => void;
  isOpeningChat: boolean;
};

/** Whom or what the work order is for, and the ways to reach a resident. */
export function MaintenanceRequestResident({ maintenanceRequest, onChat, isOpeningChat }: Props) {
  const hasChat = useHasChat(maintenanceRequest);
  const { buildingId } = maintenanceRequest;
  const resident = residentOf(maintenanceRequest);
  const building = typeof buildingId === 'object' ? (buildingId?.name ?? '') : '';
  // Both parts of a building may have a 5C.
  const phase = resident?.yardiPropertyId || maintenanceRequest.yardiPropertyId;
  const place = [building, phase].filter(Boolean).join(', ');

  return (
    <View>
      <Text style={styles.label}>Request Object</Text>
      <View style={styles.row}>
        {resident && (
          <Avatar uri={getAvatarLink(resident.avatar ?? 'avatar.png')} style={styles.avatar} />
        )}
        <View style={[styles.texts, useHasLargeText() && styles.wide]}>
          <Text size="large">{getRequestObject(maintenanceRequest)}</Text>
          <Text style={styles.label}>{withUnit(place, resident?.apartment)}</Text>
        </View>
        {resident && (
          <View style={styles.actions}>
            <ResidentActions
              resident={resident}
              onChat={hasChat ? onChat : undefined}
              isOpeningChat={isOpeningChat}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { color: COLOR_BLACK_500 },
  // On a small phone the buttons stand below the name.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    columnGap: 12,
    minHeight: 44,
  },
  actions: { marginLeft: 'auto' },
  avatar: { width: 40, height: 40, borderRadius: RADIUS.round },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 140 },
  wide: { flexBasis: 220 },
});
