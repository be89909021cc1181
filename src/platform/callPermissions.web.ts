import type * as phone from './callPermissions';

/** Only the stand-in takes calls in a browser, and it makes no sound. */
export const requestMicrophone: typeof phone.requestMicrophone = async () => true;
export const requestCallNotice: typeof phone.requestCallNotice = async () => true;
