import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { required } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { useRequest } from '@/core/requests/useRequest';
import { getDemoCodes } from '../data/demoCodes';
import { NO_NUMBER } from '../data/trackingNumbers';
import type { CodeCameraProps } from './CodeCamera';

/** A browser reads no codes: the person types what stands below the bars, or picks one of the demo. */
export function CodeCamera({ onCode }: CodeCameraProps) {
  const { data: demoCodes = [] } = useRequest(getDemoCodes);
  const form = useForm({
    initialValues: { code: '' },
    schema: { code: [required('Enter the code')] },
    checksOnBlur: false,
    draft: null,
    onSubmit: async ({ code }) => {
      if (!onCode(code)) throw new Error(NO_NUMBER);
    },
  });

  return (
    <FormPage footer={<SendButton form={form}>Use this code</SendButton>}>
      <FormField
        form={form}
        name="code"
        label="Code"
        autoCorrect={false}
        autoFocus
        // After the wrong code of a label the right one takes its place.
        selectTextOnFocus
        sends
      />
      {demoCodes.length > 0 && (
        <View style={styles.codes}>
          <Text size="large">Codes of the demo community</Text>
          {demoCodes.map(({ name, code }) => (
            <Button key={code} light size="medium" onPress={() => onCode(code)}>
              {name}
            </Button>
          ))}
        </View>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({ codes: { gap: 12, marginTop: 16 } });
