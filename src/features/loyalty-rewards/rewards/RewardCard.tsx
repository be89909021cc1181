import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_GREY_400,
  COLOR_PRIMARY,
  COLOR_SUPER_LIGHT_PRIMARY,
  RADIUS,
} from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';

type Props = {
  name: string;
  /** The address of the picture. Without one, the value and the name stand in its place. */
  picture: string;
  value?: number | string | null;
  /** What stands at its foot. */
  children: ReactNode;
};

/** One of two cards in a row. */
export const RewardCard = ({ name, picture, value, children }: Props) => (
  <View style={styles.card}>
    <View style={styles.picture}>
      {picture ? (
        <UriImage uri={picture} style={StyleSheet.absoluteFill} />
      ) : (
        <>
          {Number(value) ? <Text style={styles.value}>${value}</Text> : null}
          <Text size="caption" numberOfLines={2} style={styles.caption}>
            {name}
          </Text>
        </>
      )}
    </View>
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
    {children}
  </View>
);

/** Holds the cards. */
export const RewardGrid = ({ children }: { children: ReactNode }) => (
  <View style={styles.grid}>{children}</View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  card: {
    width: '48.5%',
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderColor: COLOR_GREY_400,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  picture: {
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: COLOR_SUPER_LIGHT_PRIMARY,
  },
  value: { color: COLOR_PRIMARY, fontSize: 22, fontWeight: 'bold' },
  caption: { color: COLOR_PRIMARY, textAlign: 'center' },
  // Keeps the feet of two cards at one height.
  name: { flexGrow: 1, fontWeight: '500' },
});
