import { addSlice, type RootState } from '@/core/store';
import type { LoyaltySettings } from '../records';

type LoyaltyState = { loyaltySettings: LoyaltySettings | null };

export const loyaltyInitialState: LoyaltyState = { loyaltySettings: null };

export const LOYALTY_ACTION_TYPES = { SET_LOYALTY_SETTINGS: 'SET_LOYALTY_SETTINGS' } as const;

export const setLoyaltySettings = (loyaltySettings: LoyaltySettings) => ({
  type: LOYALTY_ACTION_TYPES.SET_LOYALTY_SETTINGS,
  loyaltySettings,
});

export function loyaltyReducer(
  state: LoyaltyState = loyaltyInitialState,
  action: ReturnType<typeof setLoyaltySettings>,
): LoyaltyState {
  return action.type === LOYALTY_ACTION_TYPES.SET_LOYALTY_SETTINGS
    ? { ...state, loyaltySettings: action.loyaltySettings }
    : state;
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    loyalty: LoyaltyState;
  }
}
addSlice('loyalty', loyaltyReducer);

export const selectLoyaltySettings = (state: RootState) => state.loyalty.loyaltySettings || null;
