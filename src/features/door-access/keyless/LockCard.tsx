import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  RADIUS,
  ROW_LINE,
  SPACE,
} from '@/components/theme/tokens';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { KEYLESS_STATUS } from '../unlock/status';
import { openDoor } from '../vendors/openings';
import type { VendorKey } from '../vendors/registry';
import type { Door, Vendor } from '../vendors/vendor';

/** A gate that is told twice may stop half-way, so a double press counts as one. */
const DOUBLE_PRESS = 500;

type Props = { vendorKey: VendorKey; vendor: Vendor; door: Door };

/** One door. A second press does nothing while somebody still counts on the first one. */
export function LockCard({ vendorKey, vendor, door }: Props) {
  const dispatch = useAppDispatch();
  const { submit: open, isSubmitting } = useSubmit(async () => {
    if (!vendor.phoneKey) {
      const pause = new Promise((resolve) => setTimeout(resolve, DOUBLE_PRESS));
      return Promise.all([dispatch(openDoor(vendorKey, door.id)), pause]);
    }
    const params = { lockName: vendorKey, item: door, variant: KEYLESS_STATUS.InProgress };
    NavigationService.navigate(SCREEN_NAMES.APP_KEYLESS_STATUS, params);
  });
  const isKey = vendor.button === 'USE KEY';

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text size="large" style={styles.name}>
          {door.name}
        </Text>
        {!isKey && <CaretRightIcon size={20} color={COLOR_BLACK_800} />}
      </View>
      <Button
        size="large"
        accessibilityLabel={`${vendor.button}, ${door.name}`}
        style={[styles.button, isKey && golden]}
        placeholderStyle={isKey && styles.onGold}
        loading={isSubmitting}
        onPress={open}
      >
        {vendor.button}
      </Button>
    </View>
  );
}

const golden = { backgroundImage: 'linear-gradient(to right, #E6C38A, #B59B70)' };

const styles = StyleSheet.create({
  card: {
    gap: SPACE.medium,
    padding: SPACE.large,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.08)',
  },
  head: {
    ...ROW_LINE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.small,
    paddingBottom: SPACE.medium,
  },
  name: { flexShrink: 1, fontWeight: 'bold' },
  button: { borderRadius: RADIUS.round },
  // Read in the sun, too.
  onGold: { color: COLOR_BLACK_800 },
});
