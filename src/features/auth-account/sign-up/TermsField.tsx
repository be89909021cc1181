import { StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/CheckBox';
import { Link } from '@/components/Link';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800, ERROR_COLOR } from '@/components/theme/tokens';
import { config } from '@/core/config';

type Props = {
  isChecked: boolean;
  error?: string;
  onPress: () => void;
  onOpen: (uri: string) => void;
};

/** The consent without which no account is created. */
export const TermsField = ({ isChecked, error, onPress, onOpen }: Props) => (
  <View>
    <View style={styles.row}>
      <CheckBox
        testID="isChecked"
        accessibilityLabel="I agree with the Terms of Service"
        checked={isChecked}
        onPress={onPress}
      />
      <Text style={styles.text}>I agree with the</Text>
      <Link
        textStyle={styles.link}
        onPress={() => onOpen(`${config.ASSETS_URL}Terms+of+Service+2019.pdf`)}
      >
        Terms of Service
      </Link>
    </View>
    <Text accessibilityLiveRegion="polite" style={styles.error}>
      {error}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: { color: COLOR_BLACK_500, fontSize: 14 },
  link: { color: COLOR_BLACK_800, fontSize: 14 },
  error: { color: ERROR_COLOR, fontSize: 14, minHeight: 18 },
});
