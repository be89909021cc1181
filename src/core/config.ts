import { settings } from '@/platform/settings';

/**
 * Every setting of the build, read once when the app loads. app.config.ts hands them over, and the
 * README's table says what each one does. Read them as `config.NAME` at the moment of use, so that a
 * test can change one.
 */
const text = (name: string, fallback = '') => {
  const value = settings[name];
  return typeof value === 'string' && value !== '' ? value : fallback;
};
const flag = (name: string) => settings[name] === true || settings[name] === 'true';
const number = (name: string) => {
  const value = Number(settings[name]);
  return settings[name] && Number.isFinite(value) ? value : undefined;
};
/** Options as a service hands them out, a JSON text; null when there are none. */
const options = (name: string): Record<string, string> | null => {
  try {
    return JSON.parse(text(name, 'null'));
  } catch {
    console.warn(`The setting ${name} is no JSON text`);
    return null;
  }
};

export const config = {
  ENVIRONMENT: text('ENVIRONMENT', 'production'),
  APP_NAME: text('APP_NAME', 'Ostrevin'),
  /** Ends with "/api/". */
  API_URL: text('API_URL', 'https://app.halvardine.example/api/'),
  /** Ends with "/". */
  ASSETS_URL: text('ASSETS_URL', 'https://app.halvardine.example/'),
  SUPPORT_EMAIL: text('SUPPORT_EMAIL', 'support@halvardine.example'),
  /** The customer service, for people to call. */
  SUPPORT_PHONE: text('SUPPORT_PHONE', '(312) 555-0199'),
  /** Where visitors pay for their parking, without a scheme; the second one is the staging edition's. */
  PARKING_LINK_HOST: text('PARKING_LINK_HOST', 'app.halvardine.example'),
  PARKING_LINK_STAGING_HOST: text('PARKING_LINK_STAGING_HOST', 'staging.halvardine.example'),
  colors: {
    PRIMARY: text('COLOR_PRIMARY', '#14255B'),
    BACKGROUND: text('COLOR_BACKGROUND') || undefined,
  },

  CUSTOM_LOGIN_FUNCTIONALITY: flag('CUSTOM_LOGIN_FUNCTIONALITY'),
  VISITORS_APP_SALTO_SPACE: flag('VISITORS_APP_SALTO_SPACE'),
  IS_PACKAGE_ROOM: flag('IS_PACKAGE_ROOM'),
  IS_GROCERY_MARKET: flag('IS_GROCERY_MARKET'),
  DISABLE_CREATE_ACCOUNT: flag('DISABLE_CREATE_ACCOUNT'),
  BUILDING_ID: number('BUILDING_ID'),
  PLAY_BUILDING_ID: number('PLAY_BUILDING_ID'),

  CRASH_REPORTER_STAGING_URL: text('CRASH_REPORTER_STAGING_URL'),
  CRASH_REPORTER_PRODUCTION_URL: text('CRASH_REPORTER_PRODUCTION_URL'),
  CARD_PAYMENT_TEST_KEY: text('CARD_PAYMENT_TEST_KEY'),
  CARD_PAYMENT_LIVE_KEY: text('CARD_PAYMENT_LIVE_KEY'),

  /** The store page of the food delivery, and its server. */
  MEALME_STORE_URL: text('MEALME_STORE_URL'),
  MEALME_API_URL: text('MEALME_API_URL'),
  MEALME_SDK_DEV_KEY: text('MEALME_SDK_DEV_KEY'),
  MEALME_SDK_PROD_KEY: text('MEALME_SDK_PROD_KEY'),
  MEALME_DEV_ID_TOKEN: text('MEALME_DEV_ID_TOKEN'),
  MEALME_PROD_ID_TOKEN: text('MEALME_PROD_ID_TOKEN'),

  /*
   * The vendors of locks and intercoms. A browser gets made-up ones only: whatever it has, everybody
   * can read.
   */
  ENABLE_PASS_PRESENT_SUPPRESSION: flag('ENABLE_PASS_PRESENT_SUPPRESSION'),
  BUTTERFLYMX_OATH_API_URL: text('BUTTERFLYMX_OATH_API_URL'),
  BUTTERFLYMX_API_URL: text('BUTTERFLYMX_API_URL'),
  BUTTERFLYMX_CLIENT_ID: text('BUTTERFLYMX_CLIENT_ID'),
  BUTTERFLYMX_SECRET_ID: text('BUTTERFLYMX_SECRET_ID'),
  BUTTERFLYMX_REDIRECT_URI: text('BUTTERFLYMX_REDIRECT_URI'),
  /** For whom visitors' keys are made. */
  BUTTERFLYMX_TENANT_ID: text('BUTTERFLYMX_TENANT_ID'),
  SALTO_OAUTH_URL: text('SALTO_OAUTH_URL'),
  SALTO_API_URL: text('SALTO_API_URL'),
  SALTO_CLIENT_ID: text('SALTO_CLIENT_ID'),
  SALTO_REDIRECT_URI: text('SALTO_REDIRECT_URI'),
  SALTO_SDK_API_KEY: text('SALTO_SDK_API_KEY'),
  DORMAKABA_OATH_API_URL: text('DORMAKABA_OATH_API_URL'),
  DORMAKABA_API_KEY: text('DORMAKABA_API_KEY'),
  /** The app's number at the vendor, eight digits. */
  DORMAKABA_APP_ID: text('DORMAKABA_APP_ID'),
  DORMAKABA_PREAUTH_PASSWORD: text('DORMAKABA_PREAUTH_PASSWORD'),
  BRIVO_SDK_CLIENT_ID: text('BRIVO_SDK_CLIENT_ID'),
  BRIVO_SDK_CLIENT_SECRET: text('BRIVO_SDK_CLIENT_SECRET'),
  RENTLY_API_URL: text('RENTLY_API_URL'),
  RENTLY_ROCKS_API_URL: text('RENTLY_ROCKS_API_URL'),
  AKUVOX_API_URL: text('AKUVOX_API_URL'),
  AKUVOX_CLIENT_ID: text('AKUVOX_CLIENT_ID'),
  AKUVOX_CLIENT_SECRET: text('AKUVOX_CLIENT_SECRET'),
  REMOTE_LOCK_SUB_KEY: text('REMOTE_LOCK_SUB_KEY'),
  REMOTE_LOCK_INTEGRATION_ID: text('REMOTE_LOCK_INTEGRATION_ID'),
  COOLAUTOMATION_API_URL: text('COOLAUTOMATION_API_URL'),

  /** The server whose chats lie in the staging database. */
  STAGING_API_URL: text('STAGING_API_URL'),
  FIREBASE_STAGING: options('FIREBASE_STAGING'),
  FIREBASE_ANDROID: options('FIREBASE_ANDROID'),
  FIREBASE_IOS: options('FIREBASE_IOS'),
};

export const isDevelopment = () => config.ENVIRONMENT === 'development';
export const isOstrevin = () => config.APP_NAME === 'Ostrevin';
