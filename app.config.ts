import type { ExpoConfig } from 'expo/config';

/*
 * What the phone projects are generated from. Settings come from the environment or an `.env` file;
 * the README's table says what each one does.
 */

/** A browser gets these with its page, where everybody can read them. */
export const BROWSER_SETTINGS = [
  'ENVIRONMENT',
  'APP_NAME',
  'API_URL',
  'ASSETS_URL',
  'SUPPORT_EMAIL',
  'SUPPORT_PHONE',
  'PARKING_LINK_HOST',
  'PARKING_LINK_STAGING_HOST',
  'COLOR_PRIMARY',
  'COLOR_BACKGROUND',

  'CUSTOM_LOGIN_FUNCTIONALITY',
  'VISITORS_APP_SALTO_SPACE',
  'IS_PACKAGE_ROOM',
  'IS_GROCERY_MARKET',
  'DISABLE_CREATE_ACCOUNT',
  'BUILDING_ID',
  'PLAY_BUILDING_ID',

  'CRASH_REPORTER_STAGING_URL',
  'CRASH_REPORTER_PRODUCTION_URL',
  'CARD_PAYMENT_TEST_KEY',
  'CARD_PAYMENT_LIVE_KEY',
];

/** Only phones carry these, with the keys of the vendors of locks, intercoms and the like. */
const PHONE_SETTINGS = [
  'ENABLE_PASS_PRESENT_SUPPRESSION',
  'GOOGLE_API_KEY',
  'MEALME_STORE_URL',
  'MEALME_API_URL',
  'MEALME_SDK_DEV_KEY',
  'MEALME_SDK_PROD_KEY',
  'MEALME_DEV_ID_TOKEN',
  'MEALME_PROD_ID_TOKEN',

  // Chats and calls.
  'STAGING_API_URL',
  'FIREBASE_STAGING',
  'FIREBASE_ANDROID',
  'FIREBASE_IOS',
  'COOLAUTOMATION_API_URL',
  'SALTO_OAUTH_URL',
  'SALTO_REDIRECT_URI',
  'SALTO_CLIENT_ID',
  'SALTO_API_URL',
  'SALTO_SDK_API_KEY',
  'BUTTERFLYMX_OATH_API_URL',
  'BUTTERFLYMX_API_URL',
  'BUTTERFLYMX_CLIENT_ID',
  'BUTTERFLYMX_SECRET_ID',
  'BUTTERFLYMX_REDIRECT_URI',
  'BUTTERFLYMX_TENANT_ID',
  'DORMAKABA_OATH_API_URL',
  'DORMAKABA_API_KEY',
  'DORMAKABA_APP_ID',
  'DORMAKABA_PREAUTH_PASSWORD',
  'AKUVOX_API_URL',
  'AKUVOX_CLIENT_ID',
  'AKUVOX_CLIENT_SECRET',
  'RENTLY_API_URL',
  'RENTLY_ROCKS_API_URL',
  'REMOTE_LOCK_INTEGRATION_ID',
  'REMOTE_LOCK_SUB_KEY',
  'BRIVO_SDK_CLIENT_ID',
  'BRIVO_SDK_CLIENT_SECRET',

  // The demo community in the place of vendors, on a developer's phone.
  'MESSAGING_URL',
  'LABELS_URL',
];

const API_URL = process.env.API_URL || 'https://app.halvardine.example/api/';
const BUNDLE_ID = process.env.BUNDLE_ID || 'com.halvardine.app';
// The files that Firebase hands out for the app. Without them it is built without push messages.
const ANDROID_GOOGLE_SERVICES_FILE = process.env.ANDROID_GOOGLE_SERVICES_FILE || undefined;
const IOS_GOOGLE_SERVICES_FILE = process.env.IOS_GOOGLE_SERVICES_FILE || undefined;

/** Apple grants it on request only; signed without that, the app can't be installed. */
const KEEPS_WALLET_QUIET = process.env.ENABLE_PASS_PRESENT_SUPPRESSION === 'true';

/** Links to these pages of the server's host open the app. */
const { hostname: linkHost } = new URL(API_URL);
const linkPaths = [
  { pathPrefix: '/activate/' },
  { pathPrefix: '/change-password/' },
  { pathPattern: '/.*amenities' },
];

const CAMERA = 'Take photos for requests, packages, vehicles and your profile.';
const PHOTOS = 'Choose photos for requests, packages, vehicles and your profile.';
const SAVED_PICTURES = 'Save pictures from web pages that you open in the app.';
const CALENDAR = 'Add your reservations and events to your calendar.';
const DOORS = 'Find the locks near you and open your doors.';
const MICROPHONE = 'Talk to residents and to visitors at the door.';

const config: ExpoConfig = {
  name: 'Halvardine',
  slug: 'halvardine',
  version: '4.1.2',
  scheme: 'halvardine',
  platforms: ['android', 'ios', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  experiments: {
    reactCompiler: true,
    // What several late screens share loads with the first of them, not with the app.
    chunking: { mode: 'granular' },
  },

  android: {
    package: BUNDLE_ID,
    googleServicesFile: ANDROID_GOOGLE_SERVICES_FILE,
    // A backup would take the last notices along, with what people wrote in chats.
    allowBackup: false,
    // The template asks for it, and nothing here draws over other apps.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    // Locks open over Bluetooth. The first two are for Android up to 11, which has no others.
    permissions: [
      'android.permission.BLUETOOTH',
      'android.permission.BLUETOOTH_ADMIN',
      'android.permission.BLUETOOTH_SCAN',
      'android.permission.BLUETOOTH_CONNECT',
      'android.permission.ACCESS_COARSE_LOCATION',
      'android.permission.ACCESS_FINE_LOCATION',
    ],
    adaptiveIcon: {
      foregroundImage: './assets/icon-foreground.png',
      backgroundImage: './assets/icon-background.png',
      monochromeImage: './assets/icon-monochrome.png',
    },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: linkPaths.map((path) => ({ scheme: 'https', host: linkHost, ...path })),
      },
    ],
  },

  ios: {
    bundleIdentifier: BUNDLE_ID,
    googleServicesFile: IOS_GOOGLE_SERVICES_FILE,
    associatedDomains: [`applinks:${linkHost}`],
    config: { usesNonExemptEncryption: false },
    entitlements: KEEPS_WALLET_QUIET
      ? { 'com.apple.developer.passkit.pass-presentation-suppression': true }
      : {},
    infoPlist: {
      NSBluetoothAlwaysUsageDescription: DOORS,
      NSLocationWhenInUseUsageDescription: DOORS,
      NSPhotoLibraryAddUsageDescription: SAVED_PICTURES,
    },
  },

  web: { bundler: 'metro', output: 'single' },

  plugins: [
    [
      'expo-build-properties',
      {
        // Firebase links on iOS only when the other libraries are frameworks too.
        ios: { useFrameworks: 'dynamic' },
        // The library for cards names classes that only banks get; a release build would stop at them.
        android: { extraProguardRules: '-dontwarn com.stripe.android.pushProvisioning.**' },
      },
    ],
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 200, backgroundColor: '#14255B' },
    ],
    [
      'expo-notifications',
      {
        icon: './assets/notification.png',
        enableBackgroundRemoteNotifications: true,
        // Whoever calls hears it ring. On iOS the voice library looks for this file in the app.
        sounds: [
          './node_modules/@twilio/voice-react-native-sdk/android/src/main/res/raw/ringtone.wav',
        ],
      },
    ],
    [
      'expo-image-picker',
      { cameraPermission: CAMERA, photosPermission: PHOTOS, microphonePermission: MICROPHONE },
    ],
    [
      'expo-calendar',
      {
        writeOnlyAccess: true,
        writeOnlyCalendarPermission: CALENDAR,
        calendarPermission: CALENDAR,
        remindersPermission: false,
      },
    ],
    ['react-native-permissions', { iosPermissions: ['Bluetooth'] }],
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-audio', { microphonePermission: MICROPHONE }],
    './tools/withNativeFiles.js',
    './tools/withStaffCalls.js',
    './tools/withWebPages.js',
    ['@stripe/stripe-react-native', {}],
    ...(IOS_GOOGLE_SERVICES_FILE ? ['@react-native-firebase/app'] : []),
  ],

  extra: Object.fromEntries(
    [...BROWSER_SETTINGS, ...PHONE_SETTINGS].map((name) => [name, process.env[name]]),
  ),
};

export default config;
