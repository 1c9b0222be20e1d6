import { useEffect, useRef } from 'react';
import { NavigationRef } from '@/core/navigation';
import { useUser } from '@/domain/member/useUser';
import { useNetInfo } from '@/domain/networkMonitor';
import type { RootRoutes, ScreenProps } from '@/shell/routes';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { useToast } from '@/ui/feedback/toast';
import { EmailVerificationIcon } from '@/ui/icons/things';
import { LoadingOverlay } from '@/ui/loadingOverlay/LoadingOverlay';
import { useLoadingScreens } from '@/ui/loadingOverlay/loadingScreens';
import { StatusBar } from '@/ui/StatusBar';
import { startUp } from './startUp';

/** The first screen, and the one to which the app returns whenever it has to start over. */
export function LoadingScreen({ route, navigation }: ScreenProps<RootRoutes, 'Loading'>) {
  const { screen } = useLoadingScreens();
  const user = useUser();
  const network = useNetInfo();
  const { refresh, branding } = useAppConfig();
  const { showToast } = useToast();
  const hasStarted = useRef(false);

  useEffect(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    startUp({
      user,
      network,
      params: route.params ?? {},
      refreshEdition: refresh,
      replace: (name) => navigation.replace(name, route.params),
      isShown: () => NavigationRef.current?.getCurrentRoute()?.key === route.key,
      remindToVerify: () =>
        showToast(`Please verify email sent from ${branding.appName}`, {
          icon: <EmailVerificationIcon width={16} height={16} style={{ marginRight: 14 }} />,
          duration: 4000,
          bottomOffset: 100,
        }),
    });
  });

  return (
    <>
      <StatusBar barStyle="light-content" />
      <LoadingOverlay isVisible screen={screen} />
    </>
  );
}
