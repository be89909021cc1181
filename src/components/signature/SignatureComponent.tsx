import type { RefObject } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Button } from '../Button';
import { signatureStyles } from './SignatureModal';
import { SignaturePad, type SignaturePadHandle } from './SignaturePad';

type Props = {
  /** Reads the signature when it is sent, so that no stroke is missing. */
  pad: RefObject<SignaturePadHandle | null>;
  /** Told after each stroke, and when all are cleared. */
  onChange: (isSigned: boolean) => void;
  /** Of the place, without the button. */
  style?: StyleProp<ViewStyle>;
};

/** A place to sign within a page. */
export const SignatureComponent = ({ pad, onChange, style }: Props) => (
  <View>
    <View style={[signatureStyles.signatureContainer, style]}>
      <SignaturePad ref={pad} onStrokeEnd={() => onChange(true)} />
    </View>
    <Button
      transparent
      size="medium"
      style={signatureStyles.clearButton}
      onPress={() => {
        pad.current?.clear();
        onChange(false);
      }}
    >
      Clear Signature
    </Button>
  </View>
);
