import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { Brand, Location } from '@/domain/entities';
import { useSettings } from '@/domain/storeHooks';
import { useFavoriteBrands } from '@/home/feed/useFavoriteBrands';
import { share } from '@/shell/sharing';
import { useBranding } from '@/ui/enterprises/appConfig';
import { useToast } from '@/ui/feedback/toast';
import { ShareRoundedIcon } from '@/ui/icons/arrows';
import { BrokenHeartIcon, FavoriteIcon } from '@/ui/icons/hearts';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { buildWebAppUrl } from '@/ui/web/webLinks';

export function HeaderButtons({ brand, location }: { brand?: Brand; location?: Location }) {
  const { country } = useSettings();
  const { insets } = useTheme();
  return (
    <View style={[styles.buttons, { top: insets.top + 17.5 }]}>
      {country === 'US' && brand && <FavoriteButton slug={brand.slug} locationId={location?.id} />}
      {location && <ShareButton location={location} />}
    </View>
  );
}

function FavoriteButton({ slug, locationId }: { slug: string; locationId?: number }) {
  const { fontColor } = useTheme();
  const { showToast } = useToast();
  const favorites = useFavoriteBrands();
  const isFavorite = favorites.isFavorite(slug);

  function saveAsFavorite() {
    if (isFavorite) {
      const icon = <BrokenHeartIcon fill={fontColor} style={styles.toastIcon} />;
      showToast('Removed from your favorites', { bottomOffset: 120, icon });
      favorites.remove(slug);
    } else {
      const icon = <FavoriteIcon active style={styles.toastIcon} />;
      showToast('Added to your favorites!', { bottomOffset: 120, icon });
      favorites.save(slug, locationId);
    }
  }

  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Add to favorites"
      accessibilityState={{ selected: isFavorite }}
      aria-pressed={isFavorite}
      onPress={saveAsFavorite}
      style={styles.button}
    >
      <FavoriteIcon active={isFavorite} width={22} height={19} />
    </Touchable>
  );
}

function ShareButton({ location: { id, name } }: { location: Location }) {
  const { accentColor } = useTheme();
  const { appName } = useBranding();
  const { log } = useTracking();

  async function shareLocation() {
    const hasOpened = await share({
      title: `Check out ${name} on ${appName}`,
      url: buildWebAppUrl(`map?location=${id}`),
      dialogTitle: `Share ${name}`,
      tintColor: accentColor,
    });
    if (hasOpened) log('click_share_restaurant', { project_location_id: id });
  }

  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Share restaurant"
      accessibilityHint="Share the restaurant with your friends"
      onPress={shareLocation}
      style={styles.button}
    >
      <ShareRoundedIcon width={17} height={20} />
    </Touchable>
  );
}

const SIDE = 45;

const styles = StyleSheet.create({
  buttons: {
    position: 'absolute',
    right: spacing.screenPadding,
    flexDirection: 'row',
    gap: 10,
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
  toastIcon: { marginRight: 8 },
});
