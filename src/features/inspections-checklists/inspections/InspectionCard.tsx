import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank';
import { UserIcon } from 'phosphor-react-native/src/icons/User';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_600,
  COLOR_PRIMARY,
  ERROR_COLOR,
  RADIUS,
  ROW_LINE,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { selectUniqUserId } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getTrimmedString } from '@/core/utils/text';
import { getBuildingColor } from '@/features/maintenance-requests/data/buildings';
import { useHasUnsavedRooms } from '../data/unsavedRooms';
import type { InternalInspection } from '../records';
import { InspectionBadge } from './InspectionBadge';
import { capitalizeFirstLetter, dateText, formatAssigneeText, renderLocationValue } from './texts';

type Props = {
  inspection: InternalInspection;
  /** All buildings of whoever reads it. With more than one, the card names its own. */
  buildingIds: number[];
  isCompleted?: boolean;
  isOpening: boolean;
  onPress: () => void;
};

/** Longer names are cut to two letters less. */
const LONGEST_NAME = { open: 15, completed: 11 };

export function InspectionCard({
  inspection,
  buildingIds,
  isCompleted = false,
  isOpening,
  onPress,
}: Props) {
  const { id, name, status, building, locationValue, locationType, date, assignees } = inspection;
  const isUnsaved = useHasUnsavedRooms({ kind: 'inspection', id });
  const ownId = useAppSelector(selectUniqUserId);
  // There is room for one name: whoever reads it must not miss their own.
  const own = assignees?.filter((one) => one.id === ownId) ?? [];
  const others = assignees?.filter((one) => one.id !== ownId) ?? [];
  const assigned = formatAssigneeText([...own, ...others]);
  const longest = LONGEST_NAME[isCompleted ? 'completed' : 'open'];

  return (
    <Touchable onPress={onPress} aria-busy={isOpening} style={styles.card}>
      {buildingIds.length > 1 && building && (
        <View
          style={[styles.building, { backgroundColor: getBuildingColor(buildingIds, building.id) }]}
        >
          <Text style={styles.buildingName}>{building.name}</Text>
        </View>
      )}
      <View style={styles.body}>
        <View style={styles.head}>
          <Text size="large" numberOfLines={isCompleted ? undefined : 2} style={styles.place}>
            {renderLocationValue(locationValue) + capitalizeFirstLetter(locationType ?? '')}
          </Text>
          {(!isCompleted || status === 'completed') && <InspectionBadge status={status} />}
        </View>
        <Text size="caption" style={styles.name}>
          {name}
        </Text>
        {isUnsaved && <Text style={styles.unsaved}>Not saved yet</Text>}
        <View style={styles.details}>
          <Detail
            Icon={CalendarBlankIcon}
            label={isCompleted ? 'Due date' : 'Due to'}
            text={dateText(date)}
          />
          <Detail
            Icon={UserIcon}
            label="Assignee"
            text={assigned.length > longest ? getTrimmedString(assigned, longest - 2) : assigned}
          />
          {isOpening && (
            <ActivityIndicator
              accessibilityLabel="Loading"
              color={COLOR_PRIMARY}
              style={styles.opening}
            />
          )}
        </View>
      </View>
    </Touchable>
  );
}

type DetailProps = { Icon: typeof UserIcon; label: string; text: string };

const Detail = ({ Icon, label, text }: DetailProps) => (
  <View style={[styles.detail, useHasLargeText() && styles.whole]}>
    <Icon size={24} color={COLOR_BLACK_500} />
    <View style={styles.detailTexts}>
      <Text size="caption" style={styles.name}>
        {label}
      </Text>
      <Text size="body">{text}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...BORDER,
    marginHorizontal: SPACE.large,
    marginTop: SPACE.medium,
    borderRadius: RADIUS.medium,
    overflow: 'hidden',
    backgroundColor: COLOR_BASE_WHITE,
  },
  building: { paddingVertical: SPACE.tiny, paddingHorizontal: SPACE.medium },
  buildingName: { color: COLOR_BASE_WHITE, fontWeight: '500', textAlign: 'center' },
  body: { gap: SPACE.tiny, padding: SPACE.medium },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: SPACE.small },
  place: { flex: 1, minWidth: 128, fontWeight: '500' },
  name: { color: COLOR_BLACK_600 },
  unsaved: { color: ERROR_COLOR },
  details: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: SPACE.small,
    marginTop: SPACE.small,
    paddingTop: SPACE.medium,
    borderTopWidth: 1,
    borderTopColor: ROW_LINE.borderBottomColor,
  },
  detail: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.small },
  whole: { flexBasis: '100%' },
  detailTexts: { flex: 1 },
  opening: { position: 'absolute', top: 0, right: SPACE.large, bottom: 0 },
});
