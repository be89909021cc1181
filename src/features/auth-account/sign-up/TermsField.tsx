import { StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/forms/CheckBox';
import { FormPart } from '@/components/forms/FormPart';
import { Link } from '@/components/Link';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { config } from '@/core/config';
import type { Form } from '@/core/forms/useForm';
import type { SignUpValues } from './forms';

type Props = { form: Form<SignUpValues>; onOpen: (uri: string) => void };

/** The consent without which no account is created. */
export const TermsField = ({ form, onOpen }: Props) => (
  <FormPart form={form} name="isChecked">
    <View style={styles.row}>
      <CheckBox
        testID="isChecked"
        accessibilityLabel="I agree with the Terms of Service"
        checked={form.values.isChecked}
        onPress={() => form.setFieldValue('isChecked', !form.values.isChecked)}
      />
      <View style={styles.words}>
        <Text style={styles.text}>I agree with the</Text>
        <Link
          textStyle={styles.link}
          onPress={() => onOpen(`${config.ASSETS_URL}Terms+of+Service+2019.pdf`)}
        >
          Terms of Service
        </Link>
      </View>
    </View>
  </FormPart>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  text: { color: COLOR_BLACK_500 },
  link: { color: COLOR_BLACK_800, fontSize: 14 },
});
