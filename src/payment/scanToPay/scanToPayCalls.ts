import { SavoraAPI } from '@/core/api/SavoraAPI';
import type { RecordId } from '@/store/records/transaction';
import type { Amount, LineItemRecord, ServiceChargeRecord, TaxRecord } from '../bill/billParts';
import type { FeeRecord, PaymentPartRecord, RefundRecord } from '../history/transactionRecord';
import type { PaymentMode } from '../openTab/openTabService';

const PATH = '/api/v5/pos/scan_to_pay';

/** A request that hangs would hold up all later ones. */
const IN_TIME = { limit: 15_000 };

/** The QR code shows the guid. */
export type ScanToPayCreated = { guid?: string | null };

export type ScanToPayRecord = {
  id: RecordId;
  /** "open" once the register has the check, "settled" once it is paid. Others are waited through. */
  status: string;
  stripe_source_id?: RecordId | null;
  payment_mode?: string | null;
  location_id?: number | null;
  amount?: Amount;
  tip_amount?: Amount;
  fee_detail?: FeeRecord[] | null;
  line_items?: LineItemRecord[] | null;
  taxes?: TaxRecord[] | null;
  service_charges?: ServiceChargeRecord[] | null;
  payments?: PaymentPartRecord[] | null;
  refunds?: RefundRecord[] | null;
  total_savings?: Amount;
  applied_offer?: { name?: string | null } | null;
  created_at?: string | null;
};

export type ScanToPayStatus = {
  transaction?: ScanToPayRecord | null;
  /** An error stays in the replies: its time tells a new one. */
  errors?: { message: string; headline?: string; error_type?: string; time?: string }[] | null;
};

export type ScanToPayChoice = {
  providerName: string;
  projectLocationId: number;
  stripeSourceId?: number;
  paymentMode?: PaymentMode;
};

export async function createScanToPayTransaction(choice: ScanToPayChoice) {
  const { data } = await SavoraAPI().post<ScanToPayCreated>(PATH, undefined, {
    ...IN_TIME,
    params: {
      provider_name: choice.providerName,
      project_location_id: choice.projectLocationId,
      stripe_source_id: choice.stripeSourceId ?? '',
      payment_mode: choice.paymentMode,
    },
  });
  return data;
}

export async function fetchScanToPayStatus(guid: string) {
  const { data } = await SavoraAPI().get<ScanToPayStatus>(PATH, { ...IN_TIME, params: { guid } });
  return data;
}

export async function updateScanToPayPreferences(choice: ScanToPayChoice & { guid: string }) {
  await SavoraAPI().patch(PATH, undefined, {
    ...IN_TIME,
    params: {
      provider_name: choice.providerName,
      project_location_id: choice.projectLocationId,
      guid: choice.guid,
      stripe_source_id: choice.stripeSourceId,
      payment_mode: choice.paymentMode,
    },
  });
}
