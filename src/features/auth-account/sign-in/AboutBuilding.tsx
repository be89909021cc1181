/*
 * Fetches one building and, once its record is there, shows a round button that opens a sheet
 * about it. Until then, and after a failure, it renders nothing.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { getBuilding } from '@/core/building/api';
import { useRequest } from '@/core/requests/useRequest';
import { crashReporter } from '@/platform/crashReporter';
import { BuildingSheet } from './BuildingSheet';

/** Tells about the one building that an edition is for. Without an answer there is nothing to press. */
export function AboutBuilding({ id }: { id: number }) {
  // The button sits a tenth of the window's height from the top, at 80 for a height of 800, and
  // moves along when the window changes.
  const { height } = useWindowDimensions();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const { data: building } = useRequest(async () => {
    try {
      // The await has to stay inside the try, or a rejected request would get past the catch.
      return (await getBuilding(id)).data;
    } catch {
      // The failure ends here as a report and a null, so useRequest sees an ordinary answer
      // without a building.
      crashReporter.report(new Error('Error occured while fetching building data.'));
      return null;
    }
  });
  if (!building) return null;
  return (
    <>
      <Touchable
        accessibilityLabel="About the building"
        hitSlop={8}
        onPress={() => setIsSheetOpen(true)}
        style={[styles.info, { top: height * 0.1 }]}
      >
        <Text size="large" style={styles.infoText}>
          i
        </Text>
      </Touchable>
      <BuildingSheet
        building={building}
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  info: {
    position: 'absolute',
    right: 30,
    width: 30,
    height: 30,
    borderRadius: RADIUS.round,
    borderWidth: 1,
    borderColor: COLOR_BASE_WHITE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  infoText: { color: COLOR_BASE_WHITE, fontWeight: 'bold' },
});
