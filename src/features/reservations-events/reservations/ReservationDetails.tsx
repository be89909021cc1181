import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '@/components/Button';
import { scrollKeys } from '@/components/scrollKeys';
import { Text } from '@/components/Text';
import {
  BORDER_COLOR,
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';

type Props = {
  title: string;
  /** Its address. */
  image: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  buttonText?: string;
  buttonContainerStyle?: ButtonProps['style'];
  /** Without it there is no button. */
  onButtonPress?: () => void;
  testID?: string;
};

/** A page about an amenity: its picture and name, what there is to read, and one button. */
export function ReservationDetails({
  title,
  image,
  children,
  style,
  buttonText,
  buttonContainerStyle,
  onButtonPress,
  testID,
}: Props) {
  return (
    <View testID={testID} style={[styles.page, style]}>
      <View style={styles.header}>
        {image ? (
          <UriImage
            uri={image}
            resizeMode="cover"
            style={[StyleSheet.absoluteFill, styles.picture]}
          />
        ) : null}
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      </View>
      <ScrollView ref={scrollKeys} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      {onButtonPress && (
        <View style={styles.foot}>
          <Button
            testID="detailsButton"
            size="medium"
            style={[styles.button, buttonContainerStyle]}
            onPress={onButtonPress}
          >
            {buttonText}
          </Button>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: 30, backgroundColor: COLOR_BASE_WHITE },
  header: {
    height: '40%',
    alignItems: 'center',
    justifyContent: 'center',
    padding: SPACE.large,
    backgroundColor: COLOR_BASE_BLACK,
  },
  picture: { opacity: 0.7 },
  title: {
    fontSize: 25,
    lineHeight: 32,
    fontWeight: '600',
    textAlign: 'center',
    color: COLOR_BASE_WHITE,
  },
  content: { padding: 30, paddingBottom: 10 },
  // What scrolls ends at a line, not in the middle of a word.
  foot: { paddingTop: SPACE.medium, borderTopWidth: 1, borderTopColor: BORDER_COLOR },
  button: { width: '60%', alignSelf: 'center', borderRadius: RADIUS.small },
});
