import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Branding } from '@/components/Branding';
import { Button } from '@/components/Button';
import { SentLetter } from '@/components/icons/pictures/SentLetter';
import { ScrollView } from '@/components/ScrollView';
import { ScrollViewFooter } from '@/components/ScrollViewFooter';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_PRIMARY,
  FONT,
} from '@/components/theme/tokens';
import { AUTH_SUCCESS_TYPES, type AuthSuccessType } from './recovery/authSuccessTypes';
import { BrandingLogo } from './sign-in/BrandingLogo';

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
  const isShort = useWindowDimensions().height < 640;

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={[styles.message, isShort && styles.shortMessage]}>
        <BrandingLogo imageStyle={[styles.logo, isShort && styles.shortLogo]} />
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
      </View>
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
    </ScrollView>
  );
}

const bold = { color: COLOR_BLACK_800, fontFamily: FONT.bold, fontWeight: 'bold' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { flexGrow: 1 },
  message: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 32 },
  logo: { alignSelf: 'center', marginBottom: 12 },
  // So that the buttons don't lie below the edge of the screen.
  shortMessage: { paddingTop: 12 },
  shortLogo: { height: 56, marginBottom: 8 },
  picture: { alignSelf: 'center', marginBottom: 16 },
  title: { ...bold, fontSize: 16, lineHeight: 22, textAlign: 'center', marginBottom: 16 },
  address: { ...bold, fontSize: 14, lineHeight: 20, textAlign: 'center', marginBottom: 16 },
  text: { color: COLOR_BLACK_500, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  footer: { backgroundColor: 'transparent', boxShadow: 'none', gap: 8 },
  button: { height: 50 },
});
