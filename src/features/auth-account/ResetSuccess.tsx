import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { SentLetter } from '@/components/icons/pictures/SentLetter';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, COLOR_PRIMARY } from '@/components/theme/tokens';
import { FormBranding } from './FormBranding';
import { FormLogo, FormTitle } from './FormTitle';
import { AUTH_SUCCESS_TYPES, type AuthSuccessType } from './recovery/authSuccessTypes';

type Props = {
  title: string;
  bodyText: string;
  type: AuthSuccessType;
  email: string;
  /** Shown to somebody who is signed in. */
  isReset?: boolean;
  /**
   * The building's management approves new accounts itself, so no e-mail has been sent yet. Null when
   * nobody knows.
   */
  manualApproval?: boolean | null;
  /** Sends the e-mail again. */
  onPress?: () => void;
  goToLogin: () => void;
};

/** Says that an e-mail is on its way, and offers to send it again. */
export function ResetSuccess({
  title,
  bodyText,
  type,
  email,
  isReset = false,
  manualApproval = false,
  onPress,
  goToLogin,
}: Props) {
  const isActivation = type === AUTH_SUCCESS_TYPES.SIGN_UP && !manualApproval;
  const isRecovery = type === AUTH_SUCCESS_TYPES.FORGOT;

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.message}>
        <FormLogo />
        <SentLetter width={90} height={90} fill={COLOR_PRIMARY} style={styles.picture} />
        <FormTitle size="large">{title}</FormTitle>
        {isActivation && manualApproval !== null && (
          <Text size="body" style={styles.address}>
            We sent an email to {email}. Use the link provided to confirm your registration
          </Text>
        )}
        <Text size="body" style={styles.text}>
          {bodyText}
        </Text>
      </View>
      <ScrollViewFooter style={styles.footer}>
        {isRecovery && (
          <Button size="large" bordered onPress={onPress}>
            Resend Instructions
          </Button>
        )}
        {isActivation ? (
          <Button size="large" onPress={onPress}>
            I have not received an email
          </Button>
        ) : (
          <Button size="large" onPress={goToLogin}>
            {isReset ? 'Back to settings' : 'Back to Login'}
          </Button>
        )}
        <FormBranding />
      </ScrollViewFooter>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { flexGrow: 1 },
  message: { flexGrow: 1, paddingHorizontal: 15, paddingTop: 12 },
  picture: { alignSelf: 'center', marginBottom: 16 },
  address: { fontWeight: 'bold', textAlign: 'center', marginBottom: 16 },
  text: { color: COLOR_BLACK_500, textAlign: 'center' },
  footer: { backgroundColor: 'transparent', boxShadow: 'none', gap: 8 },
});
