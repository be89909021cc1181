import { LockIcon } from 'phosphor-react-native/src/icons/Lock';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_RED_500 } from '@/components/theme/tokens';
import { VideoPlayer } from '@/components/viewers/VideoPlayer';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { getChecklistsImageLink } from '@/core/links/fileLinks';
import { whenRefused } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppSelector } from '@/core/store';
import { sendUpsellingMessage } from '../api';

/** For buildings that don't bring packages to the door yet. */
export function LockedPage() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const [isAsking, setIsAsking] = useState(false);

  const { submit: handleTalkToAccManager, isSubmitting } = useSubmit(async () => {
    if (buildingId === null) return;
    await sendUpsellingMessage(buildingId, { type: 'packageManagement' }).catch(
      whenRefused('There was an error with sending request'),
    );
    setIsAsking(false);
    showMessage({ type: 'success', message: 'Request was successfully sent' });
  });

  return (
    <View style={styles.page}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <View style={styles.lock}>
          <LockIcon size={24} color={COLOR_RED_500} />
          <Text size="large" style={styles.red}>
            The feature is locked
          </Text>
        </View>
        <Text size="heading" accessibilityRole="header" style={styles.heading}>
          Enhance Convenience with &apos;Door to Door&apos; Mode: Tailored Package Delivery Times
          for Residents!
        </Text>
        <Text>
          Enabling &apos;Door to Door&apos; mode allows residents to request specific package
          delivery times within a designated time ranges. This feature schedules package deliveries
          based on resident requests, optimizing package management for timely and convenient
          deliveries.
        </Text>
        <VideoPlayer uri={getChecklistsImageLink('/checklist-tutorial.mp4')} />
      </ScrollView>
      <ScrollViewFooter>
        <Button size="large" onPress={() => setIsAsking(true)}>
          Talk to Account Manager
        </Button>
      </ScrollViewFooter>
      <ConfirmationModal
        isVisible={isAsking}
        pending={isSubmitting}
        contentText="By confirming, you'll initiate a request to unlock this feature. Our team will contact you shortly to discuss your preferences and optimize your package deliveries."
        onConfirm={handleTalkToAccManager}
        onCancel={() => setIsAsking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { gap: 16, padding: 16 },
  lock: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  red: { color: COLOR_RED_500 },
  heading: { fontWeight: 'bold' },
});
