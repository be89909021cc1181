import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import picture from '@/Resources/Img/inspectionApproval.png';
import { Progress } from '../rooms/Progress';

const DOCUMENTED =
  "You've finished documenting all of the rooms and areas of property included in this inspection.";
const REVIEW =
  'You can go back now to review ratings, photos and notes, and make any adjustments necessary to the inspections is as current complete and accurate as possible.';
const SIGN = "Once you're ready, sign below before submitting the final inspection.";

type Props = { revisionMode: boolean; onSign: () => void; onBack: () => void };

/** What comes before the signature. */
export const SignatureIntroduction = ({ revisionMode, onSign, onBack }: Props) => (
  <FormPage
    contentStyle={styles.content}
    footerStyle={styles.footer}
    footer={
      <>
        <Button size="large" onPress={onSign}>
          Add signature
        </Button>
        <Button transparent size="large" onPress={onBack}>
          Back
        </Button>
      </>
    }
  >
    <Progress value={100} />
    <Text size="title" accessibilityRole="header" style={styles.heading}>
      {"You're almost finished"}
    </Text>
    {(revisionMode ? [DOCUMENTED, SIGN] : [DOCUMENTED, REVIEW, SIGN]).map((step, index) => (
      <View key={step} style={styles.step}>
        <Text size="large" style={styles.number}>
          {index + 1}.
        </Text>
        <Text size="large" style={styles.text}>
          {step}
        </Text>
      </View>
    ))}
    <Image source={picture} resizeMode="contain" style={styles.picture} />
  </FormPage>
);

const styles = StyleSheet.create({
  footer: { gap: SPACE.small },
  content: { gap: SPACE.large },
  heading: { fontWeight: '600' },
  step: { flexDirection: 'row', gap: SPACE.small },
  // The 1 is narrower than the others.
  number: { minWidth: 20 },
  text: { flex: 1 },
  picture: { alignSelf: 'center', width: '70%', height: 200 },
});
