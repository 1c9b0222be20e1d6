import { StyleSheet } from 'react-native';
import { getCloudinaryURL } from '@/core/images';
import { useCountdownTimer } from '@/domain/wallet/countdown';
import { PromoType } from '@/funds/cash/promoType';
import { DollarPolygonIcon, GiftingPolygonIcon } from '@/ui/icons/money';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { logoBox, NewsTile } from '../news/NewsTile';
import type { Promo } from '../news/useOpenPromo';

type PromoTileProps = { tileInfo: Promo; onPromoEnds: () => void };

/** A promotion, and the time that is left of it. */
export function PromoMarketingNewsTile({ tileInfo: promo, onPromoEnds }: PromoTileProps) {
  const { formattedTimeRemainingLabel } = useCountdownTimer({
    expirationDate: promo.endDate,
    onCountdownExpiration: onPromoEnds,
  });
  const hidesCountdown = promo.type !== PromoType.Purchase && promo.showCountDown === false;
  return (
    <NewsTile
      logo={logoOf(promo)}
      headerPill={formattedTimeRemainingLabel}
      headerPillStyle={hidesCountdown && styles.hidden}
      description={promo.title}
      descriptionStyle={styles.description}
      secondarySubtext={promo.subtitle}
    />
  );
}

function logoOf({ type, customPromotionIconCloudinaryPath: icon }: Promo) {
  if (type === PromoType.Gifting) return <GiftingPolygonIcon {...logoBox} />;
  return icon ? getCloudinaryURL(icon) : <DollarPolygonIcon {...logoBox} />;
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  description: { fontSize: ResponsiveSize(24), lineHeight: ResponsiveSize(28) },
});
