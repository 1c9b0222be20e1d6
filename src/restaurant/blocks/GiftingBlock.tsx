import { colors } from '@/core/colors';
import { GiftIcon } from '@/ui/icons/money';
import { useModal } from '@/ui/modals/useModal';
import { Notification } from '@/ui/tiles/Notification';
import type { Subject } from './blockProps';
import { Section } from './Section';

export function GiftingBlock({ group, brand }: Subject) {
  const { openModal } = useModal();
  if (group.balance === 0) return null;

  const sendGift = () =>
    openModal('SendGift', {
      group,
      brand,
      initialGiftType: group.balance > 0 ? 'existing' : 'purchase',
      houseAccount: group.accountTypes[0],
      allowTypeSelection: false,
    });
  return (
    <Section title="Gift your credit">
      <Notification
        type="link"
        dismissable={false}
        icon={<GiftIcon fill={colors.white} />}
        title="Gift your dining credit"
        description="Tap to share your balance with friends"
        onPress={sendGift}
      />
    </Section>
  );
}
