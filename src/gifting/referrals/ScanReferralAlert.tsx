import { StyleSheet } from 'react-native';
import { copyLink } from '@/shell/sharing';
import { AlertCross, AlertTitle } from '@/ui/alert/alertCard';
import { LoadState } from '@/ui/feedback/LoadState';
import { CopyIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';
import { ReferralCard, ReferralCode } from './referralCard';
import { showMissingLinkToast, useReferrals } from './useReferrals';

declare module '@/ui/modals' {
  interface ModalParams {
    ScanReferral: object;
  }
}

const TITLE = 'Refer & Earn';

/** The member's referral link, to scan or to copy. */
export function ScanReferralAlert(modal: ModalProps<'ScanReferral'>) {
  const { fontColor, tileAccent } = useTheme();
  const { link, details, firstRead } = useReferrals();
  useModalTitle(TITLE);

  return (
    <ReferralCard {...modal}>
      <AlertTitle mt={12}>{TITLE}</AlertTitle>
      {firstRead ? (
        <LoadState query={firstRead} style={styles.unread} />
      ) : (
        <>
          <ReferralCode link={link} discount={details.referredDiscount} />
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="Copy your referral link"
            onPress={() => (link ? copyLink(link) : showMissingLinkToast())}
            style={[styles.row, { backgroundColor: tileAccent }]}
          >
            <InfoText numberOfLines={1} style={styles.link}>
              {link}
            </InfoText>
            <CopyIcon width={18} height={18} fill={fontColor} />
          </Touchable>
        </>
      )}
      <AlertCross onPress={() => modal.closeModal()} />
    </ReferralCard>
  );
}

const styles = StyleSheet.create({
  unread: { paddingHorizontal: 0, paddingBottom: 12 },
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    marginTop: 24,
    paddingHorizontal: 18,
    borderRadius: 24,
  },
  link: { maxWidth: '80%', lineHeight: 18 },
});
