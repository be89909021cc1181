import { links } from './links';

/** Where a person can allow the camera after all: the phone asks only once. */
export const openCameraSettings = (): Promise<void> => links.openSettings();
