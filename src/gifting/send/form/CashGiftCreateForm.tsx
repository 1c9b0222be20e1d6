import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { currentTime } from '@/core/clock';
import { colors } from '@/core/colors';
import { recordEvent } from '@/core/events/record';
import { useTracking } from '@/core/events/tracking';
import { formatCurrency } from '@/core/money';
import { useUser } from '@/domain/member/useUser';
import { CardSelector } from '@/funds/cards/CardSelector';
import { GiftAccountSelector } from '@/gifting/GiftAccountSelector';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { FormTextField } from '@/ui/fields/FormTextField';
import { Seperator } from '@/ui/layout/separators';
import { useTheme } from '@/ui/theme';
import { InfoText, type TextProps } from '@/ui/typography';
import { AmountFromBalance, AmountToBuy } from './cashAmounts';
import { DeliveryChoice } from './DeliveryChoice';
import { isCovered, laterDay } from './giftDraft';
import {
  DateField,
  EmailField,
  type FieldProps,
  GiftFields,
  MessageField,
  Question,
  RecipientField,
} from './giftFields';
import { type CashGift, useCashGift } from './useCashGift';
import type { GiftFormProps } from './useGiftMaking';

/** A gift to spend anywhere in the network. */
export function CashGiftCreateForm(page: GiftFormProps) {
  const { tileColor } = useTheme();
  const { log } = useTracking();
  const gift = useCashGift(page);
  const firstName = useUser()?.firstName;
  // The backend takes no sender: it signs with the member's own name.
  const [sender, setSender] = useState(firstName ?? '');
  const autoScrollRef = useRef<ScrollView>(null);
  const field = { gift, autoScrollRef };
  const isPurchase = gift.giftType === 'purchase';
  const isByEmail = gift.draft.deliveryType === 'email';
  const isOpen = gift.isComplete || gift.isLocked;

  useEffect(() => {
    recordEvent('send_cash_open');
  }, []);

  return (
    <>
      <GiftFields ref={autoScrollRef}>
        <GiftAccountSelector
          group={gift.group}
          giftType={gift.giftType}
          isLocked={gift.isLocked}
          onPress={page.canGoBack ? () => page.goBack() : undefined}
        />
        {isPurchase ? <AmountToBuy gift={gift} /> : <AmountFromBalance {...field} />}
        <DeliveryChoice gift={gift} />
        <Question asks="Who's this gift for?">
          <RecipientField
            {...field}
            label="Recipient's Name"
            onEndEditing={() => log('enter_gift_recipient_name')}
          />
          {isByEmail && (
            <>
              <EmailField {...field} placeholder="Recipient's email address" />
              <MessageField {...field} label="Personal Message (Optional)" />
            </>
          )}
        </Question>
        {isByEmail && (
          <>
            <Question asks="Who's this gift from?">
              <FormTextField
                accessibilityLabel="Your name"
                autoScrollRef={autoScrollRef}
                value={sender}
                onChangeValue={setSender}
              />
            </Question>
            <SendingDay gift={gift} />
          </>
        )}
        {isPurchase && (
          <>
            <Seperator mt={12} />
            <Question asks="Choose a payment Method">
              <CardSelector value={gift.card} onChange={gift.chooseCard} disabled={gift.isLocked} />
            </Question>
          </>
        )}
      </GiftFields>
      <KeyboardAvoidButton
        visible
        disabled={!isOpen}
        disabledOpacity={0.6}
        color={isOpen ? undefined : colors.mediumDarkGrey}
        containerStyles={[styles.bar, { backgroundColor: tileColor }]}
        loading={gift.isLocked}
        label={actionLabel(gift)}
        onPress={gift.submit}
      />
    </>
  );
}

function actionLabel({ giftType, option, draft: { amount }, balance }: CashGift): string {
  if (giftType === 'purchase') return option?.payAmount ? `Pay $${option.payAmount}` : 'Pay';
  return isCovered(amount, balance) ? `Send ${formatCurrency(amount.value)}` : 'Send';
}

function SendingDay({ gift }: Pick<FieldProps, 'gift'>) {
  const later = laterDay(gift.draft.date, currentTime());
  return (
    <Question asks="Date to send">
      <DateField gift={gift} date={later} otherwise="Today" />
      {!later && <Subtext>Email will be sent immediately upon completion of gift.</Subtext>}
    </Question>
  );
}

const Subtext = (text: TextProps) => <InfoText center opacity={0.6} mt={-6} {...text} />;

const styles = StyleSheet.create({
  // The fields would show through the button while it is dimmed.
  bar: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
});
