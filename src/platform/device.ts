import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export type DeviceInfo = {
  appVersion: string;
  bundleId: string;
  uniqueId(): Promise<string>;
  name: string;
  platform: 'ios' | 'android' | 'web';
};

export const device: DeviceInfo = {
  appVersion: Application.nativeApplicationVersion ?? '',
  bundleId: Application.applicationId ?? '',
  async uniqueId() {
    const id =
      Platform.OS === 'ios'
        ? await Application.getIosIdForVendorAsync().catch(() => null)
        : Application.getAndroidId();
    return id ?? '';
  },
  name: Device.deviceName ?? Device.modelName ?? '',
  platform: Platform.OS === 'ios' ? 'ios' : 'android',
};
