import { PermissionsAndroid, Platform } from 'react-native';
import { hasStandIn } from './standIn';

/**
 * Without a notice Android mutes a call as soon as the app leaves the screen. Whoever has refused
 * notices is told so, and asked once more.
 */
export async function requestCallNotice(): Promise<boolean> {
  if (hasStandIn() || Platform.OS !== 'android' || Number(Platform.Version) < 33) return true;
  const answer = await PermissionsAndroid.request(
    PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS,
    {
      title: 'Notifications',
      message: 'Callers can hear you outside the app only while it shows a notification.',
      buttonPositive: 'OK',
    },
  );
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

/**
 * To be asked before a call is placed or accepted. Where the answer is no, Android doesn't even let
 * a call ring.
 */
export async function requestMicrophone(): Promise<boolean> {
  if (hasStandIn()) return true;
  if (Platform.OS === 'android' && Number(Platform.Version) >= 31) {
    // Headsets are "nearby devices". A call works without one.
    const { RECORD_AUDIO, BLUETOOTH_CONNECT } = PermissionsAndroid.PERMISSIONS;
    const answers = await PermissionsAndroid.requestMultiple([RECORD_AUDIO, BLUETOOTH_CONNECT]);
    return answers[RECORD_AUDIO] === PermissionsAndroid.RESULTS.GRANTED;
  }
  const { requestRecordingPermissionsAsync } = await import('expo-audio');
  return (await requestRecordingPermissionsAsync()).granted;
}
