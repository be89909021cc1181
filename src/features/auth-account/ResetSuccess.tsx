import { StyleSheet, Text } from 'react-native';
import { Branding } from '@/components/Branding';
import { Button } from '@/components/Button';
import { SentLetter } from '@/components/icons/pictures/SentLetter';
import { ScrollViewFooter } from '@/components/ScrollViewFooter';
import { COLOR_BLACK_500, COLOR_BLACK_800, COLOR_PRIMARY, FONT } from '@/components/theme/tokens';
import { AUTH_SUCCESS_TYPES, type AuthSuccessType } from './recovery/authSuccessTypes';
import { BrandingLogo } from './sign-in/BrandingLogo';
import { FormScrollView } from './sign-in/FormScrollView';

type Props = {
  title: string;
  bodyText: string;
  type: AuthSuccessType;
  email: string;
  /** Shown to somebody who is signed in. */
  isReset?: boolean;
  /** The building's management approves new accounts itself, so no e-mail has been sent yet. */
  manualApproval?: boolean;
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
    <FormScrollView
      footer={
        <ScrollViewFooter style={styles.footer}>
          {isRecovery && (
            <Button bordered style={styles.button} onPress={onPress}>
              Resend Instructions
            </Button>
          )}
          {isActivation ? (
            <Button style={styles.button} onPress={onPress}>
              I have not received an email
            </Button>
          ) : (
            <Button style={styles.button} onPress={goToLogin}>
              {isReset ? 'Back to settings' : 'Back to Login'}
            </Button>
          )}
          <Branding />
        </ScrollViewFooter>
      }
    >
      <BrandingLogo imageStyle={styles.logo} />
      <SentLetter width={90} height={90} fill={COLOR_PRIMARY} style={styles.picture} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {isActivation && (
        <Text style={styles.address}>
          We sent an email to {email}. Use the link provided to confirm your registration
        </Text>
      )}
      <Text style={styles.text}>{bodyText}</Text>
    </FormScrollView>
  );
}

const bold = { color: COLOR_BLACK_800, fontFamily: FONT.bold, fontWeight: 'bold' } as const;

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginBottom: 12 },
  picture: { alignSelf: 'center', marginBottom: 16 },
  title: { ...bold, fontSize: 16, lineHeight: 22, textAlign: 'center', marginBottom: 16 },
  address: { ...bold, fontSize: 14, lineHeight: 20, textAlign: 'center', marginBottom: 16 },
  text: { color: COLOR_BLACK_500, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  footer: { backgroundColor: 'transparent', boxShadow: 'none', gap: 8 },
  button: { height: 50 },
});
