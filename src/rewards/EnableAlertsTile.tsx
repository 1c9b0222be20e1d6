import type { ComponentProps } from 'react';
import { useNotificationAlert } from '@/shell/permissions/notificationAlert';
import { setPushOptInSource } from '@/shell/push/sessionFlags';
import { NotificationBell } from '@/ui/icons/things';
import { ActionTile } from '@/ui/tiles/ActionTile';

type EnableAlertsTileProps = Partial<ComponentProps<typeof ActionTile>> & {
  pushNotificationOfferEligible: boolean | null;
  onTap?: () => void;
};

const rewarded = {
  title: 'Get $5 - Enable Notifications',
  description: 'Catch drops, perks, and surprises!',
};
const plain = {
  title: 'Enable Notifications',
  description: 'Stay in the loop on drops, perks and surprises!',
};

export function EnableAlertsTile({
  pushNotificationOfferEligible,
  onTap,
  ...tile
}: EnableAlertsTileProps) {
  const { showNotificationAlertIfNeeded } = useNotificationAlert();
  return (
    <ActionTile
      type="link"
      icon={<NotificationBell />}
      iconTint="transparent"
      {...(pushNotificationOfferEligible ? rewarded : plain)}
      onPress={() => {
        onTap?.();
        setPushOptInSource('push_opt_in_modal');
        showNotificationAlertIfNeeded(true);
      }}
      {...tile}
    />
  );
}
