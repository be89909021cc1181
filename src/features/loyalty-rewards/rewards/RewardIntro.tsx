import type { GiftIcon } from 'phosphor-react-native/src/icons/Gift';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_GREY_400, RADIUS } from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';

type Props = { name: string; picture: string; children: ReactNode };

/** What a reward is: its picture, its name and some facts. */
export const RewardIntro = ({ name, picture, children }: Props) => (
  <View style={styles.intro}>
    {picture ? <UriImage uri={picture} style={styles.picture} /> : null}
    <Text accessibilityRole="header" size="title" style={styles.name}>
      {name}
    </Text>
    {children}
  </View>
);

type FactProps = { icon: typeof GiftIcon; color?: string; children: ReactNode };

export const RewardFact = ({ icon: FactIcon, color = COLOR_BLACK_600, children }: FactProps) => (
  <View style={styles.fact}>
    <FactIcon size={20} color={color} />
    <Text style={[styles.text, { color }]}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  intro: { gap: 8 },
  picture: { height: 160, borderRadius: RADIUS.medium, backgroundColor: COLOR_GREY_400 },
  name: { fontWeight: '600' },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});
