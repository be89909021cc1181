import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Note } from '@/components/Note';
import { useCameraPermission } from '@/core/utils/useCameraPermission';
import { ChosenPage } from './ChosenPage';
import { ForStaffOnly } from './ForStaffOnly';
import { useWebAppActions } from './useWebAppActions';

/** The staff's page of a package room. It scans packages, so it needs the camera. */
export function PackageRoomWeb() {
  const actions = useWebAppActions('packageRoom');
  const camera = useCameraPermission();

  if (actions.role === 'Client') return <ForStaffOnly />;
  if (actions.loading || !camera.permissionChecked) {
    return <Loading isSmall />;
  }
  if (!camera.hasPermission) {
    return (
      <Note
        text="Camera permission is required to use the Package Room."
        action="Grant Permission"
        onPress={camera.request}
      />
    );
  }
  if (!actions.items) {
    return <LoadFailure error="Failed to load package room settings." onRetry={actions.reload} />;
  }
  return <ChosenPage title="Select Room" actions={actions} usesCamera />;
}
