import { NavigationRef } from '@/core/navigation';
import { useUser } from '@/domain/member/useUser';
import { useAlert } from '@/ui/alert/useAlert';
import { WarningTriangle } from '@/ui/icons/marks';

/** Asks the member whether they mean it, and signs them out. */
export function useLogOut() {
  const user = useUser();
  const { alert } = useAlert();
  return () =>
    alert('Log Out', 'Are you sure you want to log out?', {
      icon: <WarningTriangle width={54} height={54} />,
      actions: [
        { text: 'Cancel', style: 'cancel' },
        {
          text: 'Log Out',
          style: 'normal',
          onPress({ closeModal }) {
            closeModal();
            NavigationRef.current?.reset({ routes: [{ name: 'Login' }] });
            user?.logout();
          },
        },
      ],
    });
}
