import { ConfettiIcon } from 'phosphor-react-native/src/icons/Confetti';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { phoneStepStyles } from './phoneStepStyles';

type Props = { onPhoneVerificationFinish: () => void };

/** The last step. */
export const PhoneNumberVerificationSuccess = ({ onPhoneVerificationFinish }: Props) => (
  <>
    <View style={styles.icon}>
      <ConfettiIcon size={72} color={COLOR_PRIMARY} />
    </View>
    <Text accessibilityRole="header" accessibilityLiveRegion="polite" style={phoneStepStyles.title}>
      Phone Number was successfully verified
    </Text>
    <Button size="large" style={styles.button} onPress={onPhoneVerificationFinish}>
      Close
    </Button>
  </>
);

const styles = StyleSheet.create({
  icon: { alignItems: 'center', marginBottom: 16 },
  button: { marginTop: 24 },
});
