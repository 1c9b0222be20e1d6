import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertBackground, AlertBody } from '@/ui/alert/alertCard';
import type { ModalControls } from '@/ui/modals';
import { SlideUpSheet } from '@/ui/modals/SlideUpSheet';
import { useTheme } from '@/ui/theme';
import { useBackPressAround } from '@/ui/useBackPress';
import { ReferralQrCode } from './ReferralQrCode';

type ReferralCardProps = ModalControls & { children: ReactNode };

/** A card in the middle of the screen, which can be swiped away. */
export function ReferralCard({ modalRef, onClose, closeModal, children }: ReferralCardProps) {
  const { tileColor } = useTheme();
  useBackPressAround(() => {
    closeModal();
    return true;
  });
  return (
    <SlideUpSheet panGestureEnabled sheetRef={modalRef} onClosed={onClose} style={styles.screen}>
      <AlertBackground onPress={() => closeModal()} />
      <View style={[styles.card, { backgroundColor: tileColor }]}>{children}</View>
    </SlideUpSheet>
  );
}

/** The member's link, for a friend's camera. */
export function ReferralCode({ link, discount }: { link?: string; discount: string }) {
  const { accentColor } = useTheme();
  return (
    <>
      <AlertBody style={styles.body}>
        {`Have a friend scan your code below with their phone to give them ${discount} on us.`}
      </AlertBody>
      {link && (
        <View style={[styles.frame, { backgroundColor: accentColor }]}>
          <ReferralQrCode link={link} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  card: {
    width: '100%',
    maxWidth: 350,
    minHeight: 300,
    justifyContent: 'center',
    alignItems: 'center',
    padding: 20,
    borderRadius: 16,
  },
  body: { paddingHorizontal: 0, lineHeight: 22 },
  frame: { padding: 12, borderRadius: 16 },
});
