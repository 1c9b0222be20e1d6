/*
 * Renders a placeholder modal whose texts are looked up by the modal's name. One component can so
 * be registered under many names, with no text passed in.
 */
import { StyleSheet, View } from 'react-native';
import { useTrackingContext } from '@/core/events/tracking';
import type { ModalControls, ModalName } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { Label } from '@/ui/typography';

/** Stands for a modal that is still to be built, and says what will be there. */
export function ComingModal(modal: ModalControls) {
  // The name comes from the tracking context and not from a prop, so this has to be rendered
  // inside a context that carries the modal's own name.
  const { screenName } = useTrackingContext();
  // The cast only satisfies the compiler. A name without an entry falls back to itself as the
  // title: TopUp shows "Add Funds", while an unlisted name shows as it is.
  const [title, text] = coming[screenName as ModalName] ?? [screenName, ''];
  return (
    <Modal {...modal}>
      <ModalHeader title={title} closeModal={modal.closeModal} />
      <View style={styles.content}>
        <Label style={styles.text}>{text}</Label>
      </View>
    </Modal>
  );
}

/**
 * Keys are checked against ModalName, but the map is partial, so a new modal compiles without an
 * entry here and gets the fallback.
 */
const coming: Partial<Record<ModalName, [title: string, text: string]>> = {
  TopUp: ['Add Funds', 'Buy balance with a bonus.'],
  CreditBackBalance: ['Credit Back', 'What you have earned, and when it expires.'],
  CreditBackAlert: ['Credit Back', 'What you have just earned.'],
  CashBackAlert: ['Credit Back', 'How to earn credit back.'],
  CashBackInfo: ['Credit Back', 'How credit back works.'],
  WhatsNew: ['What’s New', 'Credit back now depends on the day.'],
  SendGift: ['Send a Gift', 'Share your balance, or buy a gift.'],
  GiftRedeemSuccess: ['Your Gift', 'What you have received.'],
  GiftCreated: ['Gift Created', 'Share your gift.'],
  GiftingFAQ: ['Gifting Questions', 'Answers on gifts.'],
  CashRedeemConfirm: ['Confirm', 'Add this gift to one restaurant.'],
  ReferralList: ['Your Referrals', 'The friends you have invited.'],
  ReferralFAQ: ['Referral Questions', 'Answers on inviting friends.'],
  ScanReferral: ['Invite a Friend', 'A code for your friend to scan.'],
  ReferralPrompt: ['Invite a Friend', 'Share the app, and you both earn.'],
  IntroToSavora: ['How to Pay', 'Paying with the app, step by step.'],
  CustomCuisine: ['More Choices', 'Find what you like.'],
  AboutSavora: ['About Us', 'What the network does for you.'],
  HowToPay: ['How to Pay', 'Paying with the app, step by step.'],
};

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: { textAlign: 'center', lineHeight: 22 },
});
