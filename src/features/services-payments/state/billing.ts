import { newestLoad } from '@/core/requests/newestLoad';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import * as api from '../api';
import type { InvoiceRecord } from '../records';

type BillingState = { isLoading: boolean; invoices: InvoiceRecord[] };

export const billingInitialState: BillingState = { isLoading: false, invoices: [] };

export const BILLING_ACTION_TYPES = {
  SET_INVOICES: 'SET_INVOICES',
  SET_LOADING_INVOICES: 'SET_LOADING_INVOICES',
} as const;

export const setInvoices = (invoices: InvoiceRecord[]) => ({
  type: BILLING_ACTION_TYPES.SET_INVOICES,
  invoices,
});
export const setIsLoading = (isLoading: boolean) => ({
  type: BILLING_ACTION_TYPES.SET_LOADING_INVOICES,
  isLoading,
});

type BillingAction = ReturnType<typeof setInvoices | typeof setIsLoading>;

export function billingReducer(
  state: BillingState = billingInitialState,
  action: BillingAction,
): BillingState {
  switch (action.type) {
    case BILLING_ACTION_TYPES.SET_INVOICES:
      return { ...state, invoices: action.invoices };
    case BILLING_ACTION_TYPES.SET_LOADING_INVOICES:
      return { ...state, isLoading: action.isLoading };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    billing: BillingState;
  }
}
addSlice('billing', billingReducer);

export const selectInvoices = (state: RootState) => state.billing.invoices;
export const selectIsLoading = (state: RootState) => state.billing.isLoading;

const loadInvoices = newestLoad();

/** The packages that the resident has bought. */
export const getInvoices = (): AsyncAction<InvoiceRecord[]> => async (dispatch) => {
  const { data } = await loadInvoices({
    request: api.getInvoices,
    onAnswer: (answer) => dispatch(setInvoices(answer.data)),
    onLoading: (isLoading) => dispatch(setIsLoading(isLoading)),
  });
  return data;
};
