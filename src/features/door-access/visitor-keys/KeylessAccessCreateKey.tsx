import { ArrowCounterClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowCounterClockwise';
import { CalendarCheckIcon } from 'phosphor-react-native/src/icons/CalendarCheck';
import { GearIcon } from 'phosphor-react-native/src/icons/Gear';
import { StyleSheet, View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { Input } from '@/components/forms/Input';
import { SendButton } from '@/components/forms/SendButton';
import { OptionRow } from '@/components/lists/OptionRow';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_PRIMARY,
  COLOR_SUPER_LIGHT_PRIMARY,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useZone } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { forgetDraft } from '@/core/forms/drafts';
import { useForm } from '@/core/forms/useForm';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';
import {
  addButterflymxVirtualKey,
  selectKeylessAccessButterflymxDoors,
} from '../state/keylessAccess';
import { EMPTY_KEYCHAIN, isComplete, KEYCHAIN_DRAFT, keychainSchema } from './keychainForm';
import { KeychainTimes, Title } from './KeychainTimes';
import { makeKeychain } from './makeKeychain';
import { toggled } from './toggled';

const PRESETS = [
  { preset: 'custom', label: 'Custom Duration', Icon: GearIcon },
  { preset: 'recurring', label: 'Recurring Access', Icon: CalendarCheckIcon },
  { preset: 'one_time', label: 'One-Time Key', Icon: ArrowCounterClockwiseIcon },
] as const;

/** Makes a new key for visitors. */
export function KeylessAccessCreateKey({ navigation }: ScreenProps<'KeylessAccessCreateKey'>) {
  const dispatch = useAppDispatch();
  const doors = useAppSelector(selectKeylessAccessButterflymxDoors);
  const zone = useZone();
  const reward = useReward('keyless:add-guest');

  const form = useForm({
    initialValues: EMPTY_KEYCHAIN,
    schema: keychainSchema(zone),
    draft: KEYCHAIN_DRAFT,
    // With a change it is another key than the one that the last try may have made.
    onChange: () => forgetDraft(KEYCHAIN_DRAFT),
    canSend: ({ values }) =>
      isComplete(values) && doors.some(({ id }) => values.doorIds.includes(id)),
    onSubmit: async (values) => {
      const chosen = doors.filter(({ id }) => values.doorIds.includes(id));
      dispatch(addButterflymxVirtualKey(await dispatch(makeKeychain(values, chosen, zone))));
      showMessage({
        type: 'success',
        message: 'Congratulations! New keychains was successfully created',
      });
      // Whoever has gone elsewhere meanwhile stays there.
      const isOpen = navigation.isFocused();
      reward.complete(() => {
        if (!isOpen) return;
        const tab = { screen: 'Active' } as const;
        NavigationService.returnTo(SCREEN_NAMES.APP_KEYLESS_VISITOR_ACCESS, tab);
      });
    },
  });
  const { values, setFieldValue } = form;
  const { currentReward, isAvailableRewardPoints } = reward;

  return (
    <FormPage footer={<SendButton form={form}>Create Keychain</SendButton>}>
      <View style={styles.head}>
        <Title text="Choose a Preset:" />
        {isAvailableRewardPoints && <RewardPoints {...currentReward?.activity} />}
      </View>
      <View style={styles.presets}>
        {PRESETS.map(({ preset, label, Icon }) => {
          const isChosen = preset === values.preset;
          return (
            <Touchable
              key={preset}
              accessibilityRole="radio"
              accessibilityLabel={label}
              aria-checked={isChosen}
              onPress={() => setFieldValue('preset', preset)}
              style={[styles.preset, isChosen && styles.chosen]}
            >
              <Icon size={24} color={COLOR_PRIMARY} />
              <Text size="caption" style={styles.label}>
                {label}
              </Text>
            </Touchable>
          );
        })}
      </View>
      <FormField
        form={form}
        name="name"
        label="Name of this Key"
        placeholder="Type here..."
        maxLength={40}
      />
      <Input label="Time-Zone" value={zone} isDisabled />
      <Title text="Doors" />
      {doors.map(({ id, attributes }) => (
        <OptionRow
          key={id}
          kind="checkbox"
          text={attributes.name}
          isChosen={values.doorIds.includes(id)}
          onPress={() => setFieldValue('doorIds', toggled(values.doorIds, id))}
        />
      ))}
      <KeychainTimes form={form} zone={zone} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  presets: { flexDirection: 'row', gap: SPACE.small, marginBottom: SPACE.large },
  preset: {
    flex: 1,
    minHeight: 80,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.small,
    padding: SPACE.small,
    ...BORDER,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  chosen: { borderColor: COLOR_PRIMARY, backgroundColor: COLOR_SUPER_LIGHT_PRIMARY },
  label: { textAlign: 'center' },
});
