import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { haptics } from '@/platform/display/haptics';
import { AlertTitle } from '@/ui/alert/alertCard';
import { Button } from '@/ui/buttons/Button';
import { useBranding } from '@/ui/enterprises/appConfig';
import { Seperator, SeperatorArea, SeperatorLabel } from '@/ui/layout/separators';
import type { ModalProps } from '@/ui/modals';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { fonts } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { ReferralCard, ReferralCode } from './referralCard';
import { useReferrals } from './useReferrals';

declare module '@/ui/modals' {
  interface ModalParams {
    ReferralPrompt: { type?: 'top-up' };
  }
}

/** Asks the member to tell their friends. Without a link to share it leaves at once. */
export function ReferralPromptAlert(modal: ModalProps<'ReferralPrompt'>) {
  const { appName } = useBranding();
  const { link, details, shareReferral } = useReferrals();
  const { onClose } = modal;
  useModalTitle(details.tagLine);

  const hasLink = Boolean(link);
  useEffect(() => {
    if (hasLink) haptics.trigger('impactMedium');
    else onClose();
  }, [hasLink, onClose]);
  if (!hasLink) return null;

  return (
    <ReferralCard {...modal}>
      <Label center color="accentColor" mb={6} style={styles.intro}>
        {`Share ${appName} with friends`}
      </Label>
      <AlertTitle style={styles.title}>{details.tagLine}</AlertTitle>
      <ReferralCode link={link} discount={details.referredDiscount} />
      <SeperatorArea style={styles.wide}>
        <Seperator />
        <SeperatorLabel>OR</SeperatorLabel>
        <Seperator />
      </SeperatorArea>
      <Button
        label="Share a link"
        color="teal"
        onPress={shareReferral}
        style={styles.wide}
        textStyle={styles.buttonLabel}
      />
    </ReferralCard>
  );
}

const styles = StyleSheet.create({
  intro: { fontFamily: fonts.bold, lineHeight: 20 },
  title: { paddingHorizontal: 0, marginBottom: 6 },
  wide: { alignSelf: 'stretch' },
  buttonLabel: { color: 'black' },
});
