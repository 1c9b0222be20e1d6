import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { CardSelector } from '@/funds/cards/CardSelector';
import type { PaymentMethod } from '@/store/records/user';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText } from '@/ui/typography';

export type PaymentProps = {
  paymentMethod?: PaymentMethod;
  setPaymentMethod: (card: PaymentMethod | undefined) => void;
  openTermsLink: () => void;
  /** A purchase is under way: amount and card stay those that are being charged. */
  isLocked: boolean;
};

/** With its button, and its list of cards closed. */
export const PANEL_HEIGHT = 320;

/** The card, the terms and the button, over the lower edge of the page. */
export function PaymentPanel(props: PaymentProps & { onPurchase: () => unknown }) {
  const { type, tileColor, separatorColor } = useTheme();
  return (
    <>
      <Animated.View
        testID="paymentContainer"
        entering={SlideInDown.duration(600)}
        style={[styles.panel, { backgroundColor: tileColor, borderColor: separatorColor }]}
      >
        <CardSelector
          value={props.paymentMethod}
          onChange={props.setPaymentMethod}
          disabled={props.isLocked}
          innerStyle={type === 'light' && styles.clear}
        />
        <Touchable
          accessibilityRole="link"
          accessibilityLabel="Terms of Service & Privacy Policy"
          onPress={props.openTermsLink}
          style={styles.terms}
        >
          <TextWithBullet>
            By purchasing, you agree to Savora's{' '}
            <BaseText color="borderBlue">Terms of Service & Privacy Policy</BaseText>
          </TextWithBullet>
        </Touchable>
        <TextWithBullet>
          You will NOT earn 20% back when you spend your Savora Cash in-store, because you are
          getting a larger bonus up front.
        </TextWithBullet>
      </Animated.View>
      <KeyboardAvoidButton visible label="Purchase" onPress={props.onPurchase} />
    </>
  );
}

export const TextWithBullet = ({ children }: { children: ReactNode }) => (
  <View style={styles.bulleted}>
    <BaseText aria-hidden color="secondaryTextColor" style={styles.disclaimer}>
      •
    </BaseText>
    <BaseText color="secondaryTextColor" style={[styles.disclaimer, styles.text]}>
      {children}
    </BaseText>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    padding: spacing.screenPadding,
    paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + spacing.screenPadding,
    borderTopWidth: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.12)',
  },
  clear: { backgroundColor: 'transparent' },
  terms: { paddingTop: 12, paddingBottom: 6 },
  bulleted: { flexDirection: 'row', gap: 8 },
  disclaimer: { fontSize: ResponsiveSize(13), lineHeight: 18 },
  text: { flex: 1 },
});
