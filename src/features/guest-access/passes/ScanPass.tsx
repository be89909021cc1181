import { useIsFocused } from '@react-navigation/native';
import { ScanIcon } from 'phosphor-react-native/src/icons/Scan';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { LoadFailure } from '@/components/LoadFailure';
import { DropdownInput } from '@/components/pickers/DropdownInput';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { selectBuildingIdFromSession, useZone } from '@/core/building/state';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useLooksByItself } from '@/core/requests/useLooksByItself';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppSelector } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { VERIFICATION_CODE_LENGTH, VerificationCodeInput } from '@/features/auth-account';
import { getGuestPassDetails, getVisits } from '../api';
import { timeOptions, timePeriod } from '../data/timePeriods';
import { StatCard } from './StatCard';

/** The desk: how many came, and who is coming now. */
export function ScanPass({ navigation }: ScreenProps<'ScanPass'>) {
  const buildingId = Number(useAppSelector(selectBuildingIdFromSession));
  const zone = useZone();
  const isFocused = useIsFocused();
  const [hours, setHours] = useState(2);
  const [code, setCode] = useState('');

  const { data, error, reload, refresh, isRefreshing } = useRequest(
    // Only the number is shown.
    async () => {
      const { from, to } = timePeriod(hours, zone, serverNow());
      // Who has just come in counts, also where this clock is a little slow.
      return (await getVisits({ buildingId, from, to: to + 60_000 }, 0, 1)).data.total;
    },
    ['visits/count', buildingId, hours],
  );
  // The last hours go by, and other desks check people in, while the page lies open.
  useLooksByItself('visits/count', 5);

  const { submit: validate, isSubmitting } = useSubmit(async () => {
    const { data: detailsData } = await getGuestPassDetails(code);
    if (!navigation.isFocused()) return;
    navigation.navigate(SCREEN_NAMES.APP_PASS_DETAILS, { detailsData, code });
    setCode('');
  });
  const changeCode = (text: string) => {
    // A warning speaks of the code that stood there before.
    hideMessage();
    setCode(text);
  };
  const takeCode = (text: string) => {
    const read = text.trim();
    changeCode(read);
    if (read.length === VERIFICATION_CODE_LENGTH) return;
    showMessage({ type: 'warning', message: "This isn't the code of a guest pass." });
  };

  return (
    <FormPage
      onRefresh={refresh}
      isRefreshing={isRefreshing}
      contentStyle={styles.content}
      footerStyle={styles.footer}
      footer={
        <>
          <Button
            light
            size="large"
            loading={isSubmitting}
            onPress={() => navigation.navigate(SCREEN_NAMES.APP_SCAN_CODE, { onGoBack: takeCode })}
            style={styles.scan}
          >
            <ScanIcon size={18} weight="fill" color={COLOR_PRIMARY} />
            Scan Pass
          </Button>
          <Button
            size="large"
            disabled={code.length !== VERIFICATION_CODE_LENGTH}
            loading={isSubmitting}
            onPress={validate}
          >
            Validate Pass
          </Button>
        </>
      }
    >
      {error && data === undefined ? (
        <LoadFailure error={error} onRetry={reload} style={styles.failure} />
      ) : (
        <StatCard title="Total Checked-In" value={data ?? '–'} />
      )}
      <DropdownInput
        placeholder="Time period"
        data={timeOptions}
        value={hours}
        onChange={({ value }) => setHours(value)}
      />
      <Button bordered onPress={() => navigation.navigate(SCREEN_NAMES.APP_CHECKINS)}>
        View All Check-ins
      </Button>
      <VerificationCodeInput
        label="ID Code"
        length={VERIFICATION_CODE_LENGTH}
        value={code}
        onChangeText={changeCode}
        onSubmitEditing={validate}
        // Each return to the desk opens the number pad for the next code.
        editable={isFocused && !isSubmitting}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.medium, paddingVertical: 15 },
  failure: { flexGrow: 0, padding: 0 },
  footer: { gap: SPACE.small },
  scan: { gap: SPACE.small },
});
