import { getLogoImage } from '@/core/images';
import { formatCurrency } from '@/core/money';
import { dateOf, flagOf, idOf, listOf, numberOf, oneOf, textOf } from '@/core/wire';
import type { Offer } from '@/store/records/wallet';
import { Target } from '@/store/target';
import { toDaySchedule } from '../hours/schedule';
import type { OfferRecord } from './walletRecords';

export function transformOffer(record: OfferRecord): Offer {
  const claim = record.claim_details;
  const amount = numberOf(record.amount);
  const slugs = record.brand_slugs ? listOf(record.brand_slugs, textOf) : undefined;
  const design = textOf(record.offer_design_treatment);
  const isForEveryOrder = record.restrict_by_order_type === false;
  return {
    id: idOf(record.id),
    name: textOf(record.name) ?? '',
    code: textOf(record.code) ?? '',
    type: textOf(record.type) ?? '',
    details: textOf(record.details) ?? '',
    claimable: flagOf(record.claimable),
    amount: numberOf(claim?.balance) ?? amount ?? 0,
    requiresEmailVerification:
      flagOf(record.requires_email_verification) ||
      (Target.current === 'tolvo' && ['onboarding', 'user_referral'].includes(record.type)),
    amountLabel: labelAmount(record),
    eligibleLocations: listOf(record.eligible_location_ids, numberOf),
    groupId: numberOf(record.group?.group_id),
    brandSlugs: slugs?.filter((slug) => slug !== 'pass'),
    isPassOffer: slugs?.includes('pass') ?? false,
    howToRedeem: textOf(record.how_to_redeem) ?? '',
    claimId: numberOf(claim?.offer_claim_id),
    status: textOf(claim?.status),
    originalAmount: amount,
    minimumSpend: numberOf(record.minimum_spend_amount),
    expiresAt: dateOf(claim?.expires_at),
    startAt: dateOf(record.start_at)?.getTime(),
    endAt: dateOf(record.end_at),
    notifyCount: numberOf(claim?.notify_count),
    validFrom: textOf(claim?.valid_from),
    restrictedToNewUsers: oneOf(record.restrict_to_new_users, [true, false]),
    validForDineIn: isForEveryOrder || flagOf(record.restrict_to_dine_in),
    validForTakeout: isForEveryOrder || flagOf(record.restrict_to_takeout),
    validForDelivery: isForEveryOrder || flagOf(record.restrict_to_delivery),
    requiresProximity: flagOf(record.restrict_by_distance),
    logo: getLogoImage(textOf(record.offer_image?.path)) ?? null,
    manualClaimable: flagOf(record.manually_claimable),
    ...getReedemableData(record),
    deeplink: record.launch_to_deeplink ? textOf(record.deeplink) : undefined,
    manuallyClaimableRadius: numberOf(record.manually_claimable_radius) ?? 30,
    expiration: record.expiration ? { mode: textOf(record.expiration.mode) } : undefined,
    // A claimed offer is merged into the stored one, which keeps its design when the reply names none.
    ...(design && { offerDesignTreatment: design }),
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
function labelAmount(record: OfferRecord): string {
  const label = `${formatCurrency(numberOf(record.amount), false)} off`;
  const minimum = numberOf(record.minimum_spend_amount);
  return minimum ? `${label} ${formatCurrency(minimum, false)}+` : label;
}

const shorterDays = { Mon: 'M', Tue: 'T', Wed: 'W', Thu: 'Th', Fri: 'F', Sat: 'S', Sun: 'Su' };

/** On which days and at which hours the offer can be used. */
function getReedemableData(record: OfferRecord) {
  const withHours =
    (record.has_limited_hours && textOf(record.redeemable_days_and_hours)) || undefined;
  const short = withHours ?? textOf(record.redeemable_days_short);
  const long = withHours ?? textOf(record.redeemable_days);
  return {
    redeemableDaysLabel: textOf(record.redeemable_days),
    redeemableHoursLabel: textOf(record.redeemable_hours_short),
    redeemableDaysAndHoursLabel: short,
    shoulderHours: flagOf(record.has_limited_hours),
    redeemableHours: record.redeemable_hours
      ? listOf(record.redeemable_hours, toDaySchedule)
      : undefined,
    redeemableDaysShort: short,
    redeemableDaysShorter: Object.entries(shorterDays).reduce(
      (label, [day, shorter]) => label?.replace(day, shorter),
      short,
    ),
    redeemableDetails: long && `Redeemable ${long}`,
    redeemableDetailsShort: short && `Redeemable ${short}`,
  };
}
