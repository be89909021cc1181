export const appInfo = {
  /** The name under which other parts of the platform know the app. */
  name: 'CorvaneLiving',
  displayName: 'Halvardine',
};

/** The version of the stored state that this build expects. Another one signs its user out. */
export const STORE_VERSION = '4.1.2';
