import { useEffect, useState } from 'react';
import { appState } from '@/platform/appState';
import { openCameraSettings } from '@/platform/cameraSettings';
import { photos } from '@/platform/photos';

const refused = () => false;
const isAllowed = () => photos.cameraPermission.get().catch(refused);
const ask = () => photos.cameraPermission.request().catch(refused);

/** Asks for the camera once, and notices when it is allowed later in the phone's settings. */
export function useCameraPermission() {
  const [hasPermission, setHasPermission] = useState(false);
  const [permissionChecked, setPermissionChecked] = useState(false);

  useEffect(() => {
    const start = async () => {
      setHasPermission((await isAllowed()) || (await ask()));
      setPermissionChecked(true);
    };
    start();
    // The phone's question itself sends the app to the background for a moment: asking again on
    // every way back would never end.
    return appState.onChange((state) => {
      if (state === 'active') isAllowed().then(setHasPermission);
    });
  }, []);

  const request = async () => {
    await openCameraSettings();
    setHasPermission(await isAllowed());
  };

  return { hasPermission, permissionChecked, request };
}
