/*
 * Draws an experience as a pressable tile with its first picture, its title, an optional
 * description and a chip for each label. What a press does is settled by useBooking from the
 * trimmed phone and address: with both the member chooses from a menu, with one that way starts at
 * once, and with neither the caller's onPress runs. A page opens in the in-app browser if its
 * address fits there, otherwise in the web browser.
 */
import { StyleSheet, View } from 'react-native';
import { fitsInApp, isWebAddress } from '@/core/links';
import type { BrandExperience } from '@/domain/detailedLocation/detailedLocation';
import { linking } from '@/platform/internet/linking';
import { device } from '@/platform/system/device';
import { systemAlert } from '@/platform/system/systemAlert';
import { Image } from '@/ui/Image';
import type { ContextMenuAction } from '@/ui/modals/ContextMenu';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Heading, InfoText } from '@/ui/typography';
import { openWebBrowser } from '@/ui/web/webLinks';
import { experienceLabels } from './experienceLabels';

type ExperienceTileProps = {
  experience: BrandExperience;
  /** For an experience that names neither a phone nor a page to book it at. */
  onPress?: () => void;
};

export function ExperienceTile({ experience, onPress }: ExperienceTileProps) {
  const { title, description, images } = experience;
  const { tileColor, tileAccent, borderColor } = useTheme();
  const book = useBooking(experience, onPress);
  return (
    <Touchable accessibilityRole="button" onPress={book} style={styles.tile}>
      {images[0] && (
        <Image source={images[0]} style={[styles.picture, { backgroundColor: tileAccent }]} />
      )}
      <Heading numberOfLines={2}>{title}</Heading>
      {description ? (
        <InfoText color="secondaryTextColor" style={styles.description}>
          {description}
        </InfoText>
      ) : null}
      <View style={styles.chips}>
        {experienceLabels(experience).map((label) => (
          <View key={label} style={[styles.chip, { backgroundColor: tileColor, borderColor }]}>
            <BaseText style={styles.chipText}>{label}</BaseText>
          </View>
        ))}
      </View>
    </Touchable>
  );
}

/**
 * Builds the press handler anew on each render, so it follows the experience it is given. Trimming
 * comes first because a phone of blanks would otherwise count as a way to book.
 */
function useBooking({ title, bookingPhone, bookingUrl }: BrandExperience, otherwise?: () => void) {
  const { openModal, forceOpenModal } = useModal();
  const phone = bookingPhone.trim();
  const url = bookingUrl.trim();

  // Encoding keeps signs and blanks from breaking the link: "+1 555 0100" becomes
  // "tel:%2B1%20555%200100". If the link can't be opened, the alert shows the number as it was
  // written, to be dialled by hand.
  const call = () =>
    linking
      .openLink(`tel:${encodeURIComponent(phone)}`)
      .catch(() => systemAlert(title, `Please call ${phone} to book.`));
  const openPage = () =>
    fitsInApp(url)
      ? // A quick choice from the menu must not be dropped as a double press.
        forceOpenModal('ExternalBrowser', { url, title })
      : openWebBrowser(url);
  const ways = [
    ...(phone ? [{ label: 'Call Venue', go: call }] : []),
    ...(isWebAddress(url) ? [{ label: 'Book Online', go: openPage }] : []),
  ];
  // The menu's actions wrap the same functions that a single way runs directly, so both routes
  // book alike.
  const actions = ways.map(
    ({ label, go }): ContextMenuAction => ({
      label,
      onPress({ closeModal }) {
        // The menu closes before the booking starts, since openPage may put another modal up.
        closeModal();
        go();
      },
    }),
  );

  return () => {
    // With no way to book and no onPress the press does nothing.
    if (ways.length > 1) openModal('ContextMenu', { actions });
    else (ways[0]?.go ?? otherwise)?.();
  };
}

const styles = StyleSheet.create({
  tile: { gap: 6, width: SCREEN_WIDTH - 100, outlineOffset: -2 },
  picture: { height: device.isTablet ? 250 : 160, marginBottom: 6, borderRadius: 12 },
  description: { lineHeight: ResponsiveSize(19) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 4 },
  chip: { paddingVertical: 6, paddingHorizontal: 10, borderWidth: 1, borderRadius: 8 },
  chipText: { fontSize: ResponsiveSize(13) },
});
