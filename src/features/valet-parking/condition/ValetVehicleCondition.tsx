import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import type { ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import type { ValetVehicle } from '../records';
import { PHOTO_SIZE } from '../vehicle/PhotoField';
import { VehicleInfo } from '../vehicle/VehicleInfo';
import { PhotoGrid } from './PhotoGrid';
import { PhotoPreview } from './PhotoPreview';
import { useTicketPhotos, type ConditionPhoto } from './useTicketPhotos';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_VALET_VEHICLE_CONDITION: {
      vehicle: ValetVehicle;
      freeForResidents?: boolean;
      timezone: string;
    };
  }
}

/** The photos that settle later who has scratched a car. */
export function ValetVehicleCondition({
  navigation,
  route,
}: ScreenProps<'APP_VALET_VEHICLE_CONDITION'>) {
  const { vehicle: given, freeForResidents, timezone } = route.params;
  const { vehicle, photos, add, remove, save, draft, hasNew, isUnsaved } = useTicketPhotos(given);
  const [shown, setShown] = useState<ConditionPhoto | null>(null);
  const [doomed, setDoomed] = useState<ConditionPhoto | null>(null);
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  const removal = useSubmit(
    async (photo: ConditionPhoto) => {
      setDoomed(null);
      await remove(photo);
    },
    { done: 'The photo has been deleted.' },
  );
  const saving = useSubmit(
    async () => {
      if (!hasNew) return;
      await save();
      showMessage({ type: 'success', message: 'Images saved successfully.' });
    },
    { draft },
  );
  const leaving = useLeaveQuestion(isUnsaved, saving.isSubmitting, draft);
  const finish = async () => {
    if (await saving.submit()) leaving.ask(navigation.goBack);
  };

  const isBusy = removal.isSubmitting || saving.isSubmitting;
  const hasTicket = Boolean(vehicle.ticketId);
  return (
    <View style={styles.page}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <VehicleInfo
          vehicle={vehicle}
          shouldHidePaidLabel={Boolean(freeForResidents && vehicle.clientId)}
          style={styles.vehicle}
        />
        <View style={styles.heading}>
          <Text size="heading" accessibilityRole="header" style={styles.title}>
            Take Vehicle Photos
          </Text>
          <Text style={styles.hint}>(up to 9)</Text>
        </View>
        <PhotoGrid
          photos={photos}
          timezone={timezone}
          isBusy={isBusy}
          onAdd={() => setIsSheetOpen(true)}
          onOpen={setShown}
          onRemove={setDoomed}
        />
      </ScrollView>
      <ScrollViewFooter style={styles.footer}>
        <Button
          size="large"
          loading={isBusy}
          disabled={photos.length === 0 || !hasTicket}
          onPress={() => void finish()}
        >
          Save
        </Button>
      </ScrollViewFooter>
      <PhotoSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        onPhoto={add}
        size={PHOTO_SIZE}
      />
      <ConfirmationModal
        isVisible={doomed !== null}
        contentText="Are you sure you want to delete a photo?"
        confirmButtonText="Yes"
        cancelButtonText="No"
        onConfirm={() => doomed && hasTicket && removal.submit(doomed)}
        onCancel={() => setDoomed(null)}
      />
      <PhotoPreview photo={shown} onClose={() => setShown(null)} />
      {leaving.question}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: SPACE.large, gap: SPACE.large },
  vehicle: { ...ROW_LINE, paddingBottom: SPACE.large },
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: SPACE.small },
  title: { fontWeight: '600' },
  hint: { color: COLOR_BLACK_500 },
  footer: { paddingBottom: 30 },
});
