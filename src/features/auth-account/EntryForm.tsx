import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton, type SendableForm } from '@/components/forms/SendButton';
import { BackButton } from './BackButton';
import { FormBranding } from './FormBranding';
import { FormLogo, FormTitle } from './FormTitle';

type Props = {
  title: string;
  titleID?: string;
  form: SendableForm;
  buttonText: string;
  /** Adds a button that leads one step back. */
  onBack?: () => void;
  children: ReactNode;
};

/** The forms on the way into the app: the logo and what to do, the fields, and buttons at the foot. */
export const EntryForm = ({ title, titleID, form, buttonText, onBack, children }: Props) => (
  <FormPage
    footer={
      <>
        <View style={styles.buttons}>
          {onBack && <BackButton onPress={onBack} />}
          <SendButton form={form} style={styles.button}>
            {buttonText}
          </SendButton>
        </View>
        <FormBranding />
      </>
    }
  >
    <FormLogo />
    <FormTitle testID={titleID}>{title}</FormTitle>
    {children}
  </FormPage>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
