import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import { HandCoinsIcon } from 'phosphor-react-native/src/icons/HandCoins';
import { WarningIcon } from 'phosphor-react-native/src/icons/Warning';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_ORANGE_600, COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { Activity } from './Activity';
import { useCongratulatedActivities } from './useCongratulatedActivities';

type Props = {
  /** The building gives no points now. */
  isDisabled: boolean;
};

/** What the resident can still earn points with. */
export function LoyaltyEarnPointsActive({ isDisabled }: Props) {
  const { activities, error, reload } = useCongratulatedActivities();

  return (
    <View style={styles.panel}>
      <View style={styles.heading}>
        <HandCoinsIcon size={24} color={COLOR_BLACK_800} />
        <Text accessibilityRole="header" size="large" style={styles.title}>
          Earn Points Activities
        </Text>
        {!isDisabled && (
          <Touchable
            accessibilityRole="link"
            onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_LOYALTY_POINTS_ACTIVITIES)}
            style={styles.all}
          >
            <Text style={styles.allText}>View all</Text>
            <ArrowRightIcon testID="arrowRight" size={14} color={COLOR_PRIMARY} />
          </Touchable>
        )}
      </View>
      {isDisabled && (
        <View style={styles.warning}>
          <WarningIcon size={24} color={COLOR_ORANGE_600} />
          <Text style={styles.warningText}>
            The loyalty system is currently not awarding points. Your progress will be saved and
            updated once the system resumes.
          </Text>
        </View>
      )}
      {!activities && (error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />)}
      <View style={[styles.cards, isDisabled && styles.faded]}>
        {activities?.active
          .filter(({ isActive }) => isActive)
          .map((activity) => (
            <Activity key={activity.id} data={activity} isDisabled={isDisabled} />
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { flex: 1, fontWeight: '600' },
  all: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  allText: { color: COLOR_PRIMARY, fontWeight: '500' },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  warningText: { flex: 1, color: COLOR_ORANGE_600 },
  cards: { gap: 12 },
  faded: { opacity: 0.2 },
});
