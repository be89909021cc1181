import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Calendar } from '@/components/calendar/Calendar';
import { ListFiltersSingleSelect } from '@/components/filters/ListFiltersSingleSelect';
import { FormPage } from '@/components/forms/FormPage';
import { ChevronDown } from '@/components/icons/pictures/ChevronDown';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BLACK_100,
  COLOR_BLACK_500,
  COLOR_GREY_300,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { showMessage } from '@/core/flashMessage';
import { leave, type ScreenProps } from '@/core/navigation';
import { whenRefused } from '@/core/requests/failures';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { useToday } from '@/core/time/clock';
import { loadText } from '@/core/utils/loadText';
import { refuseIfMoved, requestPackages, unlessRequested } from '../api';
import { isDeliveryDay } from '../data/deliverySlots';
import { deliveryTypes } from '../data/packageTexts';
import { PackageRows } from '../PackageRows';
import { PartHeading } from '../PartHeading';
import type { PackageRecord } from '../records';
import { useDeliveryChoice } from './useDeliveryChoice';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_REQUEST_PACKAGES: { packages: PackageRecord[] };
  }
}

const ASAP = { value: 'ASAP', label: 'As soon as possible' };

/** The resident has packages brought to the door, or has the delivery moved. */
export function RequestPackages({ navigation, route }: ScreenProps<'APP_REQUEST_PACKAGES'>) {
  const { packages } = route.params;
  const today = useToday();
  const isRescheduled = packages.length === 1 && packages[0].status === 'Requested';
  const delivery = useDeliveryChoice(isRescheduled ? packages[0] : undefined);
  const { settings, options, chosen, availabilityError, reloadAvailability } = delivery;
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  useFailureMessage(
    loadText(availabilityError, 'There was an error checking delivery availability'),
  );

  const openSheet = () => {
    if (availabilityError) void reloadAvailability();
    setIsSheetOpen(true);
  };
  const chooseTime = (value: string) => {
    const slot = options.find((one) =>
      value === ASAP.value ? !one.disabled : one.value === value,
    );
    if (slot) delivery.change({ start: slot.start });
    setIsSheetOpen(false);
  };

  const { submit, isSubmitting } = useSubmit(async () => {
    const wanted = delivery.toRequest();
    if (!wanted) throw new Error('This time range has begun. Please select another one.');
    const body = { ids: packages.map(({ id }) => id), ...wanted };
    await refuseIfMoved(packages).catch((failure) => {
      // The lists show what has become of it.
      leave(navigation);
      throw failure;
    });
    await requestPackages(body)
      .catch(unlessRequested(body, packages))
      .catch((failure) => {
        // Somebody may have taken the last place.
        void reloadAvailability();
        return whenRefused('There was/were a problem with the package(s) request')(failure);
      });
    showMessage({ type: 'success', message: 'Package(s) was/were successfully requested' });
    leave(navigation);
  });

  const canChooseTime = options.some(({ disabled }) => !disabled);
  return (
    <>
      <FormPage
        contentStyle={styles.content}
        footer={
          <Button
            size="large"
            testID="footerButtons"
            disabled={!delivery.isComplete}
            loading={isSubmitting}
            onPress={submit}
          >
            Request Package(s)
          </Button>
        }
      >
        <PackageRows packages={packages} numberOf={({ trackingNumber }) => trackingNumber || '-'} />
        <View>
          <PartHeading>Select delivery date</PartHeading>
          <Calendar
            initialMonth={delivery.day}
            minDay={today}
            isDisabled={(day) => !isDeliveryDay(settings, day)}
            chosenDays={[delivery.day]}
            onDayPress={(day) => delivery.change({ day, start: null })}
          />
        </View>
        <View>
          <PartHeading>Select delivery time range</PartHeading>
          <Touchable
            disabled={!canChooseTime}
            onPress={openSheet}
            style={[styles.field, !canChooseTime && styles.grey]}
          >
            <Text style={!chosen && styles.placeholder}>
              {chosen?.label ?? 'Select time range'}
            </Text>
            <ChevronDown />
          </Touchable>
          {delivery.day !== '' && !canChooseTime && (
            <Text style={styles.note}>Nothing is left on this day. Please choose another one.</Text>
          )}
        </View>
        <View>
          <PartHeading>Select delivery type</PartHeading>
          <MultiChoiceList
            data={deliveryTypes}
            selectedOptions={deliveryTypes.filter(({ value }) => value === delivery.deliveryType)}
            onSelectCallback={([{ value }]) => delivery.change({ deliveryType: value })}
          />
        </View>
      </FormPage>
      {isSheetOpen && (
        <ListFiltersSingleSelect
          title="Select Time Range"
          items={[ASAP, ...options]}
          onClose={() => setIsSheetOpen(false)}
          onSelect={({ value }) => chooseTime(value)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.huge },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: SPACE.large,
    ...BORDER,
    borderRadius: RADIUS.small,
  },
  grey: { backgroundColor: COLOR_GREY_300 },
  placeholder: { color: COLOR_BLACK_100 },
  note: { marginTop: SPACE.small, color: COLOR_BLACK_500 },
});
