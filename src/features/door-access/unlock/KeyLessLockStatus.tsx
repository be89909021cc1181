import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_GREY_200, RADIUS, SPACE } from '@/components/theme/tokens';
import { leave, type ScreenProps } from '@/core/navigation';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { VENDORS, type VendorKey } from '../vendors/registry';
import type { Door } from '../vendors/vendor';
import { AnimatedLockOpening } from './AnimatedLockOpening';
import { AnimatedProgressBar } from './AnimatedProgressBar';
import { BluetoothModal } from './BluetoothModal';
import { LockStatusCard } from './LockStatusCard';
import { KEYLESS_STATUS, LOCK_STATUS_STRINGS, type KeylessStatus } from './status';
import { useUnlock } from './useUnlock';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    KeylessAccessStatus: { lockName: VendorKey; item: Door; variant: KeylessStatus };
  }
}

/** Opens a door with a key that the phone itself holds to the lock. */
export function KeyLessLockStatus({ navigation, route }: ScreenProps<'KeylessAccessStatus'>) {
  const { lockName, item, variant } = route.params;
  const close = () => leave(navigation);
  /** It may lie below another screen by then, where it waits for its person to come back. */
  const [hasEnded, setHasEnded] = useState(false);
  useOnReturn(() => hasEnded && close());
  const { status, needsBluetooth, retry } = useUnlock({
    vendor: lockName,
    id: item.id,
    first: variant,
    onEnd: () => (navigation.isFocused() ? close() : setHasEnded(true)),
  });

  const isMissing = status === KEYLESS_STATUS.NoDoorDetected;
  const isTouch = Boolean(VENDORS[lockName].phoneKey?.takeBack);
  const bluetooth = <BluetoothModal isVisible={needsBluetooth} onRetry={retry} onCancel={close} />;

  if (status !== KEYLESS_STATUS.InProgress && !isMissing) {
    const isOpen = status === KEYLESS_STATUS.Success;
    return (
      <ScrollView style={styles.page} contentContainerStyle={styles.result}>
        <LockStatusCard
          status={isOpen ? 'success' : 'error'}
          title={LOCK_STATUS_STRINGS.STATUS_TITLES[status]}
          description={LOCK_STATUS_STRINGS.STATUS_DESCRIPTIONS[status]}
          onPress={isOpen ? close : retry}
        />
        {bluetooth}
      </ScrollView>
    );
  }
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <AnimatedProgressBar
          status={isMissing ? 'failed' : 'inProgress'}
          duration={10}
          label={LOCK_STATUS_STRINGS[status]}
        />
        <Text size="large" style={[styles.hint, isMissing && styles.box]}>
          {isMissing
            ? LOCK_STATUS_STRINGS.ERROR_HINT_NO_DOOR
            : LOCK_STATUS_STRINGS[isTouch ? 'HINT_IN_PROGRESS_DORMA' : 'HINT_IN_PROGRESS']}
        </Text>
        <AnimatedLockOpening isMoving={!isMissing} />
      </ScrollView>
      <ScrollViewFooter>
        <Button size="large" bordered={!isMissing} onPress={isMissing ? retry : close}>
          {isMissing ? 'Retry' : 'Cancel'}
        </Button>
      </ScrollViewFooter>
      {bluetooth}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  result: { flexGrow: 1, justifyContent: 'center', padding: SPACE.huge },
  content: { flexGrow: 1, gap: SPACE.large, padding: SPACE.huge, paddingBottom: 0 },
  hint: { textAlign: 'center' },
  box: { padding: SPACE.large, borderRadius: RADIUS.medium, backgroundColor: COLOR_GREY_200 },
});
