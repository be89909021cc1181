import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { EssentialIcon } from '../../essentials/essentialIcons';
import { openEssential } from '../../essentials/openEssential';
import type { BuildingEssentialItem, HomePageWidgetEntry } from '../../records';
import { byPosition } from '../byPosition';
import { Card, CardRow } from '../cards';

type Props = { data: HomePageWidgetEntry<BuildingEssentialItem>[] };

export const BuildingEssentials = ({ data }: Props) => (
  <CardRow gap={6}>
    {byPosition(data).map((essential, index) => (
      <Card key={index} onPress={() => openEssential(essential)} style={styles.card}>
        <View>
          <View style={styles.icon}>
            <EssentialIcon icon={essential.icon} />
          </View>
          <Text numberOfLines={3} style={styles.name}>
            {essential.name}
          </Text>
        </View>
        <View style={styles.more}>
          <Text style={styles.moreText}>Show More</Text>
          <CaretRightIcon size={12} color={COLOR_BLACK_800} />
        </View>
      </Card>
    ))}
  </CardRow>
);

const styles = StyleSheet.create({
  card: {
    width: 155,
    minHeight: 140,
    padding: 15,
    justifyContent: 'space-between',
    gap: 8,
    borderColor: '#EBEBEB',
  },
  icon: { width: 32, height: 32 },
  name: { marginTop: 6, fontWeight: '500' },
  more: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  moreText: { fontSize: 12 },
});
