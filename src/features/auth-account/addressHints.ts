import { Platform } from 'react-native';

const isAndroid = Platform.OS === 'android';

/**
 * Autofill hints for the parts of an address. Android doesn't know the web's names for its lines:
 * React Native would offer the state for the first and the city for the second.
 */
export const STREET_HINT = isAndroid ? 'street-address' : 'address-line1';
export const APARTMENT_HINT = isAndroid ? 'postal-address-unit' : 'address-line2';
