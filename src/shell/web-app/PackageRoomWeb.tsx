import { ActivityIndicator, StyleSheet } from 'react-native';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { ChosenPage } from './ChosenPage';
import { ForStaffOnly } from './ForStaffOnly';
import { Note } from './Note';
import { useCameraPermission } from './useCameraPermission';
import { useWebAppActions } from './useWebAppActions';

/** The staff's page of a package room. It scans packages, so it needs the camera. */
export function PackageRoomWeb() {
  const actions = useWebAppActions('packageRoom');
  const camera = useCameraPermission();

  if (actions.role === 'Client') return <ForStaffOnly />;
  if (actions.loading || !camera.permissionChecked) {
    return (
      <ActivityIndicator accessibilityLabel="Loading" color={COLOR_PRIMARY} style={styles.fill} />
    );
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
    return (
      <Note
        text="Failed to load package room settings."
        action="Try again"
        onPress={actions.reload}
      />
    );
  }
  return <ChosenPage title="Select Room" actions={actions} usesCamera />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
