import { StyleSheet } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, SPACE } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { useForm } from '@/core/forms/useForm';
import { decodePhoneMask, maskPhone } from '@/core/utils/phone';
import { useCheckInVehicle } from './useCheckInVehicle';

/** In this edition numbers of any country are tried. */
const takesAnyNumber = () => config.APP_NAME === 'CorvanOSStaging';

/** What cars are looked for by: the ten digits of the number, or nothing while some are missing. */
const numberOf = (phone: string) => {
  if (takesAnyNumber()) return phone;
  const digits = String(decodePhoneMask(phone) ?? '');
  return digits.length === 10 ? digits : '';
};

/** Finds the car of a visitor, to take it in or to hand it back. */
export function ValetVehicleCheckIn() {
  const lookup = useCheckInVehicle();
  const form = useForm({
    initialValues: { phone: '', ticket: '' },
    draft: null,
    canSend: ({ values: { phone, ticket } }) =>
      phone ? numberOf(phone) !== '' && ticket === '' : ticket.length === 6,
    onSubmit: async ({ phone, ticket }) => {
      // The next visitor may come with the other one of the two.
      const begin = () => form.startFrom({ phone: '', ticket: '' });
      if (phone) await lookup.checkForVehicleByPhone(numberOf(phone), begin);
      else if (await lookup.checkForVehicleByTicket(ticket)) begin();
    },
  });

  return (
    <FormPage footer={<SendButton form={form}>Check In Vehicle</SendButton>}>
      <FormField
        form={form}
        name="phone"
        sends
        label="Visitor phone number"
        placeholder={takesAnyNumber() ? 'phone number' : '10 digit phone number'}
        inputMode="numeric"
        autoCorrect={false}
        autoCapitalize="none"
        onChangeText={(text) =>
          form.setFieldValue('phone', takesAnyNumber() ? text : maskPhone(text))
        }
      />
      <Text size="large" style={styles.or}>
        or
      </Text>
      <FormField
        form={form}
        name="ticket"
        sends
        label="Ticket number"
        placeholder="6 digit ticket number"
        maxLength={6}
        autoCorrect={false}
        autoCapitalize="none"
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  or: { marginBottom: SPACE.medium, textAlign: 'center', color: COLOR_BLACK_500 },
});
