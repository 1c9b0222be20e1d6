import { StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { getPosHelpConfigs } from '@/domain/storeHooks';
import { useFeature } from '@/store/features';
import { QuestionMarkIcon } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

type NeedHelpPillProps = {
  provider?: { posHelpIds: number[] };
  location?: { id: number };
  /** Called once the help has gone. */
  onClose?: () => void;
};

/** Opens the location's own help with finding the bill, where it has some. */
export function NeedHelpPill({ provider, location, onClose }: NeedHelpPillProps) {
  const { yellow, separatorColor } = useTheme();
  const { log } = useTracking();
  const { openModal } = useModal();
  const { checkoutHelpModal } = useFeature();
  const checkoutHelpConfigs = getPosHelpConfigs(provider?.posHelpIds);
  if (!checkoutHelpModal.active || checkoutHelpConfigs.length === 0) return null;

  function openHelp() {
    log('click_need_help_checkout', { project_location_id: location?.id });
    openModal('CheckoutHelp', { checkoutHelpConfigs, onModalClose: onClose });
  }
  return (
    <Touchable
      accessibilityRole="button"
      onPress={openHelp}
      style={[styles.pill, { borderColor: separatorColor }]}
    >
      <QuestionMarkIcon fill={yellow} />
      <InfoText style={styles.label}>Need Help?</InfoText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: spacing.screenPadding,
    borderWidth: 1,
    borderRadius: 22,
  },
  label: { fontFamily: fonts.bold },
});
