import { StyleSheet, View } from 'react-native';
import { ContactButton } from '@/components/ContactButton';
import { Message } from '@/components/icons/contacts/Message';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { formatMoment } from '@/core/time/zones';
import { useNamedRequest } from '../data/useNamedRequest';
import type { MaintenanceRequestRecord } from '../records';
import { StatusBadge } from '../StatusBadge';
import { CardField } from './CardField';
import { RequestCardFrame } from './RequestCardFrame';

type Props = {
  maintenanceRequest: MaintenanceRequestRecord;
  onPress: () => void;
  isLast?: boolean;
  navigateToChat: (maintenanceRequest: MaintenanceRequestRecord) => void;
  /** The request whose chat is being opened. */
  maintenanceRequestInteractionLoading?: number | null;
};

/** A request in the resident's own list. */
export function MaintenanceRequestCard({
  maintenanceRequest,
  onPress,
  isLast = false,
  navigateToChat,
  maintenanceRequestInteractionLoading,
}: Props) {
  const { chatMT } = useAppSelector(selectBuildingFeedFlags);
  const { id, status, category, description, createdAt } = useNamedRequest(maintenanceRequest);
  const hasLargeText = useHasLargeText();
  const width = hasLargeText ? styles.whole : styles.third;
  const isOpeningChat = maintenanceRequestInteractionLoading === id;

  return (
    <RequestCardFrame
      testID="MaintenanceRequest"
      onPress={onPress}
      disabled={isOpeningChat}
      style={[styles.card, isLast && styles.last]}
    >
      <View style={[styles.row, styles.top]}>
        <CardField label="Status:" style={width}>
          <StatusBadge status={status} />
        </CardField>
        <View style={[width, styles.second]}>
          {category ? <CardField label="Category:">{category}</CardField> : null}
        </View>
        {chatMT && (
          <ContactButton
            Icon={Message}
            label="Chat about this request"
            isBusy={isOpeningChat}
            onPress={() => navigateToChat(maintenanceRequest)}
          />
        )}
      </View>
      <CardField label="Description">{description}</CardField>
      <View style={[styles.row, styles.foot, hasLargeText && styles.end]}>
        <Touchable disabled={isOpeningChat} onPress={onPress} style={styles.more}>
          <Text style={styles.moreText}>View more details</Text>
        </Touchable>
        <Text size="caption" style={styles.date}>
          {formatMoment(createdAt, 'eee MM/dd').toUpperCase()}
        </Text>
      </View>
    </RequestCardFrame>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.small, paddingHorizontal: SPACE.large, paddingTop: SPACE.medium },
  // The button below the list must not cover it.
  last: { marginBottom: 48 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.small,
  },
  foot: { flexWrap: 'wrap' },
  // The date stands below the link.
  end: { paddingBottom: SPACE.small },
  top: { flexWrap: 'wrap', alignItems: 'flex-start' },
  third: { width: '33%' },
  whole: { maxWidth: '100%' },
  second: { marginRight: 'auto' },
  more: { minHeight: 44, justifyContent: 'center' },
  moreText: { fontWeight: '500', color: COLOR_PRIMARY },
  date: { color: COLOR_BLACK_500 },
});
