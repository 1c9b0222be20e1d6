import { useState } from 'react';
import { useTracking } from '@/core/events/tracking';
import type { GiftDeliveryType } from '@/funds/cash/gift';
import { EmailIcon, SmilingBubbleIcon, SpeechBubbleIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { GiftOptionButton, GiftOptionButtonText, GiftOptionRow } from './choiceButtons';
import { Question } from './giftFields';
import { MessagingAppInfo } from './MessagingAppInfo';
import type { GiftMaking } from './useGiftMaking';

const DELIVERY_METHOD_OPTIONS = [
  { value: 'sms', label: 'Text', Icon: SpeechBubbleIcon },
  { value: 'email', label: 'Email', Icon: EmailIcon },
  { value: 'other', label: 'Other', Icon: SmilingBubbleIcon },
] as const;

export function DeliveryChoice({ gift }: { gift: GiftMaking }) {
  const { fontColor } = useTheme();
  const { log } = useTracking();
  const [isNoteDismissed, setNoteDismissed] = useState(false);
  const chosen = gift.draft.deliveryType;

  function choose(deliveryType: GiftDeliveryType) {
    log('click_gift_delivery_method', { delivery_method: deliveryType });
    gift.change({ deliveryType });
    setNoteDismissed(false);
  }

  return (
    <Question asks="Choose a delivery method">
      <GiftOptionRow aria-label="Delivery method">
        {DELIVERY_METHOD_OPTIONS.map(({ value, label, Icon }) => {
          const active = value === chosen;
          return (
            <GiftOptionButton key={value} active={active} onPress={() => choose(value)}>
              <Icon width={18} height={18} fill={active ? 'white' : fontColor} />
              <GiftOptionButtonText active={active}>{label}</GiftOptionButtonText>
            </GiftOptionButton>
          );
        })}
      </GiftOptionRow>
      {chosen === 'other' && !isNoteDismissed && (
        <MessagingAppInfo onClose={() => setNoteDismissed(true)} />
      )}
    </Question>
  );
}
