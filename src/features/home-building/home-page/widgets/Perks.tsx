import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  COLOR_GREEN_400,
  COLOR_GREY_400,
  RADIUS,
} from '@/components/theme/tokens';
import { isOstrevin } from '@/core/config';
import { getPerksImageLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { Picture } from '../../Picture';
import type { HomePageWidgetEntry, PerkRecord } from '../../records';
import { byPosition } from '../byPosition';
import { Card, CardRow } from '../cards';

/** Offers of the neighbourhood. */
export function Perks({ data }: { data: HomePageWidgetEntry<PerkRecord>[] }) {
  const isHoa = useAppSelector(selectPopulatedBuilding)?.isHoa;

  return (
    <CardRow gap={20}>
      {byPosition(data).map((perk) => (
        <Card
          key={perk.id}
          onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_PERKS_DETAILS, { data: perk })}
          style={styles.card}
        >
          <View style={styles.picture}>
            <Picture uri={getPerksImageLink(perk.image)} />
            {isOstrevin() && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
            {perk.tag ? (
              <Text numberOfLines={2} style={styles.tag}>
                {perk.tag}
              </Text>
            ) : null}
          </View>
          <View style={styles.texts}>
            <Text numberOfLines={2} style={styles.name}>
              {perk.name}
            </Text>
            <View style={styles.action}>
              <Text style={styles.actionText}>{isHoa ? 'Visit site' : 'Claim discount'}</Text>
              <CaretRightIcon size={12} color={COLOR_BLACK_800} />
            </View>
          </View>
        </Card>
      ))}
    </CardRow>
  );
}

const styles = StyleSheet.create({
  card: { width: 146, borderColor: COLOR_GREEN_400, borderRadius: 6 },
  picture: {
    width: 144,
    height: 100,
    borderRadius: RADIUS.small,
    overflow: 'hidden',
    alignItems: 'flex-end',
    backgroundColor: COLOR_GREY_400,
  },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  tag: {
    maxWidth: 128,
    margin: 8,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 16,
    color: COLOR_BASE_WHITE,
    backgroundColor: '#000000BB',
  },
  texts: { flex: 1, justifyContent: 'space-between', gap: 8, padding: 10 },
  name: { fontWeight: '500' },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  actionText: { fontSize: 12 },
});
