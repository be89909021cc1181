import { XIcon } from 'phosphor-react-native/src/icons/X';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop, Text as Lettering } from 'react-native-svg';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  COLOR_BLUE_100,
  COLOR_BLUE_500,
  COLOR_GREEN_500,
  COLOR_GREY_500,
  COLOR_PURPLE_500,
  COLOR_RED_500,
  FONT,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = {
  /** Unknown until the server has said it. */
  remainingOptions: number | undefined;
  /** Closes the writer. */
  onIconPress: () => void;
};

export const AIBanner = ({ remainingOptions, onIconPress }: Props) => (
  <View style={styles.banner}>
    <Title />
    {remainingOptions !== undefined && (
      <Text
        size="caption"
        style={[styles.badge, remainingOptions === 0 ? styles.disabled : styles.active]}
      >
        {remainingOptions === 0
          ? 'You’ve reached your daily AI limit'
          : `${remainingOptions} AI suggestions left today`}
      </Text>
    )}
    <Touchable accessibilityLabel="Close" onPress={onIconPress} style={styles.close}>
      <XIcon size={20} color={COLOR_BLACK_800} />
    </Touchable>
  </View>
);

const SPARKLE =
  'M208 144a15.78 15.78 0 0 1-10.42 14.94L146 178l-19 51.62a15.92 15.92 0 0 1-29.88 0L78 178l-51.62-19a15.92 15.92 0 0 1 0-29.88L78 110l19-51.62a15.92 15.92 0 0 1 29.88 0L146 110l51.62 19A15.78 15.78 0 0 1 208 144m-56-96h16v16a8 8 0 0 0 16 0V48h16a8 8 0 0 0 0-16h-16V16a8 8 0 0 0-16 0v16h-16a8 8 0 0 0 0 16m88 32h-8v-8a8 8 0 0 0-16 0v8h-8a8 8 0 0 0 0 16h8v8a8 8 0 0 0 16 0v-8h8a8 8 0 0 0 0-16';

/** In three colours that run into each other, which only a drawing can have. */
const Title = () => (
  <View role="img" aria-label="Improve with AI">
    <Svg width={126} height={20}>
      <Defs>
        <LinearGradient id="improveWithAI">
          <Stop offset="0" stopColor={COLOR_PURPLE_500} />
          <Stop offset="0.5" stopColor={COLOR_GREEN_500} />
          <Stop offset="1" stopColor={COLOR_BLUE_500} />
        </LinearGradient>
      </Defs>
      <Path d={SPARKLE} scale={0.07} y={1} fill="url(#improveWithAI)" fillOpacity={0.7} />
      <Lettering
        x={22}
        y={15}
        fontFamily={FONT.medium}
        fontSize={14}
        fill="url(#improveWithAI)"
        fillOpacity={0.7}
      >
        Improve with AI
      </Lettering>
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_500,
  },
  badge: { flexShrink: 1, paddingHorizontal: 8, paddingVertical: 4, borderRadius: 12 },
  active: { color: COLOR_BLUE_500, backgroundColor: COLOR_BLUE_100 },
  disabled: { color: COLOR_BASE_WHITE, backgroundColor: COLOR_RED_500 },
  close: {
    width: 44,
    height: 44,
    marginLeft: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
