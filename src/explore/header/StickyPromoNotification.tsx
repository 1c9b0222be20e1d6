import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { colors } from '@/core/colors';
import { useTracking } from '@/core/events/tracking';
import { getCloudinaryURL } from '@/core/images';
import { defaultMMKVInstance, useStoredNumber } from '@/core/keyValueStores';
import { useCountdownTimer } from '@/domain/wallet/countdown';
import { PromoType } from '@/funds/cash/promoType';
import { StickyBanner } from '@/headers/banners/StickyBanner';
import { type Promo, useOpenPromo } from '@/home/news/useOpenPromo';
import { Image } from '@/ui/Image';
import { DollarCircleIcon, GiftIcon } from '@/ui/icons/money';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { isRunning, leadsSomewhere, toutSubtitle } from './promoTout';

type StickyPromoNotificationProps = ViewProps & {
  tileInfo: Promo;
  ctaLabel?: string;
  /** Once the banner has gone, a band fills the status bar's place. */
  showPlaceholder?: boolean;
  visibleStyle?: StyleProp<ViewStyle>;
  placeholderStyle?: StyleProp<ViewStyle>;
};

/** The banner of a promotion. Once closed it stays away, for other promotions too, until the app loads anew. */
export function StickyPromoNotification(tout: StickyPromoNotificationProps) {
  const [loadedAt] = useStoredNumber(defaultMMKVInstance, 'app-last-loaded-timestamp');
  return <Tout key={loadedAt} {...tout} />;
}

function Tout({
  tileInfo: promo,
  ctaLabel = 'Shop Now',
  showPlaceholder = true,
  visibleStyle,
  placeholderStyle,
  ...view
}: StickyPromoNotificationProps) {
  const { insets, tileColor } = useTheme();
  const { log } = useTracking();
  const openPromo = useOpenPromo();
  const [isDismissed, setDismissed] = useState(() => !isRunning(promo));
  const { formattedTimeRemainingLabel } = useCountdownTimer({
    expirationDate: isDismissed ? undefined : promo.endDate,
    onCountdownExpiration: () => setDismissed(true),
  });

  if (isDismissed) {
    const band = { height: insets.top, backgroundColor: tileColor };
    return showPlaceholder && <View {...view} style={[band, view.style, placeholderStyle]} />;
  }

  const properties = { promo_type: promo.type, promo_id: promo.id };
  return (
    <Animated.View entering={FadeInDown}>
      <StickyBanner
        {...view}
        visibleStyle={visibleStyle}
        onPress={() => {
          log('click_promo_tout', properties);
          if (leadsSomewhere(promo)) openPromo(promo);
        }}
        onDismiss={() => {
          log('close_promo_tout', properties);
          setDismissed(true);
        }}
      >
        <View style={styles.row}>
          <PromoIcon promo={promo} />
          <View style={styles.texts}>
            <Label color="white" numberOfLines={2} style={styles.title}>
              {promo.title}
            </Label>
            <InfoText color="lightGrey" numberOfLines={1} style={styles.subtitle}>
              {toutSubtitle(promo, formattedTimeRemainingLabel, ctaLabel)}
            </InfoText>
          </View>
        </View>
      </StickyBanner>
    </Animated.View>
  );
}

const ICON = { width: 27, height: 27 };

function PromoIcon({ promo }: { promo: Promo }) {
  if (promo.type !== PromoType.Purchase) return <GiftIcon {...ICON} fill={colors.white} />;
  const path = promo.customPromotionIconCloudinaryPath;
  return path ? (
    <Image source={getCloudinaryURL(path)} contentFit="contain" style={ICON} />
  ) : (
    <DollarCircleIcon {...ICON} circleFill={colors.white} iconFill={colors.borderBlue} />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fonts.bold },
  subtitle: { fontVariant: ['tabular-nums'] },
});
