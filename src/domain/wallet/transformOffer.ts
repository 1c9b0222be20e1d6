import { getLogoImage } from '@/core/images';
import { formatCurrency } from '@/core/money';
import { dateOf, numberOf } from '@/core/wire';
import type { Offer } from '@/store/records/wallet';
import { Target } from '@/store/target';
import type { OfferRecord } from './walletRecords';

export function transformOffer(record: OfferRecord): Offer {
  const claim = record.claim_details;
  const amount = numberOf(record.amount);
  const isForEveryOrder = record.restrict_by_order_type === false;
  return {
    id: record.id,
    name: record.name,
    code: record.code,
    type: record.type,
    details: record.details,
    claimable: record.claimable,
    amount: numberOf(claim?.balance) ?? amount ?? 0,
    requiresEmailVerification:
      record.requires_email_verification === true ||
      (Target.current === 'tolvo' && ['onboarding', 'user_referral'].includes(record.type)),
    amountLabel: labelAmount(record),
    eligibleLocations: record.eligible_location_ids ?? [],
    groupId: record.group?.group_id,
    brandSlugs: record.brand_slugs?.filter((slug) => slug !== 'pass'),
    isPassOffer: record.brand_slugs?.includes('pass') ?? false,
    howToRedeem: record.how_to_redeem ?? '',
    claimId: claim?.offer_claim_id ?? undefined,
    status: claim?.status ?? undefined,
    originalAmount: amount,
    minimumSpend: numberOf(record.minimum_spend_amount),
    expiresAt: dateOf(claim?.expires_at),
    startAt: dateOf(record.start_at)?.getTime(),
    endAt: dateOf(record.end_at),
    notifyCount: claim?.notify_count ?? undefined,
    validFrom: claim?.valid_from ?? undefined,
    restrictedToNewUsers: record.restrict_to_new_users ?? undefined,
    validForDineIn: isForEveryOrder || record.restrict_to_dine_in === true,
    validForTakeout: isForEveryOrder || record.restrict_to_takeout === true,
    validForDelivery: isForEveryOrder || record.restrict_to_delivery === true,
    requiresProximity: record.restrict_by_distance === true,
    logo: getLogoImage(record.offer_image?.path) ?? null,
    manualClaimable: record.manually_claimable ?? false,
    ...getReedemableData(record),
    deeplink: record.launch_to_deeplink ? (record.deeplink ?? undefined) : undefined,
    manuallyClaimableRadius: record.manually_claimable_radius ?? 30,
    expiration: record.expiration ?? undefined,
    // A claimed offer is merged into the stored one, which keeps its design when the reply names none.
    ...(record.offer_design_treatment && { offerDesignTreatment: record.offer_design_treatment }),
  };
}

/** An offer that isn't claimed yet expires at its end. */
export const transformUnclaimedOffer = (record: OfferRecord): Offer =>
  transformOffer(
    !record.claim_details && record.end_at
      ? { ...record, claim_details: { expires_at: record.end_at } }
      : record,
  );

/** "$10 off $25+" */
function labelAmount({ amount, minimum_spend_amount: minimum }: OfferRecord): string {
  const label = `${formatCurrency(amount, false)} off`;
  return numberOf(minimum) ? `${label} ${formatCurrency(minimum, false)}+` : label;
}

const shorterDays = { Mon: 'M', Tue: 'T', Wed: 'W', Thu: 'Th', Fri: 'F', Sat: 'S', Sun: 'Su' };

/** On which days and at which hours the offer can be used. */
function getReedemableData(record: OfferRecord) {
  const withHours = (record.has_limited_hours && record.redeemable_days_and_hours) || undefined;
  const short = withHours ?? record.redeemable_days_short ?? undefined;
  const long = withHours ?? record.redeemable_days ?? undefined;
  return {
    redeemableDaysLabel: record.redeemable_days ?? undefined,
    redeemableHoursLabel: record.redeemable_hours_short ?? undefined,
    redeemableDaysAndHoursLabel: short,
    shoulderHours: record.has_limited_hours ?? false,
    redeemableHours: record.redeemable_hours?.map(({ day, time_ranges }) => ({
      day,
      timeRanges: time_ranges ?? [],
    })),
    redeemableDaysShort: short,
    redeemableDaysShorter: Object.entries(shorterDays).reduce(
      (label, [day, shorter]) => label?.replace(day, shorter),
      short,
    ),
    redeemableDetails: long && `Redeemable ${long}`,
    redeemableDetailsShort: short && `Redeemable ${short}`,
  };
}
