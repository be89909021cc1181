import { config } from '@/core/config';

/** The editions of the app that each role of the staff side may use. Residents use any. */
const EDITIONS: Partial<Record<string, string[]>> = {
  Trainer: ['CorvaneLivingProvider', 'CorvanOSProduction'],
  Valet: ['CorvanValet', 'CorvanOSProduction'],
  PropertyManager: ['Sorvelle', 'CorvaneHub', 'CorvanOSProduction'],
  Staff: ['CorvaneHub', 'CorvanOSProduction'],
  ShiftManager: ['CorvaneHub', 'CorvanOSProduction'],
};

export const checkRoleCompatibility = (role: string) =>
  config.ENVIRONMENT !== 'production' || (EDITIONS[role]?.includes(config.APP_NAME) ?? true);
