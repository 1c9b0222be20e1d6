import { useEffect } from 'react';
import { useUser } from '@/domain/member/useUser';
import { useNetInfo } from '@/domain/networkMonitor';
import { useAppUpdate } from '@/navigation/updatePrompt/useAppUpdate';
import { Target } from '@/store/target';
import { useModal, useOpenModals } from '@/ui/modals/useModal';

/** Shows what can't wait: a newer version of the app, and a network that the backend refuses. */
export function EmergencyAlertListener() {
  const { updateAvailable } = useAppUpdate();
  const { regionBlockingDetected } = useNetInfo();
  const isSignedIn = useUser() !== undefined;
  const { forceOpenModal } = useModal();
  const open = useOpenModals().map(({ type }) => type);
  const needsUpdate = updateAvailable && !open.includes('UpdatePrompt');
  const isRefused =
    isSignedIn && regionBlockingDetected === true && !open.includes('NoConnectionOverlay');

  useEffect(() => {
    if (Target.current === 'tolvo') return;
    if (needsUpdate) forceOpenModal('UpdatePrompt', {});
    if (isRefused) forceOpenModal('NoConnectionOverlay', {});
  }, [needsUpdate, isRefused, forceOpenModal]);

  return null;
}
