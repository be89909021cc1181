import { format } from 'date-fns/format';
import { startOfToday } from 'date-fns/startOfToday';
import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateSelectionModal } from '@/components/dialogs/DateSelectionModal';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { whenRefused } from '@/core/requests/failures';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { getClientPackagesSettings, updateSettings } from '../api';
import type { ClientPackagesSettings } from '../records';
import { DateField } from './DateField';
import { DeliverAsapNotice } from './DeliverAsapNotice';

/** Stands for the signature that the server has, and leaves that as it is. */
const STORED = 'true';

type Props = { loaded: ClientPackagesSettings; allowASAP: boolean; onSaved: () => void };

const valuesOf = (settings: ClientPackagesSettings) => ({
  start: settings.vacationStartDate || 0,
  end: settings.vacationEndDate || 0,
  vacationNote: settings.vacationNote ?? '',
  isASAP: settings.ASAPDelivery ?? false,
  signature: settings.ASAPsignature ? STORED : '',
});

/** What only makes sense together is one value. */
const recordOf = ({
  start,
  end,
  vacationNote,
  isASAP,
  signature,
}: ReturnType<typeof valuesOf>) => ({
  vacation: { start, end },
  vacationNote,
  asap: { isOn: isASAP, isSigned: signature !== '' },
});

export function PackagesSettingsForm({ loaded, allowASAP, onSaved }: Props) {
  const [open, setOpen] = useState<'start' | 'end' | 'notice' | null>(null);
  const close = () => setOpen(null);
  const saveOver = useSaveOver<ReturnType<typeof recordOf>>();

  const form = useForm({
    initialValues: valuesOf(loaded),
    isUnsaved: ({ isChanged }) => isChanged,
    draft: 'package settings',
    together: ['start', 'end'],
    onSubmit: async (values, shown) => {
      const newSignature = values.signature === STORED ? '' : values.signature;
      await saveOver({
        shown: recordOf(shown),
        wanted: recordOf(values),
        read: async () => recordOf(valuesOf((await getClientPackagesSettings()).data ?? {})),
        send: ({ vacation, vacationNote, asap }) =>
          updateSettings({
            vacationStartDate: vacation.start,
            vacationEndDate: vacation.end,
            vacationNote,
            ...((newSignature || !asap.isSigned) && { ASAPsignature: newSignature }),
            ...(allowASAP && { ASAPDelivery: asap.isOn }),
          }).catch(whenRefused('An error occurred during the save of the settings.')),
      });
      showMessage({ type: 'success', message: 'Successfully saved the settings' });
      onSaved();
    },
  });
  const { start, end, isASAP } = form.values;
  const startDate = start ? new Date(start) : undefined;
  // The end of an earlier vacation doesn't limit the next one.
  const endDate = end >= startOfToday().getTime() ? new Date(end) : undefined;

  const pickStart = (date: Date) => {
    form.setValues({ start: date.getTime(), end: endDate ? end : 0 });
    close();
  };
  const pickEnd = (date: Date) => {
    form.setFieldValue('end', date.getTime());
    close();
  };
  const switchASAP = (isOn: boolean) => {
    if (isOn) setOpen('notice');
    else form.setValues({ isASAP: false, signature: '' });
  };

  return (
    <>
      <FormPage contentStyle={styles.content} footer={<SendButton form={form}>Save</SendButton>}>
        <View style={styles.heading}>
          <Text size="heading" accessibilityRole="header" style={styles.bold}>
            Vacation Notification
          </Text>
          <CaretDownIcon size={20} color={COLOR_BLACK_800} />
        </View>
        <Text style={styles.text}>
          Notify your property manager when you&apos;re away on vacation, ensuring better property
          oversight during your absence.
        </Text>
        <DateField
          label="Select vacation start date"
          value={start && format(start, 'MM/dd/yyyy')}
          onPress={() => setOpen('start')}
        />
        <DateField
          label="Select vacation end date"
          value={end && format(end, 'MM/dd/yyyy')}
          onPress={() => setOpen('end')}
        />
        <View>
          <Text size="large" style={styles.bold}>
            Note<Text style={styles.regular}> (optional)</Text>
          </Text>
          <FormField
            form={form}
            name="vacationNote"
            testID="noteInput"
            accessibilityLabel="Note (optional)"
            inputType="textarea"
            placeholder="Add any specific instructions or messages for the property manager during your absence here."
          />
        </View>
        {allowASAP && <SwitchRow label="Deliver ASAP" isOn={isASAP} onChange={switchASAP} />}
      </FormPage>
      <DateSelectionModal
        mode="date"
        isVisible={open === 'start'}
        minimumDate={startOfToday()}
        maximumDate={endDate}
        onConfirm={pickStart}
        onCancel={close}
      />
      <DateSelectionModal
        mode="date"
        isVisible={open === 'end'}
        initialDate={startDate}
        minimumDate={startDate ?? startOfToday()}
        onConfirm={pickEnd}
        onCancel={close}
      />
      <DeliverAsapNotice
        isVisible={open === 'notice'}
        confirmModal={(signature) => form.setValues({ isASAP: true, signature })}
        closeModal={close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bold: { fontWeight: 'bold' },
  regular: { fontWeight: '400' },
  text: { color: COLOR_BLACK_500 },
});
