import { ApiService } from '@/core/api/ApiService';
import { HttpClient } from '@/core/api/HttpClient';
import { complete, listOf, withFields, withLists } from '@/core/api/lists';
import { config, isDevelopment } from '@/core/config';
import { path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { whenLost } from '@/core/requests/failures';
import type {
  AppointmentRecord,
  AutopaySettings,
  BookingCategory,
  BookingTypeRecord,
  InvoiceRecord,
  ProcessingFeeRate,
  RentLedger,
  RentPaymentBatch,
  RentPaymentSettings,
  ServiceAnswer,
  ServiceQuestion,
  ShopItem,
} from './records';

// Services and their shop

export async function getServices() {
  const answer = await withLists(ApiService.get<ShopItem[]>('/shop'));
  // What has no price can't be bought.
  const priced = ({ sku }: ShopItem) =>
    listOf(sku)
      .map((one) => complete(one, { cost: NaN }))
      .filter(({ cost }) => cost >= 0);
  return { ...answer, data: answer.data.map((item) => ({ ...item, sku: priced(item) })) };
}

export async function getServicesQuestions() {
  const answer = await withLists(ApiService.get<ServiceQuestion[]>('/question'));
  const named = <Item extends ServiceQuestion | ServiceAnswer>(item: Item) =>
    complete<ServiceQuestion | ServiceAnswer>(item, {
      title: '',
      customId: String(item.id),
    }) as Item;
  const questions = answer.data.map((question) => ({
    ...named(question),
    answers: listOf(question.answers).map(named),
  }));
  return { ...answer, data: questions };
}

export const getBookingTypes = () =>
  withLists(ApiService.get<BookingTypeRecord[]>('/booking-type'));
export const getBookingCategories = () =>
  withLists(ApiService.get<BookingCategory[]>('/booking-category/all'));
export const getInvoices = () => withLists(ApiService.get<InvoiceRecord[]>('/product'));

export const getAppointments = (from: number, to: number, clientId: number | null) =>
  withLists(
    ApiService.get<AppointmentRecord[]>(path`/training/clientHistory/${from}/${to}/${clientId}`),
  );

export const bookService = (body: FormData) =>
  changes(null, ApiService.post('/book', body)).catch(
    whenLost(
      "We don't know whether your request has arrived. Please ask our support before you send it again.",
    ),
  );

type PromoCodeCheck = { errors?: { type: string }[] | null; price: number };

export const checkPromoCode = (skuId: number, giftCard: string | undefined, promoCode: string) =>
  ApiService.get<PromoCodeCheck>(
    path`/shop/buy/valid/${skuId}/${giftCard ?? 'undefined'}/${promoCode}`,
  );

export const isCodeRefused = ({ errors }: PromoCodeCheck) =>
  Boolean(errors?.some(({ type }) => type === 'Promo code'));

/** What a package costs now, and with which code: one that was used elsewhere no longer counts. */
export async function getPackageTerms(skuId: number, promoCode?: string) {
  const check = promoCode && (await checkPromoCode(skuId, undefined, promoCode)).data;
  if (check && !isCodeRefused(check)) return { price: check.price, promoCode };
  const { data } = await getServices();
  return { price: data.flatMap(({ sku }) => sku).find(({ id }) => id === skuId)?.cost };
}

export const purchasePackage = (body: { skuId: number; cardToken: string; promoCode?: string }) =>
  ApiService.post('/shop/buy', body);

// Rent and dues

export async function getYardiTransactions() {
  const answer = await withLists(
    ApiService.get<RentLedger>('/yardi/client/transactions'),
    'charges',
  );
  const charges = answer.data.charges.map((charge) => ({
    ...charge,
    transactions: listOf(charge.transactions).map((one) => complete(one, { balanceDue: 0 })),
  }));
  return { ...answer, data: { ...answer.data, charges } };
}

export const getUserPaymentSettings = () =>
  ApiService.get<RentPaymentSettings>('/client/payment-settings');
export const getProcessingFee = (buildingId: number) =>
  withFields(
    withLists(ApiService.get<ProcessingFeeRate[]>(path`/building/${buildingId}/processing-fee`)),
    { percentage: 0 },
  );
export const proceedPaymentYardi = (body: RentPaymentBatch) =>
  ApiService.post('/yardi/client/transactions-batch', body);

/** Whoever has none gets an empty answer. */
export const getAutopaySettings = async () =>
  (await ApiService.get<Partial<AutopaySettings> | null>('/yardi/autopay')).data || {};
export const setClientAutopay = (body: AutopaySettings & { autoPayTerms: boolean }) =>
  changes(null, ApiService.put('/yardi/autopay', body));

// Food

export const getBuildingLocation = (buildingId: number) =>
  ApiService.get<{ lat?: number; lon?: number }>(path`/building/${buildingId}/coordinates`);

export const finalizeDeliveryOrder = (orderId: string) =>
  ApiService.post<{ orderId?: string; trackingLink?: string } | null>(
    path`/food/order/${orderId}/finalize`,
    null,
  );

type FoodQuote = {
  subtotal: number;
  delivery_fee_cents: number;
  service_fee_cents: number;
  small_order_fee_cents: number;
  sales_tax_cents: number;
};
type FoodOrder = { final_quote: { quote: FoodQuote }; driver_tip_cents: number };

/** The delivery's own server. It gets no token of ours. */
const delivery = new HttpClient();

export const getUserOrder = (orderId: string) =>
  delivery.get<{ orders: FoodOrder[] }>(`${config.MEALME_API_URL}/account/orders`, {
    params: { order_id: orderId, status: 'unplaced' },
    headers: {
      'Id-Token': isDevelopment() ? config.MEALME_DEV_ID_TOKEN : config.MEALME_PROD_ID_TOKEN,
      accept: 'application/json',
    },
  });
