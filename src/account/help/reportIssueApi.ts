import { useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { useLoading } from '@/core/hooks/useLoading';
import type { Location } from '@/domain/entities';
import type { PickedPhoto } from '@/platform/camera/photoPicker.types';
import { device } from '@/platform/system/device';
import type { RecordId, Transaction } from '@/store/records/transaction';
import { store } from '@/store/store';
import { Target } from '@/store/target';
import { useAlert } from '@/ui/alert/useAlert';
import type { CurrencyInputValue } from '@/ui/fields/currencyInput';
import { IssueType, isAboutABill, offeredIssueTypes } from './issueTypes';

/** POST /api/v5/support_requests. It names no member when the app crashed before the sign-in. */
export type SupportRequest = {
  user_id?: number;
  email?: string;
  name?: string;
  guest_name?: string;
  guest_email?: string;
  issue_type?: string;
  location_id?: number;
  bill_amount?: number;
  check_number: string;
  transaction_id?: RecordId;
  notes: string;
  app_type: 'user';
  app_platform: 'ios' | 'android';
  app_version: string;
  /** On Android the API level. */
  os_version: string | number;
  /** The name of the device, not of its maker. */
  device_brand: string;
  api_level?: number;
  photo?: Pick<PickedPhoto, 'type' | 'base64' | 'fileName'>;
};

export type SupportReply = { success?: boolean };

type Report = {
  userId?: number;
  email?: string;
  name?: string;
  issueType?: string;
  locationId?: number;
  billAmount?: number;
  checkNumber: string;
  /** The id of the order that it is about. */
  creditTransaction?: RecordId;
  notes: string;
  photo?: PickedPhoto;
};

/** A photo of many megabytes takes its time on a slow line. */
const UPLOAD_LIMIT = 300_000;

export async function sendReportIssue({ photo, ...report }: Report): Promise<SupportReply | null> {
  const apiLevel = device.platformName === 'android' ? device.apiLevel : undefined;
  const request: SupportRequest = {
    user_id: report.userId,
    email: report.email,
    name: report.name,
    guest_name: report.name,
    guest_email: report.email,
    issue_type: report.issueType,
    location_id: report.locationId,
    bill_amount: report.billAmount,
    check_number: report.checkNumber,
    transaction_id: report.creditTransaction,
    notes: report.notes,
    app_type: 'user',
    app_platform: device.platformName,
    app_version: `${device.version} (${device.build})`,
    os_version: apiLevel ?? device.osVersion,
    device_brand: device.name || 'Apple',
    api_level: apiLevel,
    photo: photo && { type: photo.type, base64: photo.base64, fileName: photo.fileName },
  };
  try {
    const { data } = await SavoraAPI().post<SupportReply | null>(
      '/api/v5/support_requests',
      request,
      { limit: UPLOAD_LIMIT },
    );
    return data;
  } catch (failure) {
    throw SavoraError.fromUnknown(failure);
  }
}

export const NOT_SUBMITTED = "We couldn't submit your request. Please try again.";

export const thanksForRequest = (appName: string) => ({
  title: 'Request submitted!',
  text: `Thanks for helping us improve the ${appName} guest experience.`,
});

function reporter() {
  const { id, email, firstName, lastName } = store.getState().user;
  const name = [firstName, lastName].filter(Boolean).join(' ');
  return { userId: id, email: email || undefined, name: name || undefined };
}

function issueTypeOptions() {
  const { user, settings } = store.getState();
  const types = offeredIssueTypes(user.country ?? settings.country, Target.current === 'tolvo');
  return types.map((type) => ({ label: type, value: type }));
}

/** The form of one report. */
export function useReportIssue(
  initialType?: string,
  options: { creditTransaction?: Transaction } = {},
) {
  const { withError } = useAlert();
  const [issueTypesOptions] = useState(issueTypeOptions);
  const [issueType, setIssueType] = useState(initialType);
  const [notes, setNotes] = useState('');
  const [photo, setPhoto] = useState<PickedPhoto>();
  const [location, setLocation] = useState<Location>();
  const [checkNumber, setCheckNumber] = useState('');
  const [billAmount, setBillAmount] = useState<CurrencyInputValue>();
  const [creditTransaction, setCreditTransaction] = useState(options.creditTransaction);
  const [submitted, setSubmitted] = useState(false);
  const [loading, whileLoading] = useLoading();

  const lacksLocation = isAboutABill(issueType) && !location;
  const lacksAmount = issueType === IssueType.refund && !billAmount;

  async function submitReportIssue(report: Report) {
    try {
      const reply = await whileLoading(() => sendReportIssue(report));
      if (reply?.success !== true) throw new SavoraError(NOT_SUBMITTED);
      setSubmitted(true);
      return reply;
    } catch (failure) {
      const error = SavoraError.fromUnknown(failure, NOT_SUBMITTED);
      withError(error);
      throw error;
    }
  }

  return {
    issueTypesOptions,
    loading,
    submitted,
    issueType,
    notes,
    photo,
    location,
    checkNumber,
    billAmount,
    creditTransaction,
    setIssueType,
    setNotes,
    setPhoto,
    setLocation,
    setCheckNumber,
    setBillAmount,
    setCreditTransaction,
    isValidReport: Boolean(issueType) && notes !== '' && !lacksLocation && !lacksAmount,
    /** Fails with an error that the member has been shown already, wherever alerts can show. */
    onSubmit: () =>
      submitReportIssue({
        ...reporter(),
        issueType,
        notes,
        photo,
        checkNumber,
        locationId: location?.id ?? creditTransaction?.locationId,
        billAmount: billAmount?.value ?? undefined,
        creditTransaction: creditTransaction?.id,
      }),
  };
}

export type IssueForm = ReturnType<typeof useReportIssue>;
