import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/forms/CheckBox';
import { Link } from '@/components/Link';
import { SignatureModal } from '@/components/signature/SignatureModal';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import type { AmenityRecord } from '../../records';

const CONSENT =
  'By checking this box, I consent to using my digital signature as a legally binding equivalent to my handwritten signature.';

type Props = {
  amenity: AmenityRecord;
  /** As a data address; empty until somebody has signed. */
  signature: string;
  onSign: (signature: string) => void;
};

/** The resident's signature under the amenity's agreement. */
export function SignatureConsent({ amenity, signature, onSign }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const [isSigning, setIsSigning] = useState(false);
  const uri = getBuildingFileLink(amenity.agreement);

  const readAgreement = () => {
    setIsSigning(false);
    navigation.navigate(SCREEN_NAMES.APP_FILE_VIEWER, { uri });
  };

  return (
    <View style={styles.row}>
      <CheckBox
        accessibilityLabel={CONSENT}
        checked={signature !== ''}
        onPress={() => setIsSigning(true)}
      />
      <Text size="caption" style={styles.text}>
        {CONSENT}
      </Text>
      <SignatureModal
        isVisible={isSigning}
        modalHeader={
          <View style={styles.header}>
            <Text size="heading" accessibilityRole="header" style={styles.title}>
              Signature
            </Text>
            <View style={styles.sentence}>
              <Text>I have read and accept the</Text>
              <Link textStyle={styles.link} onPress={uri ? readAgreement : undefined}>
                terms & conditions
              </Link>
              <Text>outlined in the agreement.</Text>
            </View>
          </View>
        }
        signOutPackage={(signed) => {
          onSign(signed);
          setIsSigning(false);
        }}
        closeModal={() => setIsSigning(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  text: { flex: 1 },
  header: { gap: SPACE.small },
  title: { fontWeight: '600' },
  sentence: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.tiny },
  link: { fontSize: 14, color: COLOR_PRIMARY },
});
