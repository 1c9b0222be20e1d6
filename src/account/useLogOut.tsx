import { NavigationRef } from '@/core/navigation';
import { useUser } from '@/domain/member/useUser';
import { useAlert } from '@/ui/alert/useAlert';
import { WarningIcon } from '@/ui/icons/marks';
import { useTheme } from '@/ui/theme';

export function useLogOut() {
  const user = useUser();
  const { alert } = useAlert();
  const { red } = useTheme();

  /** Leads to the sign-in, and then forgets the member. */
  function logOut() {
    NavigationRef.current?.reset({ routes: [{ name: 'Login' }] });
    user?.logout();
  }

  /** Asks the member first whether they mean it. */
  const onLogout = () =>
    alert('Log Out', 'Are you sure you want to log out?', {
      icon: <WarningIcon width={54} height={54} fill={red} />,
      actions: [
        { text: 'Cancel', style: 'cancel' },
        {
          text: 'Log Out',
          style: 'normal',
          onPress({ closeModal }) {
            closeModal();
            logOut();
          },
        },
      ],
    });

  return { logOut, onLogout };
}
