/** The kinds of promotion. The values reach analytics as `promo_type`. */
export const PromoType = {
  Purchase: 'purchase',
  Gifting: 'gifting',
  Informational: 'informational',
} as const;

export type PromoType = (typeof PromoType)[keyof typeof PromoType];
