import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { recordEvent } from '@/core/events/record';
import { useDebounce } from '@/core/hooks/useDebounce';
import { sellsCredit } from '@/domain/catalog/sellsCredit';
import type { BrandGroup } from '@/domain/entities';
import { CardSelector } from '@/funds/cards/CardSelector';
import { CreditSold } from '@/funds/cash/topUp/CreditSold';
import { TopUpButtons } from '@/funds/cash/topUp/TopUpButtons';
import { GiftAccountSelector } from '@/gifting/GiftAccountSelector';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { useTheme } from '@/ui/theme';
import { CheckButton } from './choiceButtons';
import {
  AmountField,
  DateField,
  EmailField,
  GiftFields,
  MessageField,
  RecipientField,
} from './giftFields';
import { useAccountGift } from './useAccountGift';
import type { GiftFormProps } from './useGiftMaking';

/** A gift to spend at one restaurant group. */
export function AccountGiftCreateForm({ group, ...page }: GiftFormProps & { group: BrandGroup }) {
  const { tileAccent } = useTheme();
  const gift = useAccountGift(page, group);
  const submit = useDebounce(gift.submit, 2000);
  const autoScrollRef = useRef<ScrollView>(null);
  const field = { gift, autoScrollRef };
  const isLater = gift.draft.deliveryType === 'email';

  useEffect(() => {
    recordEvent('send_gift_open');
  }, []);

  const restaurant = (
    <GiftAccountSelector
      account={gift.account}
      isLocked={gift.isLocked}
      group={group}
      brand={page.brand}
      onPress={page.canGoBack ? () => page.goBack() : undefined}
    />
  );
  if (gift.giftType === 'purchase' && !sellsCredit(group))
    return (
      <GiftFields ref={autoScrollRef}>
        {restaurant}
        <CreditSold />
      </GiftFields>
    );

  return (
    <>
      <GiftFields ref={autoScrollRef}>
        {restaurant}
        <View accessibilityRole="radiogroup" aria-label="When to send" style={styles.times}>
          <CheckButton active={!isLater} onPress={() => gift.change({ deliveryType: 'other' })}>
            Send now
          </CheckButton>
          <CheckButton active={isLater} onPress={() => gift.change({ deliveryType: 'email' })}>
            Send later
          </CheckButton>
        </View>
        {isLater && (
          <>
            <DateField gift={gift} date={gift.draft.date} />
            <EmailField {...field} placeholder="Email" />
          </>
        )}
        <RecipientField {...field} label="Recipient Name" />
        {gift.giftType === 'purchase' ? (
          <>
            <TopUpButtons
              options={gift.options}
              value={gift.option}
              onChange={gift.chooseOption}
              payActionLabel="Gift"
              showBonusAsTotal={false}
              showWarning={false}
              color={tileAccent}
            />
            <CardSelector value={gift.card} onChange={gift.chooseCard} disabled={gift.isLocked} />
          </>
        ) : (
          <AmountField
            {...field}
            balance={gift.account?.balance ?? group.balance}
            tooMuch="You don't have this much balance available to gift"
          />
        )}
        <MessageField {...field} label="Personal Message" />
      </GiftFields>
      <KeyboardAvoidButton
        visible={gift.isComplete || gift.isLocked}
        loading={gift.isLocked}
        label="Create Gift Code"
        onPress={() => submit()}
      />
    </>
  );
}

const styles = StyleSheet.create({
  times: { flexDirection: 'row', justifyContent: 'space-between' },
});
