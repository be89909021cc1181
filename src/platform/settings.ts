import Constants from 'expo-constants';

/** The settings of this build, by name. On a phone they are part of the installed app. */
export const settings: Record<string, unknown> = Constants.expoConfig?.extra ?? {};
