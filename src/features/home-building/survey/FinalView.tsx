import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, COLOR_PRIMARY } from '@/components/theme/tokens';

export const THANKS = 'Thanks for your feedback !';

/** The survey has been sent. */
export const FinalView = () => (
  <View style={styles.view}>
    <Text accessibilityRole="header" size="heading" style={styles.title}>
      {THANKS}
    </Text>
    <View style={styles.picture}>
      <FinalFeedback />
    </View>
  </View>
);

const STAR = 'l3.5 7.6 8.3 1-6.2 5.7 1.7 8.2-7.3-4.1-7.3 4.1 1.7-8.2-6.2-5.7 8.3-1z';
/** Along the upper half of the circle. */
const STARS = ['M15 53', 'M37 23', 'M78.5 8', 'M120 23', 'M142 53'];

/** A thumbs-up under five stars. */
const FinalFeedback = () => (
  <Svg width={157} height={160} viewBox="0 0 157 160" fill="none">
    <Circle cx={78.5} cy={88} r={66} stroke={COLOR_BASE_BLACK} strokeWidth={2} />
    <Path
      d="M40 78h14v44H40z"
      fill={COLOR_PRIMARY}
      stroke={COLOR_BASE_BLACK}
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Path
      d="M54 82l17-29q3-7 9-4 5 3 3 11l-4 14h28q8 0 8 7 0 5-4 6 4 2 3 7-1 5-5 5 3 3 1 7-2 4-6 4 1 8-7 8H72q-8 0-18-6zM111 87H98M110 99H97M106 110H95"
      fill={COLOR_BASE_WHITE}
      stroke={COLOR_BASE_BLACK}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    {STARS.map((place) => (
      <Path
        key={place}
        d={`${place}${STAR}`}
        fill={COLOR_PRIMARY}
        stroke={COLOR_BASE_BLACK}
        strokeWidth={1.5}
        strokeLinejoin="round"
      />
    ))}
  </Svg>
);

const styles = StyleSheet.create({
  view: { gap: 8 },
  title: { textAlign: 'center', fontWeight: '600' },
  picture: { height: 200, alignItems: 'center', justifyContent: 'center' },
});
