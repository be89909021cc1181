import { useNavigation } from '@react-navigation/native';
import { ArrowUpRightIcon } from 'phosphor-react-native/src/icons/ArrowUpRight';
import { MapPinIcon } from 'phosphor-react-native/src/icons/MapPin';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { HtmlText } from '@/components/html/HtmlText';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_PRIMARY, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { assetUrl } from '@/core/links/paths';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { selectNameOfBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { InternalInspection } from '../records';
import { InspectionBadge } from './InspectionBadge';
import { dateText, locationText } from './texts';

type Props = { inspection: InternalInspection; badgeColor?: string };

/** When and where an inspection is, and what there is to know before it. */
export function InspectionFacts({ inspection, badgeColor }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const { date, status, name, locationValue, description, attachments } = inspection;
  const building = useAppSelector((state) => selectNameOfBuilding(state, inspection.buildingId));
  const open = (file: string) =>
    navigation.navigate(SCREEN_NAMES.APP_FILE_VIEWER, {
      uri: assetUrl('inspection_attachments', file),
    });

  return (
    <View style={styles.facts}>
      <View style={styles.head}>
        <Text style={styles.date}>Scheduled for {dateText(date)}</Text>
        <InspectionBadge status={status} color={badgeColor} />
      </View>
      <Text size="title" accessibilityRole="header" style={styles.name}>
        {name}
      </Text>
      <View style={styles.place}>
        <MapPinIcon size={20} color={COLOR_BLACK_600} />
        <Text size="body" style={styles.grow}>
          Location: {[building, locationText(locationValue)].filter(Boolean).join(', ')}
        </Text>
      </View>
      {description ? <HtmlText html={description} /> : null}
      {attachments?.length ? (
        <View style={styles.documents}>
          <Text size="large" accessibilityRole="header" style={styles.heading}>
            Inspection Documents
          </Text>
          {attachments.map((file) => (
            <View key={file} style={styles.document}>
              <Text size="body" numberOfLines={1} style={styles.grow}>
                {file}
              </Text>
              <Button
                bordered
                size="medium"
                accessibilityLabel={`View ${file}`}
                onPress={() => open(file)}
                style={styles.view}
                placeholderStyle={styles.label}
              >
                View
                <ArrowUpRightIcon size={16} color={COLOR_PRIMARY} />
              </Button>
            </View>
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { ...ROW_LINE, gap: SPACE.medium, paddingBottom: SPACE.large },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.small },
  date: { flex: 1, minWidth: 140, color: COLOR_BLACK_600 },
  name: { fontWeight: '600' },
  place: { flexDirection: 'row', gap: SPACE.small },
  grow: { flex: 1 },
  documents: { gap: SPACE.small, marginTop: SPACE.small },
  heading: { fontWeight: '600' },
  document: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  view: { gap: SPACE.tiny, paddingHorizontal: SPACE.medium },
  label: { fontSize: 14, color: COLOR_PRIMARY },
});
