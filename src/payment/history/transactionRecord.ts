import type { OrderCustomer, OrderStep, RecordId } from '@/store/records/transaction';
import type { Amount } from '../bill/billParts';
import type { TicketRecord } from '../bill/transformTicket';

type Text = string | null;

/** An entry of the history, as the server sends it. It is also the answer to a payment. */
export type TransactionRecord = {
  id: RecordId;
  record_type?: Text;
  title: string;
  label?: Text;
  credit_type?: Text;
  transaction_type?: Text;
  amount?: Amount;
  payments?: PaymentPartRecord[] | null;
  fee_detail?: FeeRecord[] | null;
  tip?: TipRecord | null;
  gift?: GiftPartRecord | null;
  /** An empty record where there is no bill. */
  ticket?: TicketRecord | Record<string, never> | null;
  order?: OrderPartRecord | null;
  delivery_request?: { config?: DeliveryRecord | null } | null;
  enterprise_id?: number | null;
  group_id?: number | null;
  brand_slug?: Text;
  location_id?: number | null;
  location_label?: Text;
  account_id?: RecordId | null;
  account_type?: Text;
  branding?: {
    hero_image?: { value?: Text } | null;
    logo?: { light_mode?: Text; dark_mode?: Text } | null;
  } | null;
  created_at: string;
  refund_status?: number | null;
  refunds?: RefundRecord[] | null;
  includes_prepaid_bonus?: boolean | null;
  total_savings?: Amount;
  service_charge_label?: Text;
  subscription_credit_back?: { amount: Amount } | null;
};

export type PaymentPartRecord = { type: string; label: string; amount: Amount };

export type FeeRecord = { fee_type: string; label: string; amount: Amount };

export type TipRecord = {
  amount: Amount;
  employee?: Text;
  card?: { stripe_source_id: number; name: string; expires: string; brand?: Text } | null;
};

export type GiftPartRecord = {
  id: number;
  /** The recipient's. */
  name?: Text;
  message?: Text;
  amount?: Amount;
  redemption_code?: Text;
  status?: Text;
};

export type OrderPartRecord = {
  pickup_time?: Text;
  pickup_label?: Text;
  status?: OrderStep[] | null;
  customer_data?: OrderCustomer | null;
};

export type DeliveryRecord = {
  status: string;
  delivery_address?: Text;
  delivery_fee?: Amount;
  driver_details?: { courierName?: Text; courierPhoneNumber?: Text } | null;
  tracking_url?: Text;
  assigned_at?: Text;
  picked_up_at?: Text;
  drop_off_eta?: Text;
  delivered_at?: Text;
  failed_at?: Text;
};

export type RefundRecord = {
  id: RecordId;
  amount: Amount;
  created_at: string;
  transactions?: { credit_type: string; amount: Amount }[] | null;
  notice?: Text;
};
