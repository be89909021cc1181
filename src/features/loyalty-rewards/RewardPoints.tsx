import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLUE_200, COLOR_BLUE_500, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import reward from '@/Resources/Img/loyalty/reward.png';
import { CustomToolTip } from './CustomToolTip';

type Props = {
  /** May name the points as "${points}". */
  actionDescription?: string;
  points?: number;
  /** A banner with the explanation instead of a small badge. */
  extended?: boolean;
  /** Whether a press on it explains what earns the points. */
  touchable?: boolean;
  position?: 'top' | 'bottom';
};

/** Marks what can earn points. */
export function RewardPoints({
  actionDescription,
  points,
  extended = false,
  touchable = true,
  position = 'bottom',
}: Props) {
  const [isExplained, setIsExplained] = useState(false);
  const description = actionDescription?.replaceAll('${points}', String(points ?? ''));

  const badge = extended ? (
    <View style={styles.banner}>
      <Image source={reward} style={styles.largeIcon} />
      <Text style={styles.description}>{description}</Text>
    </View>
  ) : (
    <View style={styles.badge}>
      <Image source={reward} style={styles.icon} />
      {points ? <Text style={styles.points}>{points}</Text> : null}
    </View>
  );
  if (!touchable || !description) return badge;

  const name = points ? `Earns ${points} points` : 'Earns points';
  return (
    <View>
      <Touchable
        accessibilityLabel={extended ? description : name}
        hitSlop={12}
        onPress={(event) => {
          event.stopPropagation();
          setIsExplained(true);
        }}
      >
        {badge}
      </Touchable>
      <CustomToolTip
        disableChildren
        actionDescription={description}
        position={position}
        customToolTipVisible={isExplained}
        onClose={() => setIsExplained(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: COLOR_BLUE_200,
  },
  icon: { width: 14, height: 14 },
  points: { color: COLOR_BLUE_500, fontSize: 12, fontWeight: '600' },
  banner: {
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BLUE_200,
  },
  largeIcon: { width: 40, height: 40 },
  description: { color: COLOR_BLUE_500, fontSize: 18, textAlign: 'center' },
});
