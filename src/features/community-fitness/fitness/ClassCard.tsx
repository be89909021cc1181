import { BarbellIcon } from 'phosphor-react-native/src/icons/Barbell';
import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLUE_200,
  COLOR_BLUE_600,
  COLOR_GREY_300,
  COLOR_GREY_500,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';
import type { FitnessVideoRecord } from '../records';

export const minutesOf = ({ duration }: FitnessVideoRecord) => Math.floor((duration || 0) / 60);

/** The picture of a class. */
export const thumbnailOf = (video: FitnessVideoRecord | undefined) =>
  video?.thumbnails?.at(-1)?.link;

type Props = {
  data: FitnessVideoRecord;
  onPress: (id: FitnessVideoRecord['id']) => void;
  /** In a list it takes the whole width. */
  verticalViewStyle?: StyleProp<ViewStyle>;
};

export const ClassCard = ({ data, onPress, verticalViewStyle }: Props) => (
  <Touchable onPress={() => onPress(data.id)} style={[styles.card, verticalViewStyle]}>
    <UriImage uri={thumbnailOf(data)} resizeMode="cover" style={styles.picture} />
    <View style={styles.body}>
      <View style={[styles.row, styles.badges]}>
        <Badge type="blue" label={data.difficulty} />
        <Badge type="grey" label={data.focus} />
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {data.name}
      </Text>
      <View style={styles.row}>
        <BarbellIcon size={14} color={COLOR_BLACK_500} />
        <Text size="caption" numberOfLines={1} style={styles.equipment}>
          {data.equipment}
        </Text>
        <ClockIcon size={14} color={COLOR_BLACK_500} />
        <Text size="caption">{minutesOf(data)} min</Text>
      </View>
    </View>
  </Touchable>
);

const Badge = ({ label, type }: { label: string; type: 'blue' | 'grey' }) => (
  <View style={[styles.badge, type === 'blue' && styles.blue]}>
    <Text size="caption" style={type === 'blue' && styles.blueText}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    width: 300,
    minHeight: 110,
    borderWidth: 1,
    borderColor: COLOR_GREY_500,
    borderRadius: RADIUS.medium,
    overflow: 'hidden',
    backgroundColor: COLOR_BASE_WHITE,
  },
  picture: { width: 88, height: '100%', backgroundColor: COLOR_GREY_300 },
  body: { flex: 1, justifyContent: 'space-between', gap: 4, padding: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  badges: { flexWrap: 'wrap' },
  name: { fontWeight: '600' },
  equipment: { flex: 1 },
  badge: {
    paddingVertical: 1,
    paddingHorizontal: 8,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GREY_300,
  },
  blue: { backgroundColor: COLOR_BLUE_200 },
  blueText: { color: COLOR_BLUE_600 },
});
